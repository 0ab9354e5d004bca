/*
 * Builds a round tab for beans, a drawer with two entries and a bubble that starts hidden. Two
 * components sit on the root: GameCollarBeanItem gets the drawer, its row, the entries and the red
 * dots, and GameBubble gets the bubble's button, pictures and animation. Clicks go straight to the
 * methods of these two.
 */
import { Button, type HandlersProp, type Node, Sprite } from '#engine';
import { GameBubble } from '#fish/View/Game/FunctionItem/GameBubble';
import { GameCollarBeanItem } from '#fish/View/Game/FunctionItem/GameCollarBeanItem';
import { Spot } from '#fish/View/Game/Spot';
import { Caption, Dot, Icon, RoundButton } from '#kit';
import { Figure } from '../effects/celebration.tsx';
import { DrawerWindow, RowPanel, TAB } from '../room/drawer.tsx';

/**
 * An entry of the drawer. The name, the click handler and the ref pass through to the button,
 * while dot receives the red dot inside it, which starts hidden.
 */
const Entry = ({
  icon,
  text,
  dot,
  ...props
}: {
  name: string;
  icon: string;
  text: string;
  onClick: HandlersProp;
  dot: (dot: Node) => void;
  ref: (button: Button) => void;
}) => (
  <Button width={84} height={104} press="scale" {...props}>
    <Icon frame={icon} y={10} size={70} />
    <Caption text={text} y={-30} />
    <Dot name="redDot" x={30} y={34} active={false} ref={dot} />
  </Button>
);

/**
 * The outer button takes the tap and is what GameBubble shows or hides. The picture and the word
 * have no frame here, so GameBubble gets them through the refs. The figure rises by 7 and grows
 * narrower and taller at 1 second, then returns to its first pose at 2 seconds, so a repeat shows
 * no jump. The inner scale multiplies with the animated one: 0.84 * 0.86 is about 0.72.
 */
const Bubble = ({ bubble }: { bubble: GameBubble }) => (
  <Button
    name="bubbleNode"
    width={96}
    height={84}
    press="scale"
    active={false}
    components={[new Spot()]}
    onClick={bubble.onClickBubble}
    ref={b => (bubble.bubbleNode = b.node)}
  >
    <Figure
      first="Icon_bubble_bubble"
      animations={{
        Icon_bubble_bubble: {
          seconds: 2,
          tracks: {
            all: [
              { at: 0, y: 0, scaleX: 0.86, scaleY: 0.82 },
              { at: 1, y: 7, scaleX: 0.82, scaleY: 0.87 },
              { at: 2, y: 0, scaleX: 0.86, scaleY: 0.82 },
            ],
          },
        },
      }}
      parts={[
        {
          name: 'all',
          holds: (
            <node scale={0.84}>
              <Sprite ref={s => (bubble.bubbleSprite = s)} />
              <Sprite y={-38} ref={s => (bubble.bubbleWord = s)} />
            </node>
          ),
        },
      ]}
      ref={a => (bubble.bubbleDragAction = a)}
    />
  </Button>
);

export default () => {
  // Both components are made before the tree because its handlers and refs point at them.
  const drawer = new GameCollarBeanItem();
  const bubble = new GameBubble();
  return (
    <node name="prefab_game_collar_bean_item" components={[drawer, bubble]}>
      <Bubble bubble={bubble} />
      <DrawerWindow y={-46}>
        <RowPanel x={TAB} height={114} ref={n => (drawer.layoutBg = n)} row={n => (drawer.row = n)}>
          <Entry
            name="btn_fortune"
            icon="icon/fortune"
            text="招财"
            onClick={drawer.onClickFortune}
            dot={n => (drawer.fortuneDot = n)}
            ref={b => (drawer.fortuneBtn = b.node)}
          />
          <Entry
            name="btn_active"
            icon="icon/activity"
            text="活动"
            onClick={drawer.onClickActive}
            dot={n => (drawer.activeDot = n)}
            ref={b => (drawer.activeBtn = b.node)}
          />
        </RowPanel>
      </DrawerWindow>
      <RoundButton name="tab" face="green" icon="icon/beans" r={34} text="领豆" onClick={drawer.onClick}>
        <Dot x={26} y={26} active={false} ref={n => (drawer.getBeanRedDot = n)} />
      </RoundButton>
    </node>
  );
};
