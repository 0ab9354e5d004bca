/*
 * Shows the reward for a full set of three stones: a winged plate with the amount and three
 * sockets above it. WorldBossStoneBingo gets the clips, the number label and the socket nodes.
 */
import { Sprite } from '#engine';
import { WorldBossStoneBingo } from '#fish/View/Game/WorldBoss/WorldBossStoneBingo';
import { Num } from '#kit';
import { Glow } from '../../worldBoss/actor.tsx';
import { Show, Winged } from '../../worldBoss/show.tsx';

/** Duration in seconds. The three stones disappear after 7.8 s. */
const SECONDS = 7.9;

export default () => {
  // stonePos is filled in colour order, at x -60, 0 and 60. The amount starts at 0 and shrinks its
  // text when wider than 176.
  const bingo = new WorldBossStoneBingo();
  return (
    <Show name="prefab_world_boss_stone_award" components={[bingo]} seconds={SECONDS} clips={c => (bingo.action = c)}>
      <Glow frame="kit/burst_blue" y={20} scale={1.2} spin={20} />
      <Winged y={-22} width={260} height={84}>
        <Num
          name="numNode"
          text="0"
          tone="gold"
          size={34}
          y={-5}
          width={176}
          height={56}
          overflow="shrink"
          ref={l => (bingo.numNode = l)}
        />
      </Winged>
      {[0, 1, 2].map(colour => (
        <Sprite
          frame={`worldBoss/socket_${colour}`}
          x={(colour - 1) * 60}
          y={28}
          scale={0.72}
          ref={s => bingo.stonePos.push(s.node)}
        />
      ))}
      <Sprite frame="worldBoss/word_stones" y={80} />
    </Show>
  );
};
