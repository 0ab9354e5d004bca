/*
 * Shows the damage total on eight number wheels behind a mask, in a timed show with a night
 * background. WorldBossDamageBingo holds the wheels and the animation.
 */
import { Mask, resources, Sprite } from '#engine';
import { WorldBossDamageBingo } from '#fish/View/Game/WorldBoss/WorldBossDamageBingo';
import { WorldBossWheel } from '#fish/View/Game/WorldBoss/WorldBossWheel';
import { drops } from '../../effects/celebration.tsx';
import { Glow } from '../../worldBoss/actor.tsx';
import { Show } from '../../worldBoss/show.tsx';

/** Duration of the animation. The last wheel stops after 7.9 s, and the next step follows at the end. */
const SECONDS = 8.6;

export default () => {
  const tally = new WorldBossDamageBingo();
  // Created before the markup, because the same objects serve as node components and as the
  // tally's list. The index runs from left to right.
  tally.wheel = Array.from({ length: 8 }, () => new WorldBossWheel());
  for (const wheel of tally.wheel) wheel.atlas = resources.atlas('game/numVORN/fish_wold_boss_num')!;
  // Eight wheels 96 apart fill the mask's 768 exactly. The second sprite of a wheel starts at
  // -145, below the mask's lower edge at -66.
  return (
    <Show
      name="prefab_world_boss_damage"
      components={[tally]}
      night
      seconds={SECONDS}
      tracks={{ word: drops(0.3, 50) }}
      clips={c => (tally.animation = c)}
    >
      <Glow frame="kit/burst_blue" y={70} scale={2.4} spin={14} />
      <Sprite frame="worldBoss/bust" y={152} scale={0.85} />
      <Sprite frame="worldBoss/tally" y={-66} />
      <Mask y={-66} width={768} height={132}>
        {tally.wheel.map((wheel, i) => (
          <node x={(i - 3.5) * 96} components={[wheel]}>
            <Sprite ref={s => (wheel.spriteTop = s)} />
            <Sprite y={-145} ref={s => (wheel.spriteBottom = s)} />
          </node>
        ))}
      </Mask>
      <Sprite name="word" frame="worldBoss/word_damage" />
    </Show>
  );
};
