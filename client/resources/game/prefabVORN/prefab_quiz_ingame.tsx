import { Sprite } from '#engine';
import { moving, swing } from '../games/moves.ts';
import { Glow } from '../worldBoss/actor.tsx';

/** Shown above the seat of a player who is in a mini-game. */
export default () => (
  <node name="prefab_quiz_ingame">
    <Glow frame="kit/burst" y={10} scale={0.36} spin={40} />
    <Sprite frame="games/chest" scale={0.6} components={[moving(swing('y', 16, 4, 1.4))]} />
    <Sprite frame="games/word_playing" y={-22} />
  </node>
);
