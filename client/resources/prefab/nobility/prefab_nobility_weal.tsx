/*
 * Builds the noble welfare page: the current level on top, a daily gift on the left and a monthly
 * chest on the right. One component instance is made before the tree, receives labels, cells,
 * chest and claim buttons through refs, and supplies the click handlers. The chest is a keyframed
 * figure with a shut, an opening and an open animation.
 */
import { Armature, type ArmatureData, Layout, type NodeProps, Sprite, toNodes } from '#engine';
import { FISH_HALL_NOBLE_ICON_NOR } from '#fish/Core/AppRes';
import { FishNobilityWeal } from '#fish/View/Nobility/FishNobilityWeal';
import { Heading, Icon, Light, Num, Plaque, RoundButton } from '#kit';
import { PropCells } from '../../common/awards.tsx';
import { Claim } from './claim.tsx';

/**
 * Picture keyframe: shows('open', 0.65) switches to nobility/chest_open 0.65 seconds into its
 * animation.
 */
const shows = (picture: string, at = 0) => ({ at, picture: `nobility/chest_${picture}` });
const size = (at: number, scaleX: number, scaleY: number, angle = 0) => ({ at, scaleX, scaleY, angle });
const light = (at: number, opacity: number, angle: number) => ({ at, opacity, angle });

/**
 * The rays end one animation with the values the next begins with: 90 and 0 from close to going,
 * 220 and 30 from going to open. Keep these pairs equal or the light jumps. The open animation
 * turns from 30 to 390, one full circle in 18 seconds, so a repeat shows no seam. The lid changes
 * at 0.65, hidden between the squash at 0.6 and the stretch at 0.75. With anchorY 0 the chest
 * deforms from its base.
 */
const chest: ArmatureData = {
  first: 'noble_jiemian_baoxiang_close',
  parts: [
    { name: 'rays', picture: 'kit/burst', scale: 0.62, opacity: 0, blend: 'screen' },
    { name: 'chest', picture: 'nobility/chest_shut', y: -95, anchorY: 0 },
  ],
  animations: {
    noble_jiemian_baoxiang_close: {
      seconds: 2,
      tracks: {
        chest: [size(0, 1, 1), size(1, 1.03, 0.97), size(2, 1, 1)],
        rays: [light(0, 90, 0), light(1, 150, 6), light(2, 90, 0)],
      },
      pictures: { chest: [shows('shut')] },
    },
    noble_jiemian_baoxiang_going: {
      seconds: 1.3,
      tracks: {
        chest: [
          size(0, 1, 1),
          size(0.15, 1, 1, 6),
          size(0.3, 1, 1, -6),
          size(0.45, 1, 1, 5),
          size(0.6, 1.12, 0.84),
          size(0.75, 0.94, 1.14),
          size(0.95, 1, 1),
        ],
        rays: [light(0, 90, 0), light(0.6, 90, 0), light(0.8, 255, 10), light(1.3, 220, 30)],
      },
      pictures: { chest: [shows('shut'), shows('open', 0.65)] },
    },
    noble_jiemian_baoxiang_open: {
      seconds: 18,
      tracks: { rays: [light(0, 220, 30), light(18, 220, 390)] },
      pictures: { chest: [shows('open')] },
    },
  },
};

/**
 * Children go between the velvet and the plaque, so the title is drawn above them. Props are
 * spread after y, so a caller can override -34.
 */
const Gift = ({ title, children, ...props }: NodeProps & { title: string }) => (
  <node y={-34} {...props}>
    <Sprite frame="nobility/velvet" width={412} height={420} />
    {toNodes(children)}
    <Plaque text={title} small y={198} />
  </node>
);

export default () => {
  // Both captions of a gift stand at y 130 and overlap unless one is hidden, which is why the
  // component gets a ref to both.
  const page = new FishNobilityWeal();
  return (
    <node name="prefab_nobility_weal" components={[page]}>
      <Layout x={-408} y={226} anchorX={0} gap={8} countScale>
        <Icon frame={FISH_HALL_NOBLE_ICON_NOR} size={40} />
        <Heading text="当前贵族等级" />
        <Num tone="gold" size={38} ref={l => (page.levelLabel = l)} />
      </Layout>
      <RoundButton name="rule" icon="icon/question" r={24} x={392} y={226} onClick={page.onRule} />
      <Gift title="每日福利" x={-213}>
        <Sprite frame="kit/glow_gold" y={4} scaleX={1.5} blend="screen" opacity={150} />
        <Light text="成为贵族，每日最多可领取" y={130} size={23} ref={l => (page.dayMostGetLaebl = l.node)} />
        <Light text="每日可领取" y={130} size={23} ref={l => (page.dayGetAwardLabel = l.node)} />
        <PropCells named y={10} gap={18} ref={s => (page.dayAwards = s)} />
        <Claim name="dayGift" y={-154} onClick={page.onGetDayAward} ref={c => (page.dayClaim = c)} />
      </Gift>
      <Gift title="每月福利" x={213}>
        <Armature figure={chest} y={-8} ref={a => (page.chest = a)} />
        <Light text="成为贵族，每月开启神秘宝箱" y={130} size={23} ref={l => (page.monMostGetLabel = l.node)} />
        <Light text="每月可开启一次神秘宝箱" y={130} size={23} ref={l => (page.monGetAwardLabel = l.node)} />
        <Claim name="monthGift" y={-154} onClick={page.onGetMonAward} ref={c => (page.monClaim = c)} />
      </Gift>
    </node>
  );
};
