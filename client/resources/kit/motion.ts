import { type Component, forever, rotateBy } from '#engine';

/** A `ref` for what turns for ever, once in so many seconds. A negative time turns it the other way. */
export const turning =
  (seconds: number) =>
  ({ node }: Pick<Component, 'node'>) =>
    node.run(forever(rotateBy(Math.abs(seconds), -360 * Math.sign(seconds))));
