import { Layout, Sprite } from '#engine';
import { FortuneWishAwardDetailPanel } from '#fish/View/Fortune/Wish/FortuneWishAwardDetailPanel';
import { BlueButton, Body, Gold, Heading, Icon, Light, Note, Portrait, Progress, Tag, YellowButton } from '#kit';
import { KitStepper } from '../../common/stepper.tsx';
import { Plate, propPicture } from '../../fortune/parts.tsx';

type Part = { panel: FortuneWishAwardDetailPanel };

const Issue = ({ panel }: Part) => {
  const line = { rich: true, x: -176, align: 'left' } as const;
  panel.maxPeopleIcon = <Tag text="已满" x={300} y={-52} />;
  return (
    <Plate y={66} width={816} height={250}>
      <Sprite frame="kit/card_rare" x={-296} />
      <Sprite x={-296} width={170} height={170} fixedSize ref={s => (panel.icon = s)} />
      <Layout x={-176} y={88} anchorX={0} gap={8}>
        <Gold size={32} ref={l => (panel.title = l)} />
        <Light ref={l => (panel.awardCount = l)} />
      </Layout>
      <Light {...line} y={40} ref={l => (panel.unitPrice = l)} />
      <Light {...line} y={6} ref={l => (panel.maxPeopleNum = l)} />
      <node ref={n => (panel.timeNode = n)}>
        <Icon frame="icon/time" x={-158} y={-50} size={36} />
        <Light {...line} x={-132} y={-50} size={28} ref={l => (panel.time = l)} />
        <Light {...line} y={-92} ref={l => (panel.peopleNum = l)} />
      </node>
      <node ref={n => (panel.peopleNode = n)}>
        <Progress x={34} y={-52} width={420} ref={p => (panel.progress = p)} />
        <Light {...line} y={-92} ref={l => (panel.schedulePeople = l)} />
        {panel.maxPeopleIcon}
      </node>
      <Gold x={-176} y={-66} size={34} align="left" ref={l => (panel.state = l)} />
    </Plate>
  );
};

const Buying = ({ panel }: Part) => (
  <node y={-130} ref={n => (panel.bottomNode = n)}>
    <Heading text="许愿次数" x={-390} y={46} size={23} align="left" />
    <Note x={-290} y={45} align="left" ref={l => (panel.maxWishDes = l)} />
    <KitStepper x={-262} y={-12} ref={s => (panel.wishNum = s)} />
    <BlueButton text="最大" x={-64} y={-12} width={104} onClick={panel.onClickMax} />
    <Icon frame={propPicture('ws')} x={96} y={-10} size={50} />
    <Heading x={128} y={-10} size={30} align="left" ref={l => (panel.totolPrize = l)} />
    <Note text="(【许愿记录】中可查询许愿码 )" x={396} y={45} align="right" />
    <YellowButton name="wish" text="许 愿" x={306} y={-12} width={180} onClick={panel.onClickWish} />
  </node>
);

const Winner = ({ panel }: Part) => (
  <Sprite frame="kit/row_on" y={-130} width={816} height={124} active={false} ref={s => (panel.awardNode = s.node)}>
    <Gold text="本期得主" x={-296} size={32} />
    <Portrait x={-132} size={88} avatar={a => (panel.head = a)} />
    <Heading x={-74} y={18} width={454} height={36} overflow="shrink" align="left" ref={l => (panel.nick = l)} />
    <Body x={-74} y={-20} align="left" ref={l => (panel.wishAwardNum = l)} />
    <Heading x={380} y={-20} align="right" fill={0xe8640a} ref={l => (panel.code = l)} />
  </Sprite>
);

export default () => {
  const panel = new FortuneWishAwardDetailPanel();
  return (
    <node name="prefab_fortune_award_details_panel" components={[panel]}>
      <Issue panel={panel} />
      <Buying panel={panel} />
      <Winner panel={panel} />
    </node>
  );
};
