/*
 * Builds the riddle page of the Mid-Autumn activity: a night backdrop with swinging lanterns and
 * three stages, namely prize pool, countdown and question. The stages are separate components on
 * nodes that start hidden, and the dialog component holds references to them. While the tree is
 * built, `ref` callbacks put the labels into the stage components, so the components are created
 * before the JSX. The answer buttons are not part of the tree: the guessing stage gets a function
 * that makes them and an empty grid.
 */
import { Align, Button, Layout, Sprite } from '#engine';
import { MidAutumn } from '#fish/View/Active/ActiveMidAutumn/MidAutumn';
import { MidAutumnAnswer } from '#fish/View/Active/ActiveMidAutumn/MidAutumnAnswer';
import { MidAutumnCountdown, MidAutumnGuessing, MidAutumnPool } from '#fish/View/Active/ActiveMidAutumn/stages';
import { Caption, Gold, Heading, Num, Plaque, Shade } from '#kit';
import { moving, swing } from '../../../game/games/moves.ts';
import { Glow } from '../../../game/worldBoss/actor.tsx';

/**
 * Shared by the button and its two result pictures, so that a shown result covers the blue button
 * exactly.
 */
const ANSWER = { width: 320, height: 88 };

/**
 * Makes one answer button with a component of its own, so buttons don't share state. The result
 * pictures come before the caption among the children, which keeps the answer readable on top of
 * them.
 */
function Answer() {
  const answer = new MidAutumnAnswer();
  // The colour becomes part of the frame name: 'green' gives kit/btn_green_54. The picture starts
  // hidden, with its flag at x 116, opposite the caption that begins at −116.
  const look = (colour: string, flag: string) => (
    <Sprite frame={`kit/btn_${colour}_54`} {...ANSWER} active={false}>
      <Sprite frame={`riddle/${flag}`} x={116} y={3} />
    </Sprite>
  );
  answer.selNode = look('green', 'right');
  answer.disNode = look('grey', 'wrong');
  return (
    <Button
      frame="kit/btn_blue_54"
      {...ANSWER}
      press="scale"
      components={[answer]}
      onClick={answer.onCallBack}
      ref={b => (answer.answerBtn = b)}
    >
      {[answer.selNode, answer.disNode]}
      <Caption size={34} align="left" x={-116} y={3} ref={l => (answer.answer = l)} />
    </Button>
  );
}

/**
 * The node is the point of suspension and the pictures hang 110 below it, so changing the angle
 * swings the lantern from its top instead of turning it about its middle. Different `seconds` keep
 * the lanterns out of step.
 */
const Lantern = ({ x, scale, seconds }: { x: number; scale: number; seconds: number }) => (
  <node x={x} y={296} scale={scale} components={[moving(swing('angle', 0, 4, seconds))]}>
    <Glow frame="kit/glow_gold" y={-110} opacity={150} />
    <Sprite frame="riddle/lantern" y={-110} />
  </node>
);

export default () => {
  const [pool, countdown, guessing] = [new MidAutumnPool(), new MidAutumnCountdown(), new MidAutumnGuessing()];
  const dlg = Object.assign(new MidAutumn(), { pool, countdown, guessing });
  // This passes the function itself, not a button; a call to it yields a new answer.
  guessing.answerBtn = Answer;
  // Gold digits are 48 high, so the pool number of size 76 is scaled by 76 / 48 ≈ 1.58. The
  // countdown number has no size; its parent node enlarges it to 48 × 2.4 ≈ 115. The grid is
  // anchored at its top and grows downwards from y −52, two answers of 320 and a gap of 14 making
  // a row 654 wide.
  return (
    <Align fill name="prefab_active_midautumn_guess" components={[dlg]}>
      <Shade opacity={170} />
      <node y={-14}>
        <Sprite frame="riddle/night" />
        <Lantern x={-424} scale={1} seconds={3} />
        <Lantern x={-300} scale={0.6} seconds={2.4} />
        <Lantern x={430} scale={0.9} seconds={3.4} />
        <Sprite frame="riddle/word" y={292} />
        <node name="poolNode" active={false} components={[pool]}>
          <Sprite frame="riddle/scroll" />
          <Plaque text="猜 谜 奖 池" y={104} width={290} />
          <Num tone="gold" size={76} y={-4} ref={l => (pool.poolTxt = l)} />
          <Gold size={28} y={-140} ref={l => (pool.awardTxt = l)} />
        </node>
        <node name="countDownNode" active={false} components={[countdown]}>
          <Glow frame="kit/burst" y={-50} spin={30} />
          <Plaque text="猜 谜 准 备" y={104} width={290} />
          <node y={-50} scale={2.4}>
            <Num tone="gold" ref={l => (countdown.countDownTxt = l)} />
          </node>
        </node>
        <node name="guessNode" active={false} components={[guessing]}>
          <Gold size={34} y={194} ref={l => (guessing.countDownTxt = l)} />
          <Sprite frame="riddle/scroll" y={70} />
          <Heading
            size={32}
            y={70}
            width={570}
            height={104}
            overflow="shrink"
            fill={0x6b2e00}
            ref={l => (guessing.question = l)}
          />
          <Layout flow="grid" gap={14} anchorY={1} y={-52} columns={2} gapY={14} ref={l => (guessing.layout = l.node)} />
        </node>
      </node>
    </Align>
  );
};
