/*
 * Builds the bar at the bottom of the hall: a deck as wide as the window, a shelf, the shop and a
 * series of equal buttons. While it is built, it fills `hall.bars` with the buttons and
 * `hall.dots` with the red dots, so code that uses these fields has to run afterwards. The equal
 * buttons get no x and start inactive.
 */
import { Button, type Node, type NodeProps, Sprite } from '#engine';
import type { HallScene } from '#fish/HallScene';
import { beat } from '#fish/View/Hall/Beat';
import { Caption, Dot } from '#kit';
import ShopFace from '../prefab/hall/prefab_shop.tsx';
import { Face } from './header.tsx';
import { halfWidth } from './places.ts';

/** A button of the bottom bar. Code positions and shows the ones that the player has. */
const Item = ({
  hall,
  name,
  icon,
  text,
  dot,
  ref,
}: {
  hall: HallScene;
  /**
   * Is both the name of the node and the `data` of the click, so a new name also changes what
   * `hall.onClickButton` receives.
   */
  name: string;
  icon: string;
  text: string;
  /**
   * Decides whether there is a dot at all. Without it, `mark` is undefined and the picture gets no
   * beat either.
   */
  dot?: (node: Node) => void;
  ref: (node: Node) => void;
}) => {
  // Created ahead of the markup because the same node is needed twice: as a child of the button
  // and as the argument of the picture's beat. The node around it has the same y of 14 as the
  // picture, so 34 and 28 count from the picture's centre.
  const mark = dot && <Dot x={34} y={28} active={false} components={[beat()]} ref={dot} />;
  return (
    <Button
      name={name}
      y={64}
      width={112}
      height={112}
      active={false}
      press="scale"
      onClick={hall.onClickButton}
      data={name}
      ref={b => ref(b.node)}
    >
      <Sprite frame="kit/line" x={-64} y={10} opacity={80} />
      <Face frame={icon} size={78} y={14} components={mark ? [beat(mark)] : []} />
      <Caption text={text} size={23} y={-42} />
      {mark && <node y={14}>{mark}</node>}
    </Button>
  );
};

/**
 * Starts active, unlike the buttons made by Item, and `hall.bars.shopBtn` gets the Button itself
 * instead of its node.
 */
const Shop = ({ hall }: { hall: HallScene }) => (
  <Button
    name="shop"
    y={70}
    width={200}
    height={132}
    press="scale"
    onClick={hall.onClickButton}
    data="shop"
    ref={b => (hall.bars.shopBtn = b)}
  >
    <ShopFace />
  </Button>
);

/** The bar at the lower edge of the window. */
export const Bottom = ({ hall, ...props }: NodeProps & { hall: HallScene }) => (
  <node name="boomList" {...props} ref={n => (hall.boomList = n)}>
    <Sprite name="deck" frame="hall/bar" anchorY={0} width={halfWidth() * 2} height={140} />
    <Sprite name="boomBg" frame="hall/shelf" x={28} y={44} width={1135} height={96} ref={s => (hall.bars.boomBg = s.node)} />
    <Shop hall={hall} />
    <Item hall={hall} name="forge" icon="icon/forge" text="锻造" ref={n => (hall.bars.forgeBtn = n)} />
    <Item hall={hall} name="rank" icon="icon/rank" text="排行榜" ref={n => (hall.bars.rankBtn = n)} />
    <Item
      hall={hall}
      name="active"
      icon="icon/activity"
      text="活动"
      dot={n => (hall.dots.activeRedRot = n)}
      ref={n => (hall.bars.activeBtn = n)}
    />
    <Item hall={hall} name="exchange" icon="icon/exchange" text="兑换" ref={n => (hall.bars.exchangeBtn = n)} />
    <Item
      hall={hall}
      name="wealth"
      icon="icon/fortune"
      text="招财"
      dot={n => (hall.dots.wealthRedRot = n)}
      ref={n => (hall.bars.wealthBtn = n)}
    />
    <Item hall={hall} name="team" icon="icon/team" text="小队" ref={n => (hall.bars.teamBtn = n)} />
    <Item hall={hall} name="pack" icon="icon/bag" text="背包" ref={n => (hall.bars.packsBtn = n)} />
    <Item
      hall={hall}
      name="mail"
      icon="icon/mail"
      text="邮件"
      dot={n => (hall.dots.mailRedRot = n)}
      ref={n => (hall.bars.mailBtn = n)}
    />
  </node>
);
