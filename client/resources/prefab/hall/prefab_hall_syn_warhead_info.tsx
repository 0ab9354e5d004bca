/*
 * Builds the dialog for making a warhead from fragments: the item on top, the owned amount and a
 * count stepper in the middle, and the confirm button below. The step buttons and the confirm
 * button call the dlg, which writes back through the labels it was given. The confirm button and
 * the too-few notice share one place.
 */
import { Layout, type Sprite } from '#engine';
import { HallSynWarheadInfo } from '#fish/View/Warhead/HallSynWarheadInfo';
import { AwardCell, BlueButton, Body, Caption, Dialog, Heading, Icon, Note, Num, Row, YellowButton } from '#kit';

const LEFT = -258;
const VALUES = -128;
/**
 * Spread into each step button. The +10 button sets its width of 88 after the spread, so that
 * value wins over 66.
 */
const STEP = { y: -58, width: 66, height: 46, size: 26 };

export default () => {
  const dlg = new HallSynWarheadInfo();
  // Used as the ref of two icons, the one beside the owned amount and the one in the confirm
  // button, so the view can give both the same picture. The countLabels array likewise collects
  // the caption on the item and the number in the stepper.
  const fragment = (sprite: Sprite) => dlg.fragments.push(sprite);
  return (
    <Dialog name="prefab_hall_syn_warhead_info" components={[dlg]} title="合成详情" size={[620, 440]}>
      <AwardCell x={-206} y={92} icon={s => (dlg.icon = s)}>
        <Caption text="" y={-37} ref={l => dlg.countLabels.push(l)} />
      </AwardCell>
      <Note text="名称" x={VALUES} y={128} align="left" size={21} />
      <Heading text="" x={VALUES + 56} y={128} align="left" ref={l => (dlg.nameLabel = l)} />
      <Body text="" x={VALUES} y={76} align="left" width={280} height={64} overflow="shrink" ref={l => (dlg.description = l)} />
      <Row y={-29} width={544} height={122} />
      <Heading text="当前拥有" x={LEFT} y={0} size={23} align="left" />
      <Icon x={VALUES + 22} y={0} size={42} ref={fragment} />
      <Body name="own" text="" x={VALUES + 52} y={0} size={23} align="left" ref={l => (dlg.ownLabel = l)} />
      <Heading text="数量" x={LEFT} y={STEP.y} size={23} align="left" />
      <BlueButton name="minus" text="-1" x={VALUES + 33} {...STEP} onClick={dlg.onSubBtn} ref={b => (dlg.subBtn = b)} />
      <Heading name="count" text="" x={0} y={STEP.y} ref={l => dlg.countLabels.push(l)} />
      <BlueButton name="plus" text="+1" x={95} {...STEP} onClick={dlg.onAddBtn} ref={b => (dlg.addBtn = b)} />
      <BlueButton name="ten" text="+10" x={188} {...STEP} width={88} onClick={dlg.onAddTenBtn} ref={b => (dlg.addTenBtn = b)} />
      <YellowButton name="yes" y={-142} width={236} onClick={dlg.onClickSyn} ref={b => (dlg.synBtn = b.node)}>
        <Layout y={3} gap={2}>
          <Icon size={40} ref={fragment} />
          <Num name="cost" text="" ref={l => (dlg.costLabel = l)} />
          <Caption text=" 合成" size={25} />
        </Layout>
      </YellowButton>
      <Body text="很遗憾碎片不足，无法合成" y={-142} size={23} fill={0xde2b34} ref={l => (dlg.tooFew = l.node)} />
    </Dialog>
  );
};
