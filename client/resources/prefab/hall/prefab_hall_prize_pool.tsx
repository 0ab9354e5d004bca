/*
 * Builds the prize pool display of the hall: a glowing chest with swaying coins, flashing sparks
 * and a sign with the amount. The motion starts by itself as the nodes are built, and
 * HallPrizePoolTip gets refs just to the number label and the node around it.
 */
import { forever, Label, type NodeProps, parallel, random, rotateBy, Sprite, scaleTo, sequence, wait } from '#engine';
import { HallPrizePoolTip } from '#fish/View/Hall/HallPrizePoolTip';
import { Icon, turning } from '#kit';
import { sway } from '#main/Common/Float';

/** A spark that flashes from time to time. */
const Glint = ({ size, rest, ...props }: NodeProps & { size: number; rest: number }) => (
  <Sprite
    frame="kit/spark"
    scale={0}
    {...props}
    ref={s =>
      s.node.run(
        forever(
          sequence(
            wait(rest),
            parallel(scaleTo(0.22, size / 21), rotateBy(0.22, 40)),
            parallel(scaleTo(0.3, 0), rotateBy(0.3, 40)),
            wait(1.4 * random()),
          ),
        ),
      )
    }
  />
);

/** A coin that jumps and turns. */
const Coin = ({ r, phase, ...props }: NodeProps & { r: number; phase: number }) => (
  <node {...props} components={[sway({ dy: 3, turn: 10, period: 2.4, phase })]}>
    <Icon frame="coin/gold_0" size={r * 2.15} />
  </node>
);

export default () => {
  const tip = new HallPrizePoolTip();
  // The coins have different phases so they don't move in step. A Glint grows to size / 21, so
  // size 17 peaks at a scale of about 0.81. Its random pause is drawn once, when the action is
  // built, so each spark repeats at its own fixed pace: rest, plus 0.52 for the flash, plus that
  // pause.
  return (
    <node name="prefab_hall_prize_pool" components={[tip]}>
      <Sprite frame="kit/burst" y={20} scale={0.62} blend="screen" opacity={190} ref={turning(60)} />
      <Sprite frame="kit/glow_gold" y={24} scale={1.05} blend="screen" opacity={170} />
      <Sprite frame="hall/chest" y={30} components={[sway({ dy: 2, turn: 1, period: 3.2 })]} />
      <Coin x={-80} y={-22} r={16} phase={0} />
      <Coin x={76} y={-28} r={18} phase={0.4} />
      <Coin x={-54} y={-40} r={14} phase={0.7} />
      <Coin x={48} y={-42} r={14} phase={0.2} />
      <Glint x={-28} y={50} size={17} rest={0.6} />
      <Glint x={30} y={38} size={13} rest={1.3} />
      <Glint x={4} y={66} size={20} rest={2.2} />
      <Glint x={-82} y={-14} size={12} rest={1.8} />
      <Glint x={80} y={-18} size={14} rest={2.9} />
      <Sprite frame="hall/sign_coral" y={-77} width={216} height={62}>
        <node scale={0.82} y={3}>
          <node name="pNode" x={15} ref={n => (tip.pNode = n)}>
            <Icon frame="icon/coin" size={32} x={-15} />
            <Label name="pNum" font="hall/num" text="" x={4} anchorX={0} ref={l => (tip.pNum = l)} />
          </node>
        </node>
      </Sprite>
    </node>
  );
};
