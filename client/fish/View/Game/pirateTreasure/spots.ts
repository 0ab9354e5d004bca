/** Where the seeker digs, in the order of his way. The map is drawn from these, too. */
export const SPOTS = [
  { x: -286.5, y: -7.7 },
  { x: -105.9, y: -116.7 },
  { x: 111.6, y: -60.7 },
  { x: 247.8, y: 70.4 },
];

/** The seeker's way from the shore over all spots, with a bend before each. */
export const WAY = [
  { x: -336, y: -104 },
  ...SPOTS.flatMap((spot, i) => [
    [
      { x: -330, y: -50 },
      { x: -190, y: -44 },
      { x: 6, y: -70 },
      { x: 150, y: 24 },
    ][i],
    spot,
  ]),
];
