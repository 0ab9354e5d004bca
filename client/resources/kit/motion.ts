import { type Component, forever, rotateBy } from '#engine';

/** Use it as `ref` to rotate a node endlessly. `seconds` is the time for one turn. Negative values reverse the direction. */
export const turning =
  (seconds: number) =>
  ({ node }: Pick<Component, 'node'>) =>
    node.run(forever(rotateBy(Math.abs(seconds), -360 * Math.sign(seconds))));
