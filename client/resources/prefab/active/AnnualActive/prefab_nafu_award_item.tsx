/*
 * Makes one ball of the draw result, with a plain and a special look of which the plain one shows
 * at first.
 */
import { Sprite } from '#engine';
import { AnnualNafuItemCtl } from '#fish/View/Active/ActiveAnnual/AnnualNafuAward';
import { Heading } from '#kit';

export default () => {
  const ball = new AnnualNafuItemCtl();
  // Built before the root node, which takes its width and height from this picture.
  ball.nullBg = (
    <Sprite name="plain" frame="active/ball">
      <Heading size={44} ref={l => (ball.nullLabel = l)} />
    </Sprite>
  );
  ball.specBg = (
    <Sprite name="special" frame="active/ball_special" active={false}>
      <Heading size={44} fill={0xe0301e} ref={l => (ball.specLabel = l)} />
    </Sprite>
  );
  return (
    <node name="prefab_nafu_award_item" width={ball.nullBg.width} height={ball.nullBg.height} components={[ball]}>
      {[ball.nullBg, ball.specBg]}
    </node>
  );
};
