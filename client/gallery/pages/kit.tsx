/*
 * Shows the kit's components in eight captioned boxes that tile a 1280 by 720 page. Each box is a
 * function without inputs, and the page at the end turns them into nodes over a plain blue ground.
 * A box is placed from the upper left corner of the page, but its contents are placed from its own
 * centre with y growing upwards, so it can move without changes inside. Nothing arranges the
 * contents, so sizes and offsets have to be kept in step by hand.
 */
import { Align, Label, type NodeProps, Sprite, toNodes } from '#engine';
import {
  AwardCell,
  BlueButton,
  Body,
  type ButtonTagProps,
  CheckBox,
  Dot,
  GreenButton,
  GreyButton,
  KitSlider,
  Light,
  Lock,
  Medal,
  MoneyBar,
  Note,
  Num,
  Panel,
  Plaque,
  Portrait,
  PriceButton,
  Progress,
  RedButton,
  Section,
  Switch,
  TabBar,
  Tag,
  YellowButton,
} from '#kit';

/** All components of the kit on one page. Positions are relative to the upper left corner. */
const at = (x: number, y: number) => ({ x: x - 640, y: 360 - y });

/** A box with a caption. The positions of its children are relative to its centre. */
const Box = ({ x = 0, y = 0, width = 0, height = 0, text, children }: NodeProps & { text: string }) => (
  <Sprite frame="kit/inset" {...at(x + width / 2, y + height / 2)} width={width} height={height}>
    <Light text={text} x={14 - width / 2} y={height / 2 - 17} align="left" size={16} fill={0x8fd4ff} />
    {toNodes(children)}
  </Sprite>
);

/**
 * The box spans x 12 to 328 and y 10 to 340, so its centre (170, 175) lands at (-470, 185) on the
 * page. The next box starts at 338, which leaves a gap of 10.
 */
const Panels = () => (
  <Box x={12} y={10} width={316} height={330} text="panel, title bars, close">
    <Panel size={[284, 166]} title="商城" well={{ left: 20, top: 44, right: 20, bottom: 20 }} y={30} onClose={[]}>
      <Body text="面板内容用[深蓝]文字" stress y={-7} />
      <Note text="次要说明用灰蓝文字" y={-39} />
    </Panel>
    <Plaque text="限时活动" tone="blue" small width={200} y={-95} />
    <Section text="小节标题" y={-144} />
  </Box>
);

/**
 * The second entry becomes part of a picture name, such as `kit/btn_yellow_46_down`, so it has to
 * match an existing picture. The order of the list is the order of the rows.
 */
const colors: [(p: ButtonTagProps) => ReturnType<typeof YellowButton>, string, string][] = [
  [YellowButton, 'yellow', '领取'],
  [GreenButton, 'green', '取消'],
  [BlueButton, 'blue', '查看'],
  [RedButton, 'red', '删除'],
  [GreyButton, 'grey', '返回'],
];
/**
 * Each colour gets a row: normal at x = -129, pressed at 0, disabled at 129. The pressed look is a
 * sprite with a label, so it shows without anyone holding a button. Rows step down by 59.5, from
 * 112 to -126. In the fifth, `i < 4` fails, and a price button takes the place of a disabled one.
 */
const Buttons = () => (
  <Box x={338} y={10} width={404} height={330} text="buttons: normal, pressed, disabled, price">
    {colors.map(([Colored, color, text], i) => {
      const common = { text, width: 118, height: 50, size: 25, y: 112 - i * 59.5 };
      return [
        <Colored {...common} x={-129} />,
        <Sprite frame={`kit/btn_${color}_46_down`} width={130} height={62} y={common.y}>
          <Label text={text} size={25} y={-1} stroke={0x5a6a80} strokeWidth={4} />
        </Sprite>,
        i < 4 ? (
          <Colored {...common} x={129} interactable={false} />
        ) : (
          <PriceButton text="66" width={118} height={50} x={129} y={common.y} />
        ),
      ];
    })}
  </Box>
);

/**
 * The `tabs` callback receives the tabs and marks the third one, `t[2]`. The text "60%" is given
 * separately from `progress={0.6}`, so the two have to be changed together.
 */
const Controls = () => (
  <Box x={752} y={10} width={516} height={160} text="tabs, toggle, slider, check, progress">
    <TabBar across texts={['道具', '贝壳', '炮台']} x={-182} y={28} tabs={t => t[2].setRedRotVisible(true)} />
    <Switch x={200} y={36} checked />
    <Switch x={200} y={-8} />
    <KitSlider width={150} x={-156} y={-31} progress={0.6} />
    <CheckBox x={-47} y={-31} checked />
    <CheckBox x={-10} y={-31} />
    <Progress width={124} x={78} y={-31} tone="yellow" progress={0.6} text="60%" />
    <Progress width={230} thin x={-128} y={-63} progress={0.72} />
    <Progress width={246} thin x={120} y={-63} progress={0.4} tone="red" />
  </Box>
);

/**
 * `as const` keeps the places as the literals 1, 2 and 3 rather than plain numbers. The medals
 * stand at 40 + place * 50, so at 90, 140 and 190.
 */
const Badges = () => (
  <Box x={752} y={180} width={516} height={160} text="badges, red dots, lock, money bars, avatars">
    <Tag text="热卖" x={-209} y={33} />
    <Tag text="新品" x={-133} y={33} tone="green" />
    <Tag text="限时" x={-57} y={33} tone="blue" />
    <Tag text="5折" x={19} y={33} tone="yellow" />
    {([1, 2, 3] as const).map(place => (
      <Medal place={place} x={40 + place * 50} y={30} scale={0.75} />
    ))}
    <Dot x={234} y={44} />
    <Dot count={8} x={234} y={14} />
    <MoneyBar icon="common/iconVORN/icon_coin_vorn" text="125.86万" x={-135} y={-37} onPlus={[]} />
    <MoneyBar icon="common/iconVORN/icon_shell_vorn" text="366" width={136} x={54} y={-37} />
    <Lock x={152} y={-37} scale={0.78} />
    <Portrait size={46} x={196} y={-38} face="common/faceVORN/face1" />
    <Portrait size={36} x={234} y={-38} face="common/faceVORN/face0" rim="steel" />
  </Box>
);

const Digits = () => (
  <Box x={12} y={350} width={420} height={170} text="digits: win, info, crit, multiple, plain">
    <Num tone="gold" text="0123456789" size={42} x={-196} y={33} align="left" />
    <Num tone="ice" text="+268,000" size={40} x={-196} y={-17} align="left" />
    <Num tone="red" text="x500倍" size={40} x={4} y={-17} align="left" />
    <Num tone="green" text="12.5万" size={28} x={-196} y={-61} align="left" />
    <Num text="3.28亿" size={28} x={-82} y={-61} align="left" />
    <Num tone="gold" text="08:25" size={28} x={30} y={-61} align="left" />
  </Box>
);

/**
 * Four icons fill the first row at -108, -36, 36 and 108. The fifth wraps to x = -108 in the
 * second row, where the coins follow from -40 on, so a sixth icon would land on them.
 */
const Currencies = () => (
  <Box x={442} y={350} width={300} height={170} text="coin, shell, bean, score, card">
    {['coin', 'shell', 'bean', 'score', 'card'].map((name, i) => (
      <Sprite frame={`icon/${name}`} x={-108 + (i % 4) * 72} y={i < 4 ? 27 : -43} />
    ))}
    {[-40, -4, 24, 46].map((x, i) => (
      <Sprite frame={`coin/gold_${i}`} x={x} y={-43} scale={0.8} />
    ))}
    <Sprite frame="coin/silver_0" x={102} y={-43} />
  </Box>
);

const Frames = () => (
  <Box x={752} y={350} width={516} height={170} text="item frames: common, rare, precious">
    <AwardCell picture="icon/rod" count="x20" label="鱼竿" x={-190} y={6} />
    <AwardCell picture="icon/freeze" count="x5" label="冰冻" rarity="rare" x={-74} y={6} />
    <AwardCell picture="icon/crown" count="x1" label="皇冠" rarity="precious" x={42} y={6} />
    <AwardCell picture="icon/guns" count="7天" rarity="precious" x={180} y={-4} scale={1.15}>
      <Tag text="新品" tone="green" x={-30} y={52} />
    </AwardCell>
  </Box>
);

/**
 * Each gun comes after its base at the same point, so that it is drawn on top. The nets take their
 * x from a list because their gaps differ: 108, then 132.
 */
const Turrets = () => (
  <Box x={12} y={530} width={1256} height={180} text="turret skins; bullets level 1, 2, 3; nets level 1, 2, 3">
    {[1, 3, 5, 7].map((skin, i) => [
      <Sprite frame="turret/base" x={-562 + i * 118} y={-32} />,
      <Sprite frame={`turret/gun_${skin}`} x={-562 + i * 118} y={-32} />,
    ])}
    {['1_1', '1_2', '1_3', '3_3', '5_3', '7_3'].map((bullet, i) => (
      <Sprite frame={`bullet/${bullet}`} x={-110 + i * 68} y={-8} />
    ))}
    {['1_1', '3_2', '5_3'].map((net, i) => (
      <Sprite frame={`net/${net}`} x={[306, 414, 546][i]} y={-4} />
    ))}
  </Box>
);

export default () => (
  <Align fill>
    <Sprite frame="kit/white" width={1280} height={720} color={0x124f98} />
    {[Panels, Buttons, Controls, Badges, Digits, Currencies, Frames, Turrets].map(Part => (
      <Part />
    ))}
  </Align>
);
