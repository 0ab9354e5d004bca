/*
 * Builds the forge panel, a cave with the stage and a card of values, stones and controls.
 * ForgeDetail and Smithy are both components of the root and work together: the panel holds the
 * smithy, Stage receives it, and Card gives it the node of the stone icon. The texts for
 * multiplier and for power are in two groups, mulNode and powerNode, which use the same places, so
 * only one of them can be read at a time.
 */
import { Label, Layout, Sprite } from '#engine';
import { ForgeDetail } from '#fish/View/Forge/ForgeDetail';
import { Smithy } from '#fish/View/Forge/Smithy';
import { BlueButton, Body, CheckBox, Gold, Heading, Icon, Light, Num, Progress, Well, YellowButton } from '#kit';
import { HelpButton, propPicture } from '../../fortune/parts.tsx';
import { Stage } from '../../fortune/smithy.tsx';

/**
 * Centre of the card. The captions, the progress bar and the tip are outside the card but use this
 * x too, so they move with it.
 */
const CARD = 244;
/**
 * Shared by the icon in the card and the icons that smithy.stone makes, so that they look the
 * same.
 */
const STONE = { frame: propPicture('st'), size: 52 };

/**
 * Fills the fields of the panel through refs; panel.lines goes from the top line down. The summit
 * note for the highest level starts inactive and takes the same area as the forge button and the
 * check box.
 */
const Card = ({ panel }: { panel: ForgeDetail }) => (
  <Well x={CARD} width={352} height={500}>
    <Num tone="gold" y={164} size={58} ref={l => (panel.current = l)} />
    <Heading y={104} fill={0xe8640a} width={330} height={36} overflow="shrink" ref={l => (panel.nextStr = l)} />
    {[58, 24, -10].map((y, i) => (
      <Body y={y} size={22} ref={l => (panel.lines[i] = l)} />
    ))}
    <Sprite frame="kit/row_head" y={-78} width={320} height={60}>
      <Icon {...STONE} x={-116} ref={s => (panel.smithy.startNode = s.node)} />
      <Layout>
        <Label size={28} strokeWidth={4} ref={l => (panel.myStoneNum = l)} />
        <Light size={28} ref={l => (panel.needStoneNum = l)} />
      </Layout>
      <HelpButton x={126} onClick={panel.onClickHelp} />
    </Sprite>
    <node y={-178} active={false} ref={n => (panel.summit = n)}>
      <Icon frame="icon/rank" x={-104} size={92} />
      <Heading text="已锻造至顶级" x={-48} size={28} align="left" fill={0xe8640a} />
    </node>
    <YellowButton
      name="forge"
      text="锻 造"
      y={-156}
      width={220}
      height={60}
      onClick={panel.onClickForge}
      ref={b => (panel.forgeBtn = b)}
    />
    <CheckBox name="auto" text="自动锻造（持续锻造，直至锻造成功）" x={-152} y={-218} size={18} ref={t => (panel.toggle = t)} />
  </Well>
);

export default () => {
  const panel = new ForgeDetail();
  // Must come before the tree: Stage reads panel.smithy, and a ref in Card sets startNode on it.
  panel.smithy = new Smithy();
  // A function, so that the smithy gets a new icon at each call.
  panel.smithy.stone = () => <Icon {...STONE} />;
  // The tip comes last, so it is drawn over the card. It covers y from -50 to 86, where the three
  // text lines are.
  return (
    <Sprite name="prefab_forge_detail" frame="forge/cave" components={[panel, panel.smithy]}>
      <Stage smithy={panel.smithy} />
      <Card panel={panel} />
      <node ref={n => (panel.mulNode = n)}>
        <Gold text="倍率越高, 收获越大" x={-150} y={216} size={30} />
        <Heading text="当前最大倍率" x={CARD} y={220} size={23} />
      </node>
      <node ref={n => (panel.powerNode = n)}>
        <Gold text="威力越高, 更容易捕获鱼儿" x={-150} y={216} size={30} />
        <Heading text="当前最大威力" x={CARD} y={220} size={23} />
        <Progress tone="blue" x={CARD} y={-16} width={300} label={l => (panel.prsent = l)} ref={p => (panel.progressBar = p)} />
        <BlueButton text="威力说明" x={-346} y={150} width={136} height={46} onClick={panel.onClickPowerRule} />
      </node>
      <Sprite frame="kit/row_on" x={CARD} y={18} width={340} height={136} active={false} ref={s => (panel.tip = s.node)}>
        <Body
          text={'锻造石获取：\n1.通过奖券在兑换中心中兑换\n2.击杀BOSS获取大量锻造石'}
          x={-146}
          y={2}
          align="left"
          lineHeight={34}
        />
      </Sprite>
    </Sprite>
  );
};
