/*
 * Builds the settings dialog with two pages, system settings and feedback. A single SetView is
 * passed to both pages, which write their nodes into its fields and use its methods as handlers.
 * The settings page has groups for sound, system and service, with contacts or advice below; the
 * feedback page has question tabs over a list or a suggestion form. Tab clicks go to the
 * component, which holds the pages to switch.
 */
import { Button, Label, Layout, type Node, type NodeProps, ScrollView, Sprite, toNodes } from '#engine';
import { CustomToggle } from '#fish/Common/Controls/CustomToggle';
import { FeedBackItem } from '#fish/View/Hall/Set/FeedBackItem';
import { SetView } from '#fish/View/Hall/Set/SetView';
import {
  BlueButton,
  Body,
  Caption,
  GreenButton,
  Heading,
  Icon,
  InputField,
  Note,
  Plaque,
  Row,
  TabBar,
  TabbedDialog,
  YellowButton,
} from '#kit';
import { TextLink } from '../../kit/login.tsx';

const WIDTH = 830;
/** Left edges of the two columns. */
const [LEFT, RIGHT] = [-206, 112];
/** Number of the official chat group. If it is empty, its row is hidden. */
const GROUP: string = '';

/** A group of settings with a caption on the left. */
const Group = ({ icon, text, height = 104, children, ...props }: NodeProps & { icon: string; text: string }) => (
  <Row width={WIDTH} height={height} {...props}>
    <Sprite frame="kit/ring_blue" width={74} height={74} x={-362}>
      <Icon frame={icon} size={48} />
    </Sprite>
    <Heading text={text} x={-312} align="left" />
    {toNodes(children)}
  </Row>
);

/**
 * One face of a switch. The caption moves 18 left when on and 18 right when off. `ref` is an
 * ordinary parameter here and passes on the sprite's node.
 */
const Face = ({ on, ref }: { on: boolean; ref: (node: Node) => void }) => (
  <Sprite frame={on ? 'set/toggle_on' : 'set/toggle_off'} ref={s => ref(s.node)}>
    <Label
      text={on ? '已开' : '已关'}
      x={on ? -18 : 18}
      y={1}
      size={22}
      fill={0xffffff}
      stroke={on ? 0x0f5a22 : 0x5a6a80}
      strokeWidth={4}
    />
  </Sprite>
);
/** A caption with a switch. */
const Sound = ({ name, text, x, ref }: { name: string; text: string; x: number; ref: (toggle: CustomToggle) => void }) => {
  // The caller's ref gets the CustomToggle rather than a node. Both faces lie on the same button,
  // and the toggle holds them so it can show the one that matches its state.
  const toggle = new CustomToggle();
  ref(toggle);
  return (
    <node x={x}>
      <Body text={text} size={24} align="left" />
      <Button name={name} x={128} width={124} height={60} onClick={toggle.onToggleClick} components={[toggle]}>
        <Face on ref={n => (toggle.onNode = n)} />
        <Face on={false} ref={n => (toggle.offNode = n)} />
      </Button>
    </node>
  );
};

/** A link to one of the phone's own pages. */
const Page = ({ dlg, text, data, x, y }: { dlg: SetView; text: string; data: string; x: number; y: number }) => {
  // The link is placed by its centre, but the columns are given by left edges. So it is built
  // first and then moved by half its measured width: a 200-wide link at x -206 ends up at -106.
  const link = <TextLink text={text} size={21} data={data} y={y} onClick={dlg.onClickWebView} />;
  link.x = x + link.width / 2;
  return link;
};

/**
 * The "hidden" button has no picture and covers the system group's icon exactly, at x -362 and 74
 * by 74. The contacts and advice nodes share y -190, so they overlap unless the component hides
 * one. In the contacts, the public account line moves down to -18 when the group row is shown and
 * is centred at 0 otherwise.
 */
const Settings = ({ dlg }: { dlg: SetView }) => (
  <node name="settings" ref={n => (dlg.setPage = n)}>
    <Group icon="icon/sound" text="声效" y={194}>
      <Sound name="music" text="音乐" x={LEFT} ref={t => (dlg.musicToggle = t)} />
      <Sound name="effect" text="音效" x={RIGHT} ref={t => (dlg.effectToggle = t)} />
    </Group>
    <Group icon="icon/settings" text="系统" y={80}>
      <Button name="hidden" width={74} height={74} x={-362} onClick={dlg.onClick} />
      <BlueButton
        name="version"
        text="版本>>"
        x={LEFT + 95}
        width={190}
        size={23}
        onClick={dlg.onclickVersion}
        caption={l => (dlg.version = l)}
        ref={b => (dlg.versionBtn = b)}
      />
      <Note text="v" x={LEFT + 202} align="left" ref={l => (dlg.clientVersion = l)} />
      <BlueButton name="antiAddict" text="健康游戏>>" x={RIGHT + 95} width={190} size={23} onClick={dlg.onClickAntiAddict} />
    </Group>
    <Group icon="icon/service" text="服务" y={-50} height={136}>
      <Page dlg={dlg} text="<<Wexo游戏隐私保护指引>>" data="1" x={LEFT} y={26} />
      <Page dlg={dlg} text="<<Wexo游戏用户服务协议>>" data="2" x={RIGHT} y={26} />
      <Page dlg={dlg} text="<<Wexo游戏未成年人隐私保护指引>>" data="3" x={LEFT} y={-26} />
      <GreenButton
        name="service"
        text="人工客服"
        x={320}
        y={-28}
        width={150}
        height={48}
        onClick={dlg.onContact}
        ref={b => (dlg.serviceBtn = b.node)}
      />
    </Group>
    <node name="contacts" y={-190} ref={n => (dlg.contacts = n)}>
      <Button name="code" frame="set/code" x={-230} press="scale" onClick={dlg.onClickQRcodeBtn}>
        <Caption text="点我扫码" y={-44} size={19} />
      </Button>
      {GROUP !== '' && <Body text={`官方QQ群：${GROUP}`} x={-150} y={18} align="left" />}
      <Body text="官方唯一公众号：Tamsu棋牌" x={-150} y={GROUP ? -18 : 0} align="left" />
    </node>
    <node name="advice" y={-190} ref={n => (dlg.advice = n)}>
      <Note text="抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。" y={16} />
      <Note text="适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。" y={-16} />
    </node>
  </node>
);

/**
 * One row of the question list. The whole row is clickable, and a question longer than 720 shrinks
 * rather than running into the arrow.
 */
const Question = () => {
  const item = new FeedBackItem();
  return (
    <Button
      name="question"
      frame="kit/row"
      pressedFrame="kit/row_on"
      width={WIDTH + 8}
      height={80}
      onClick={item.onClick}
      components={[item]}
    >
      <Heading x={-390} size={23} align="left" width={720} height={40} overflow="shrink" ref={l => (item.question = l)} />
      <Icon frame="kit/arrow_right" size={40} x={384} />
    </Button>
  );
};

/**
 * Starts inactive, since the settings page is shown first. The suggestion form takes the same area
 * as the question list and is hidden too, until the component shows it.
 */
const Feedback = ({ dlg }: { dlg: SetView }) => (
  <node name="feedback" active={false} ref={n => (dlg.feedbackPage = n)}>
    <Heading text="问题类型:" x={-410} y={222} align="left" />
    <TabBar
      texts={['常见问题', '充值问题', '废弃不用', '建议反馈']}
      across
      x={-220}
      y={222}
      onTab={dlg.onClickFeedBackSelectButton}
      tabs={tabs => {
        // Tabs arrive in the order of `texts`, which the destructuring below relies on: it skips
        // two and takes the third and fourth.
        dlg.feedbackBtns = tabs;
        // the third category is empty, so the last one takes its place
        const [, , abandoned, advice] = tabs;
        // Hidden rather than removed from `texts`, so the last tab keeps its index 3 in
        // feedbackBtns. A new category must not shift these positions.
        abandoned.node.active = false;
        advice.node.x = abandoned.node.x;
      }}
    />
    <Plaque text="常见问题" tone="blue" small y={150} caption={l => (dlg.feedbackTitle = l)} />
    <ScrollView
      name="questions"
      y={-74}
      width={WIDTH + 12}
      height={368}
      content={<Layout flow="down" gap={2} width={WIDTH + 12} />}
      ref={s => {
        // The list starts with an empty layout. The component gets the scroll view and the
        // function that makes a row, so it can fill the list for the chosen category.
        dlg.qaList = s;
        dlg.qaItem = Question;
      }}
    />
    <node name="suggestion" active={false} ref={n => (dlg.suggestion = n)}>
      <InputField
        name="box"
        multiline
        width={WIDTH}
        height={250}
        y={-14}
        maxLength={500}
        placeholder="欢迎您为vav提出宝贵意见，我们将非常重视您的反馈！"
        ref={b => (dlg.suggestionBox = b)}
      />
      <YellowButton name="send" text="发送反馈" y={-200} width={200} onClick={dlg.onCommitClick} />
    </node>
  </node>
);

export default () => {
  // Must be the same instance for the dialog and both pages, or handlers would act on fields that
  // were never filled.
  const dlg = new SetView();
  return (
    <TabbedDialog
      name="prefab_set_view"
      components={[dlg]}
      title="设置"
      size="L"
      texts={['系统设置', '意见反馈']}
      onTab={dlg.onClickSelectButton}
      tabs={tabs => (dlg.tabBtns = tabs)}
    >
      <Settings dlg={dlg} />
      <Feedback dlg={dlg} />
    </TabbedDialog>
  );
};
