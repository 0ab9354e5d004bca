/*
 * Builds the goldfish lottery dialog: tier tabs on the left, and a ring of ten prizes around the
 * draw button on the right. The script gets a function for the tabs and a container to put them
 * in, while the prizes are built here once and registered in ring order. A separate Marquee
 * component owns the three lights that mark places on the ring. Labels for points, fish and hints
 * reach the script through refs.
 */
import { Layout, ScrollView, Sprite } from '#engine';
import { Marquee } from '#fish/View/Game/PointLottery/Marquee';
import { PointLotteryBubble } from '#fish/View/Game/PointLottery/PointLotteryBubble';
import { PointLotteryLayer } from '#fish/View/Game/PointLottery/PointLotteryLayer';
import { beat } from '#fish/View/Hall/Beat';
import {
  Anchor,
  BlueButton,
  Caption,
  Dialog,
  Gold,
  Hud,
  Icon,
  Light,
  Num,
  Plaque,
  Progress,
  RoundButton,
  turning,
  wellOf,
  YellowButton,
} from '#kit';
import TierButton from './prefab_point_lottery_btn.tsx';

/**
 * Must use the same size and left margin as the dialog below, or the content will not be centred
 * in its well.
 */
const WELL = wellOf('L', { left: 190 });
const RIGHT: [x: number, y: number][] = [
  [128, 192],
  [264, 140],
  [352, 32],
  [288, -80],
  [166, -130],
];
/** Positions of the prizes, clockwise from the top. */
const RING = [...RIGHT, ...[...RIGHT].reverse().map(([x, y]) => [-x, y])];

const Prize = ({ x, y, dlg }: { x: number; y: number; dlg: PointLotteryLayer }) => {
  // Starts at scale 0, so a prize is invisible until the script enlarges it. Its node is pushed to
  // dlg.pos, whose index is therefore the place on the ring.
  const prize = new PointLotteryBubble();
  // Two looks, paired by index with the amounts: plain bubble with Caption, gold bubble with Gold.
  // A new look needs an entry in both lists.
  const backs = [<Sprite frame="lottery/bubble" />, <Sprite frame="lottery/bubble_gold" active={false} />];
  const amounts = [Caption, Gold].map((Text, i) => (
    <Text text="" size={23} y={-32} ref={num => prize.looks.push({ bg: backs[i], num })} />
  ));
  return (
    <node name="prefab_point_lottery_bobble" x={x} y={y} scale={0} components={[prize]} ref={n => dlg.pos.push(n)}>
      {backs}
      <Icon size={68} y={8} ref={s => (prize.icon = s)} />
      {amounts}
    </node>
  );
};

export default () => {
  const dlg = new PointLotteryLayer();
  // The function itself is passed on, so the script can build as many tier tabs as it needs.
  dlg.leftBtn = TierButton;
  // Must be set before the tree is built, because the tree attaches this component and the refs
  // push into its lights, brightest first.
  dlg.marquee = new Marquee();
  // Anchored at its top edge, so added tabs extend the column downwards inside the scroll view.
  const tiers = <Layout flow="down" gap={4} margin={4} anchorY={1} ref={l => (dlg.leftContainer = l.node)} />;
  return (
    <Dialog name="prefab_point_lottery_layer" title="黄金鱼寻宝" size="L" well={{ left: 190 }} components={[dlg]}>
      <Anchor x={-438} y={-232} />
      <ScrollView x={-438} y={36} width={168} height={420} content={tiers} />
      <node x={WELL.x} y={WELL.y}>
        <Sprite frame="lottery/cave" />
        <Sprite frame="kit/burst" blend="screen" y={104} scale={0.62} ref={turning(-20)} />
        <Sprite frame="lottery/hoard" y={98} components={[beat()]} />
        <Plaque small text="黄金宝藏" y={10} caption={l => (dlg.title = l)} />
        {RING.map(([x, y]) => (
          <Prize x={x} y={y} dlg={dlg} />
        ))}
        <node name="marquee" components={[dlg.marquee]}>
          {[255, 150, 70].map(opacity => (
            <Sprite frame="lottery/light" opacity={opacity} active={false} ref={s => dlg.marquee.lights.push(s.node)} />
          ))}
        </node>
        <Sprite
          frame="kit/glow_gold"
          blend="add"
          y={-66}
          width={320}
          height={150}
          components={[beat()]}
          ref={s => (dlg.awardBtnAni = s.node)}
        />
        <YellowButton
          name="awardBtn"
          text="寻 宝"
          y={-66}
          width={190}
          onClick={dlg.onAwardCliclk}
          ref={b => (dlg.awardBtn = b)}
        />
        <Hud name="tip" text="" y={-116} ref={l => (dlg.tip = l)} />
        <node y={-228}>
          <Light text="积分" x={-386} size={23} />
          <Progress tone="yellow" x={-236} width={232} label={l => (dlg.progress = l)} ref={p => (dlg.progressBar = p)} />
          <Layout countScale gap={3} x={20}>
            <Icon frame="fish/icon/551" size={46} />
            <Light text="黄金鱼:" size={23} />
            <Num ref={l => (dlg.sch = l)} />
            <Num text="/" />
            <Num ref={l => (dlg.totle = l)} />
          </Layout>
          <BlueButton name="records" text="寻宝记录>>" x={330} height={46} onClick={dlg.onClickRecord} />
        </node>
        <RoundButton name="help" icon="icon/question" r={24} x={-392} y={222} onClick={dlg.onHelpClick} />
      </node>
    </Dialog>
  );
};
