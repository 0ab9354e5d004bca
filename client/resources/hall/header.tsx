/*
 * Builds the bar at the top of the hall: the player's plate, two money bars, the function buttons
 * and the menu with its button. While it is built, it stores the parts that change later in
 * `hall.header`, `hall.menu`, `hall.dots`, `hall.bars` and `hall.realName`, so code that uses them
 * has to run afterwards. Most buttons share `hall.onClickButton` and differ in `data`; the one for
 * the real name has its own handler. The menu comes before its button among the children, so the
 * button covers it.
 */
import { Button, Label, Layout, Mask, type NodeProps, Sprite } from '#engine';
import { FISH_HALL_NOBLE_FNT_NOR, FISH_HALL_NOBLE_ICON_NOR } from '#fish/Core/AppRes';
import type { HallScene } from '#fish/HallScene';
import { beat } from '#fish/View/Hall/Beat';
import { Caption, Dot, Hud, Icon, Light, Portrait } from '#kit';
import MoneyBar from '../prefab/common/prefab_money_bar.tsx';
import { halfWidth, inset } from './places.ts';

/** The picture of a button, which gets grey while the button is locked. The lock has the same scale. */
export const Face = ({ size, ...props }: NodeProps & { frame?: string; size: number }) => (
  <Icon name="Background" size={size / LOCK} scale={LOCK} {...props} />
);
/**
 * Face makes the picture larger by this factor and scales the node down again, so the picture
 * appears in the wanted size while anything added to the node shrinks to 0.62. A size of 62 gives
 * a picture of 100, shown at 62. A caller that passes its own `scale` replaces this one and loses
 * the balance, because the props are spread last.
 */
const LOCK = 0.62;

/** A button with a picture, a caption and a red dot. */
const FunctionButton = ({
  hall,
  name,
  icon,
  text,
  size = 62,
  dot,
  ref,
  children,
  ...props
}: NodeProps & {
  hall: HallScene;
  /**
   * Is also the `data` of the click. The remaining props are spread after the defaults, so a
   * caller can replace `data`, the size of the touch area or the handler.
   */
  name: string;
  icon?: string;
  text: string;
  /**
   * Size of the picture, not of the touch area, which stays 88 by 88. The dot moves with it: at 62
   * it is 26.04 to the right of the picture's centre and 21.08 above it.
   */
  size?: number;
  /**
   * Receives the node of the red dot. If it is missing, the button has neither a dot nor a beat.
   */
  dot?: (node: import('#engine').Node) => void;
  /**
   * Receives the Button, not its node as in the bottom bar, so callers that store the node take
   * `b.node`.
   */
  ref?: (button: Button) => void;
}) => {
  // The beat of the picture needs the finished dot, so the dot is made before the markup. Its
  // parent has the same y of 10 as the picture, which keeps both centres together.
  const mark = dot && <Dot x={size * 0.42} y={size * 0.34} active={false} components={[beat()]} ref={dot} />;
  return (
    <Button name={name} width={88} height={88} press="scale" onClick={hall.onClickButton} data={name} {...props} ref={ref}>
      <Face frame={icon} size={size} y={10} components={mark ? [beat(mark)] : []} />
      {children as never}
      <Caption text={text} y={-31} />
      {mark && <node y={10}>{mark}</node>}
    </Button>
  );
};

/**
 * The outer node is at the left edge of the window, moved inwards by `inset`, so the x values
 * inside count from there. The portrait is stored by assignment, as the markup yields the node
 * itself, and the same node becomes the child. The noble button is 56 high with an anchor of 0.6,
 * so it reaches 33.6 below its position but only 22.4 above it.
 */
const Player = ({ hall }: { hall: HallScene }) => (
  <node name="player" x={-halfWidth() + inset()}>
    <Button name="head" x={144} y={-47} width={250} height={84} press="scale" onClick={hall.onClickButton} data="head">
      <Sprite frame="hall/user_plate" x={11} width={230} height={70} />
      {(hall.header.headNode = <Portrait size={88} x={-92} />)}
      <Hud
        name="nickName"
        text=""
        size={22}
        x={-40}
        y={16}
        width={148}
        height={32}
        overflow="shrink"
        align="left"
        ref={l => (hall.header.nickName = l)}
      />
    </Button>
    {/* the touch area is larger than the badge, and extends downwards to keep clear of the name */}
    <Button
      name="noble"
      x={154}
      y={-62}
      width={116}
      height={56}
      anchorY={0.6}
      press="scale"
      onClick={hall.onClickButton}
      data="noble"
    >
      <Sprite frame="hall/noble" width={96} />
      <Icon frame={FISH_HALL_NOBLE_ICON_NOR} size={28} x={-33} y={3} ref={s => (hall.header.nobleIcon = s)} />
      <Label font={FISH_HALL_NOBLE_FNT_NOR} text="" x={13} scale={0.72} ref={l => (hall.header.nobleLevel = l)} />
    </Button>
    <Button
      name="realNameIcon"
      x={108}
      y={-106}
      width={150}
      height={40}
      active={false}
      press="scale"
      onClick={hall.realName.onClickRealName}
      ref={b => (hall.realName.realNameIcon = b.node)}
    >
      <Sprite frame="kit/prompt" width={150} height={34} />
      <Icon frame="icon/rest" size={30} x={-42} />
      <Light name="time" text="00:00" x={14} ref={l => (hall.realName.timeTxt = l)} />
    </Button>
  </node>
);

/**
 * The anchor at the right end keeps that end at x -52, so the row extends to the left, away from
 * the menu's button. The daily gift passes neither `dot` nor `ref`, so the hall gets no reference
 * to it here.
 */
const Functions = ({ hall }: { hall: HallScene }) => (
  <Layout name="topFuncLayout" anchorX={1} x={-52} ref={l => (hall.menu.topFuncLayout = l.node)}>
    <FunctionButton
      hall={hall}
      name="monthCard"
      icon="icon/month_card"
      text="月卡"
      dot={n => (hall.dots.monthCardRedRot = n)}
      ref={b => (hall.bars.monthCardBtn = b.node)}
    />
    <FunctionButton
      hall={hall}
      name="luckDraw"
      icon="icon/wheel"
      text="抽奖"
      dot={n => (hall.dots.luckDrawRedRot = n)}
      ref={b => (hall.bars.luckDrawBtn = b.node)}
    />
    <FunctionButton hall={hall} name="dailyGift" icon="icon/gift" text="每日礼包" />
  </Layout>
);

/** The menu that slides out from behind its button. */
const Menu = ({ hall }: { hall: HallScene }) => (
  <Mask name="menu" anchorX={1} width={460} height={110}>
    <Layout name="selectBg" anchorX={0} x={40} margin={[14, 4, 14, 4]} ref={l => (hall.menu.selectBg = l.node)}>
      <FunctionButton hall={hall} name="sign" icon="hall/calendar" text="签到" dot={n => (hall.dots.signRedRot = n)}>
        <Label name="day" text="" size={27} y={3} fill={0x17386b} ref={l => (hall.menu.signDay = l)} />
      </FunctionButton>
      <FunctionButton hall={hall} name="set" icon="icon/settings" text="设置" />
      <FunctionButton hall={hall} name="service" icon="icon/service" text="客服" ref={b => (hall.bars.serviceBtn = b.node)} />
      <FunctionButton hall={hall} name="return" icon="icon/exit" text="退出" />
    </Layout>
  </Mask>
);

/** The bar at the upper edge of the window. */
export const Header = ({ hall, ...props }: NodeProps & { hall: HallScene }) => (
  <node name="topList" {...props} ref={n => (hall.topList = n)}>
    <Sprite frame="kit/fade_up" y={-58} width={halfWidth() * 2} height={116} opacity={170} />
    <Player hall={hall} />
    <node x={-halfWidth() + inset()}>
      {(hall.header.moneyBar = [<MoneyBar x={410} y={-45} />, <MoneyBar x={632} y={-45} />])}
    </node>
    <node name="right" x={halfWidth() - 83 - inset()} y={-47}>
      <Functions hall={hall} />
      <Menu hall={hall} />
      <Button name="selectBtn" frame="hall/menu" press="scale" onClick={hall.onClickButton} data="selectBtn">
        <Dot x={27} y={25} active={false} components={[beat()]} ref={n => (hall.dots.selectRedRot = n)} />
      </Button>
    </node>
  </node>
);
