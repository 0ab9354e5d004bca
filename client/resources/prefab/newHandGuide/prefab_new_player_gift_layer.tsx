import { Align, Button, curve, ease, fadeIn, forever, rotateTo, Sprite, scaleTo, sequence, wait } from '#engine';
import { NewPlayerGiftLayer } from '#fish/View/NewPlayerGuide/NewPlayerGiftLayer';
import { Hud, Shade, turning } from '#kit';
import { sway } from '#main/Common/Float';

/** Positions of the sparks around the gift. */
const SPARKS = [
  [-190, 60, 0.2],
  [170, 110, 0.9],
  [200, -40, 1.5],
  [-150, -90, 1.2],
  [60, 170, 0.6],
];

const shake = () => sequence(rotateTo(0.07, 7), rotateTo(0.1, -7), rotateTo(0.1, 5), rotateTo(0.09, 0), wait(1.1));
const flash = (rest: number) => forever(sequence(wait(rest), scaleTo(0.2, 1), scaleTo(0.3, 0), wait(1)));

export default () => {
  const layer = new NewPlayerGiftLayer();
  return (
    <Align fill name="prefab_new_player_gift_layer" components={[layer]}>
      <Shade opacity={190} />
      <Sprite frame="kit/burst" y={20} scale={1.7} blend="screen" ref={turning(18)} />
      <Sprite frame="kit/glow_gold" y={10} scale={2.1} blend="screen" opacity={170} />
      <node y={-10} components={[sway({ dy: 7, period: 2.6 })]}>
        <Sprite
          name="gift"
          frame="hall/newcomer_gift"
          scale={0.3}
          ref={s => s.node.run(sequence(ease(curve.backOut, scaleTo(0.4, 1)), wait(0.4), forever(shake())))}
        />
      </node>
      {SPARKS.map(([x, y, rest]) => (
        <Sprite frame="kit/spark" x={x} y={y} scale={0} blend="screen" ref={s => s.node.run(flash(rest))} />
      ))}
      <Sprite
        name="word"
        frame="word/newcomer"
        y={216}
        scale={0.5}
        ref={s => s.node.run(sequence(wait(0.15), ease(curve.backOut, scaleTo(0.3, 1))))}
      />
      <Hud
        name="hint"
        text="点击任意位置领取"
        size={24}
        y={-196}
        opacity={0}
        ref={l => l.node.run(sequence(wait(0.6), fadeIn(0.3)))}
      />
      <Button name="claim" width={2400} height={1400} onClick={layer.onClickBtn} />
    </Align>
  );
};
