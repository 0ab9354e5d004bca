type Piece = { box: [left: number, top: number, width: number, height: number]; joint: [x: number, y: number] };

/**
 * The parts of the sea god: their area in the drawing, and the point about which they turn. y points down.
 * The recipes cut the drawing with this table, and the game puts the parts together with it.
 */
export const RIG = {
  cape: { box: [-150, -90, 300, 230], joint: [0, -70] },
  mane: { box: [-128, -186, 256, 156], joint: [0, -130] },
  hips: { box: [-84, 14, 168, 176], joint: [0, 36] },
  tail: { box: [-130, 76, 200, 136], joint: [-4, 128] },
  tailEnd: { box: [-190, 90, 142, 124], joint: [-92, 162] },
  fluke: { box: [-256, 6, 164, 140], joint: [-152, 116] },
  trunk: { box: [-84, -96, 168, 146], joint: [0, 36] },
  belt: { box: [-78, 10, 156, 98], joint: [0, 40] },
  arm: { box: [48, -84, 96, 112], joint: [72, -52] },
  forearm: { box: [100, -48, 92, 80], joint: [120, 6] },
  fist: { box: [156, -66, 54, 56], joint: [184, -36] },
  palm: { box: [146, -90, 84, 72], joint: [178, -32] },
  shoulder: { box: [36, -124, 104, 102], joint: [68, -58] },
  trident: { box: [128, -262, 112, 432], joint: [184, -36] },
  head: { box: [-76, -236, 152, 168], joint: [0, -84] },
  beard: { box: [-66, -122, 132, 124], joint: [0, -98] },
  face: { box: [-68, -156, 136, 104], joint: [0, -110] },
} satisfies Record<string, Piece>;

export type PieceName = keyof typeof RIG;

/** Positions of the gems on the sea god's belt: red, yellow, blue. */
export const GEMS: [x: number, y: number][] = [
  [-40, 37],
  [0, 44],
  [40, 37],
];
