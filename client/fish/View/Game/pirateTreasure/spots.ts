/** The positions at which treasures are dug up, in this order. The picture of the map also uses them. */
export const SPOTS = [
  { x: -286.5, y: -7.7 },
  { x: -105.9, y: -116.7 },
  { x: 111.6, y: -60.7 },
  { x: 247.8, y: 70.4 },
];

/** The path from the shore to all these positions, with a curve before each of them. */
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
