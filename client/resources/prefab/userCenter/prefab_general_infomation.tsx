/*
 * Builds the page with a player's personal data as a node tree. The default export creates a
 * GeneralInformation component and hands it to the row components, whose ref callbacks store the
 * created nodes and labels in its fields. Clicks and edits travel the other way, through handlers
 * read from the same instance. The rows share lineY for their height and NAME and VALUE for their
 * left edges, so a name and its value stay on one line.
 */
import { Button, EditBox, Layout, Sprite, ToggleGroup } from '#engine';
import { MoneyBar } from '#fish/Common/Controls/MoneyBar';
import { GENDERS, GeneralInformation } from '#fish/View/Hall/UserCenter/GeneralInformation';
import { BlueButton, Body, Caption, CheckBox, GreenButton, Heading, Icon, Light, Portrait, Progress, YellowButton } from '#kit';
import { FieldName, RealNameRow } from '../../hall/userCenter.tsx';
import Bar from '../common/prefab_money_bar.tsx';

type Page = { page: GeneralInformation };

/** Left edges of the names and the values in the right column. */
const [NAME, VALUE] = [-96, 14];
/**
 * Row 0 is the top one at 180, row 3 lies at 0, and row 6, the real name, at -180.
 */
const lineY = (i: number) => 180 - 60 * i;

/**
 * headBtn receives the Button itself, while upgradeBtn, changeBtn and syncBtn receive nodes.
 * Handlers are read while the tree is built, so assigning another one to page later does not reach
 * the buttons.
 */
const Card = ({ page }: Page) => (
  <Sprite frame="kit/tab_off" x={-228} width={226} height={428}>
    <Sprite frame="kit/burst_blue" y={112} width={214} height={214} opacity={150} blend="add" />
    <Button name="head" y={112} width={150} height={150} press="scale" onClick={page.onHeadClick} ref={b => (page.headBtn = b)}>
      <Portrait size={148} avatar={a => (page.avatar = a)} />
      <Caption text="点击更换头像" size={19} y={-72} ref={l => (page.headTip = l.node)} />
    </Button>
    <Light y={-4} size={21} width={200} height={30} overflow="shrink" fill={0xffe27a} ref={l => (page.tamsuId = l)} />
    <Light y={-36} size={19} width={200} height={28} overflow="shrink" ref={l => (page.source = l)} />
    <Sprite frame="kit/anchor" y={-134} />
    <Layout flow="down" y={-134}>
      <YellowButton text="升级账号" height={50} onClick={page.onUpgrade} ref={b => (page.upgradeBtn = b.node)} />
      <BlueButton text="切换账号" height={50} onClick={page.onChangeAccount} ref={b => (page.changeBtn = b.node)} />
      <GreenButton text="同步微信" height={50} onClick={page.onSyncWeChat} ref={b => (page.syncBtn = b.node)} />
    </Layout>
  </Sprite>
);

/**
 * The edit box is a sibling of the frame, not its child. Changes to nickField therefore affect the
 * frame and its pen, but not the box.
 */
const Nick = ({ page }: Page) => (
  <node x={VALUE + 140} y={lineY(0)}>
    <Sprite frame="kit/input" width={308} height={52} ref={s => (page.nickField = s.node)}>
      <Icon frame="account/pen" size={36} x={126} />
    </Sprite>
    <EditBox
      name="nick"
      width={304}
      height={48}
      size={24}
      maxLength={16}
      focus={<Sprite frame="kit/input_on" width={308} height={52} />}
      onBegin={page.showNick}
      onEnded={page.onNickEnded}
      ref={box => (page.nickBox = box)}
    />
  </node>
);

/**
 * A check box is named after its index in GENDERS and pushed in the same order, so sexToggles[1]
 * is the box named "1", at x 14 + 96 = 110. The choice and sexText start in the same place and
 * would overlap if both were visible.
 */
const Gender = ({ page }: Page) => (
  <node x={VALUE} y={lineY(1)}>
    <ToggleGroup onChange={page.onSexToggleClick} ref={group => (page.sexChoice = group.node)}>
      {GENDERS.map((text, i) => (
        <CheckBox name={String(i)} text={text} stress size={22} x={14 + 96 * i} height={56} ref={t => page.sexToggles.push(t)} />
      ))}
    </ToggleGroup>
    <Body size={23} align="left" ref={l => (page.sexText = l)} />
  </node>
);

export default () => {
  const page = new GeneralInformation();
  // Created before the tree because their MoneyBar components are needed on the next line. Rows 2
  // and 3 must match the third and fourth field names.
  const bars = [2, 3].map(i => <Bar x={VALUE + 114} y={lineY(i)} />);
  // The order decides the meaning: row 2 becomes beanBar and row 3 coinBar. The "!" only silences
  // the type check, so a bar without a MoneyBar would go unnoticed here.
  [page.beanBar, page.coinBar] = bars.map(bar => bar.get(MoneyBar)!);
  return (
    <node name="prefab_general_infomation" components={[page]}>
      <Card page={page} />
      {[0, 2, 4].map(i => (
        <Sprite frame="kit/stripe" x={116} y={lineY(i)} width={446} height={58} color={0xdcf0fc} />
      ))}
      {['昵 称:', '性 别:', '游戏豆:', 'Tamsu币:', '倍 率:', '等 级:'].map((text, i) => (
        <FieldName text={text} x={NAME} y={lineY(i)} />
      ))}
      <Nick page={page} />
      <Gender page={page} />
      {bars}
      <Heading x={VALUE} y={lineY(4)} size={23} align="left" fill={0x1270d4} ref={l => (page.multiple = l)} />
      <FieldName text="积 分:" x={146} y={lineY(4)} />
      <Heading
        x={222}
        y={lineY(4)}
        width={108}
        height={36}
        overflow="shrink"
        size={23}
        align="left"
        fill={0x1270d4}
        ref={l => (page.score = l)}
      />
      <Heading x={VALUE} y={lineY(5)} size={23} align="left" fill={0x1270d4} ref={l => (page.level = l)} />
      <Progress x={212} y={lineY(5)} width={236} label={l => (page.expText = l)} ref={bar => (page.expBar = bar)} />
      <RealNameRow x={NAME} y={lineY(6)} at={VALUE - NAME} link={link => (page.realName = link)} />
    </node>
  );
};
