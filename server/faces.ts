/** Identifiers of the stock faces that a player can choose. */
export const FACES = [
  '4547a50342b90292e397352e2691c504',
  '95d0340b2abbc3f2acc7bc72dd9f3c21',
  '9e027332b6e86d6df59c43a1bee4c1ab',
  '002e86b47a906943dec286d26fe05891',
  'f59eccbb350d4eac69add21513b9dd48',
  'd704489ef5f2e38265cdceff188c56a5',
  'b8ea4ceccff8cf1ed98ce1dfb62fa496',
  '0b2d93d4f7e6761ac8d37332e105e413',
  '9ebfee7bde08c5b199cc8826f2407e42',
  '34585c8710c49d0078d883c7d7388d10',
  '996023c5fd72e3f17b8179a95eaecec7',
  '3565d33c45d988fc5f7d539dc09488fb',
  'c62a6d873ee6530df4999c3db943438e',
  '6059f0f4901482ed51a367d68d67d2f7',
  'a804c3343783e5f417610988a2790f32',
];

/**
 * Checks only the form, not whether the face is in `FACES`. Exactly 32 digits are needed and
 * capital letters fail, as does anything before or after them, such as a folder or a file
 * extension.
 */
export const isFace = (name: string) => /^[0-9a-f]{32}$/.test(name);
