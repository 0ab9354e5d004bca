/*
 * Lays out the introduction page: the sea god in a framed picture on the left, the story on the
 * right and the three stones below it.
 */
import { Mask, Sprite } from '#engine';
import { Body, Heading } from '#kit';
import { Glow, SeaGod } from '../../worldBoss/actor.tsx';

const STORY =
  '西方海神来自遥远的彼岸，它携带着神秘的三晶石以及丰厚的奖励，首领出现时，所有海域神殿的玩家都可以同时进行攻击，' +
  '参与过程中可获得伤害奖励、三晶石奖励、暴击奖励、排名奖励，以及最终的超级转盘奖励。（海神不受到冰冻效果的影响）';

/**
 * The mask is 18 smaller than the plate both ways, so a border of 9 stays visible around the glows
 * and the figure.
 */
export default () => (
  <node name="prefab_world_boss_txt_1">
    <Sprite frame="worldBoss/plate" x={-181} width={480} height={500}>
      <Mask width={462} height={482}>
        <Glow frame="seaGod/signs" scale={0.95} opacity={120} spin={6} />
        <Glow frame="kit/glow_blue" scale={1.8} opacity={130} />
        <SeaGod x={6} scale={1.02} />
      </Mask>
    </Sprite>
    <Heading text="西方海神：" size={30} align="left" x={80} y={218} />
    <Body text={STORY} size={22} lineHeight={34} align="left" overflow="wrap" width={336} anchorY={1} x={80} y={188} />
    {[0, 1, 2].map(colour => (
      <Sprite frame={`seaGod/stone_${colour}`} x={158 + colour * 88} y={-200} />
    ))}
  </node>
);
