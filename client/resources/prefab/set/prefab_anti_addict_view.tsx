/*
 * Builds the healthy play dialog, where a player sets limits on play and sees their progress. Two
 * components split the work: the view on the dialog, and the detail on the inner node, which holds
 * the labels, amount box and buttons. The parts below take that one detail and write their nodes
 * into it. A third component handles the tabs along the top.
 */
import { Button, Label, Layout, Mask, Sprite, Toggle, ToggleGroup } from '#engine';
import { AgreeDetail } from '#fish/View/Hall/HealthyPlay/AgreeDetail';
import { AntiAddictView } from '#fish/View/Hall/HealthyPlay/AntiAddictView';
import { CustomToggleGroup } from '#fish/View/Hall/HealthyPlay/CustomToggleGroup';
import { ToggleItem } from '#fish/View/Hall/HealthyPlay/ToggleItem';
import { Body, Caption, Dialog, GreyButton, Heading, Icon, Note, RedButton, Tag, YellowButton } from '#kit';
import { SelectNum, TargetBar } from '../../common/widgets.tsx';
import { TextLink } from '../../kit/login.tsx';

/**
 * Shared props of the parts; they fill fields of the detail passed in, so a part belongs to one
 * detail.
 */
type Part = { detail: AgreeDetail };

/** Centre of the column beside the picture. */
const COLUMN = 140;

/**
 * A new ToggleItem per call keeps a tab's toggle and label together; the label has no text yet.
 */
const Tab = () => {
  const item = new ToggleItem();
  return (
    <Toggle
      frame="kit/tab_top_off"
      checkedFrame="kit/tab_top_on"
      width={176}
      height={62}
      components={[item]}
      ref={toggle => (item.toggle = toggle)}
    >
      <Label size={25} y={1} strokeWidth={4} ref={l => (item.label = l)} />
    </Toggle>
  );
};

/**
 * Two rich text lines for time played and time left, under one node so they can be hidden
 * together.
 */
const Rest = ({ detail }: Part) => (
  <node x={COLUMN} ref={n => (detail.restNode = n)}>
    <Heading rich y={78} ref={l => (detail.playedText = l)} />
    <Body rich y={36} size={23} ref={l => (detail.remainText = l)} />
  </node>
);

/**
 * The texts at -98 and 98 leave 8 on either side of the 180-wide box. The mask's top, at -27,
 * meets the bottom of the 56-high button, so the drop-down list shows only below it. z 1 keeps the
 * open list above the bar and buttons, which come later in the tree.
 */
const Amount = ({ detail }: Part) => (
  <node x={COLUMN + 68} y={58} z={1} ref={n => (detail.agreeNode = n)}>
    <Heading x={-98} size={24} align="right" ref={l => (detail.leftText = l)} />
    <Heading x={98} size={24} align="left" ref={l => (detail.unitText = l)} />
    <Button name="amount" frame="kit/input" width={180} height={56} onClick={detail.selectNumBtnClick}>
      <Heading x={-16} size={25} fill={0x1270d4} ref={l => (detail.amount = l)} />
      <Icon frame="kit/arrow_down" size={24} x={62} ref={s => (detail.arrow = s.node)} />
    </Button>
    <Mask y={-27} anchorY={1} width={184} height={284}>
      <Sprite frame="kit/input" anchorY={1} width={180} height={52} active={false} ref={s => (detail.selectNumNode = s.node)}>
        <Layout flow="down" anchorY={1} margin={6} ref={l => (detail.selectRows = l.node)} />
      </Sprite>
    </Mask>
  </node>
);

/**
 * One button per state, in a single centred row. An assignment is also an expression, so the
 * button is stored and placed at once. The first grey button still has a click handler, the same
 * as the yellow one; the other three grey ones are disabled and just show a state.
 */
const Buttons = ({ detail }: Part) => (
  <Layout x={COLUMN} y={-124} gap={16}>
    {(detail.agreeBtn = <YellowButton name="agree" text="约 定" width={190} onClick={detail.agreeBtnClick} />)}
    {(detail.grayAgreeBtn = <GreyButton text="约 定" width={190} onClick={detail.agreeBtnClick} />)}
    {(detail.takeEffect = <GreyButton text="已生效" width={190} interactable={false} />)}
    {(detail.grayGameImg = <GreyButton text="游戏中" width={190} interactable={false} />)}
    {(detail.grayRestImg = <GreyButton text="休息中" width={190} interactable={false} />)}
    {(detail.removeBtn = <RedButton name="remove" text="解除" width={140} onClick={detail.agreeRemoveBtnClick} />)}
  </Layout>
);

export default () => {
  const dlg = new AntiAddictView();
  const detail = new AgreeDetail();
  const tabs = new CustomToggleGroup();
  // Gives the view the detail and tab components along with the function that makes tabs. The
  // toggle group below has no children yet.
  Object.assign(dlg, { detail, tabs, tabItem: Tab });
  // The drop-down's rows are made by this function and belong in selectRows; 166 fits inside the
  // 180-wide box.
  detail.selectNumItem = () => <SelectNum width={166} />;
  return (
    <Dialog name="prefab_anti_addict_view" components={[dlg]} title="健康游戏" size={[820, 560]} well={{ top: 148 }}>
      <node name="detail" x={-20} width={860} height={560} components={[detail]}>
        <Sprite frame="account/rest" x={-226} y={-14} ref={s => (detail.picture = s)} />
        <Rest detail={detail} />
        <Amount detail={detail} />
        <TargetBar x={COLUMN} y={-16} width={440} ref={bar => (detail.progress = bar)} />
        <Caption x={COLUMN} y={-16} size={19} ref={l => (detail.status = l)} />
        <Body rich x={COLUMN} y={-60} ref={l => (detail.agreeText = l)} />
        <Buttons detail={detail} />
        <Sprite frame="kit/stripe" x={20} y={-208} width={740} height={60} color={0xc9e6f8} />
        <Note text="1.防沉迷设置后立即生效" x={-140} y={-208} size={21} />
        <TextLink name="rules" text="2.查看具体规则>>" x={190} y={-208} size={21} onClick={detail.agreeRuleClick} />
        <ToggleGroup
          onChange={tabs.onToggleGroupCheck}
          components={[Object.assign(new Layout(), { gap: 4 }), tabs]}
          x={288}
          y={164}
          anchorX={1}
        />
        {(detail.bubble = <Tag text="已约定" tone="green" />)}
      </node>
    </Dialog>
  );
};
