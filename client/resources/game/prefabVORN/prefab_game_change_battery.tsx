/*
 * Builds a fan of five buttons around the turret and connects it to one GameBatteryItem. The refs
 * hand that panel the nodes it changes later: the content, the buttons by code, the power number,
 * and the badge, lock and timer of auto fire. The buttons share one click handler and differ by
 * the code in their data.
 */
import { Button, type Node, Sprite, view } from '#engine';
import { GameBatteryItem } from '#fish/View/Game/Role/GameBatteryItem';
import { Spot } from '#fish/View/Game/Spot';
import { Caption, Icon, Light, Lock } from '#kit';
import { WindowUtil } from '#main/Util/WindowUtil';

/** Radius of the half ring of buttons, and the angle between them in degrees. */
const RADIUS = 126;
/**
 * The middle button stands at 90 degrees, so the five run from 152 degrees on the left to 28 on
 * the right.
 */
const PITCH = 31;
/** Height of the content. Its lower edge is at the turret. */
const CONTENT = 320;
/**
 * Centre of the ring, 4 above the lower edge of the content: 4 - 160 = -156.
 */
const CENTRE = 4 - CONTENT / 2;

interface Place {
  name: string;
  icon: string;
  face?: string;
  text?: string;
  size?: number;
}
/** The buttons from left to right, with their numbers. */
const PLACES: [code: number, place: Place][] = [
  [2, { name: 'btn_del', icon: 'icon/minus', size: 36 }],
  [0, { name: 'btn_pow', icon: 'icon/power', text: '威力' }],
  [1, { name: 'btn_change', icon: 'icon/guns', text: '换炮' }],
  [4, { name: 'btn_auto_fire', icon: 'icon/auto', face: 'green', text: '自动' }],
  [3, { name: 'btn_add', icon: 'icon/plus', size: 36 }],
];

/**
 * Shared place of the small badges on a button. Power puts its own x after the spread, so only y
 * comes from here.
 */
const BADGE = { x: 14, y: 31 };

const Power = ({ panel }: { panel: GameBatteryItem }) => (
  <Sprite frame="room/badge_power" {...BADGE} x={-10}>
    <Caption text="x" size={18} x={-7} y={1} />
    <Caption text="1" size={20} x={6} ref={l => (panel.powNum = l)} />
  </Sprite>
);

/**
 * Starts in the off state, with the on picture and the lock cover hidden. The caption comes after
 * the on picture, so it can serve both states.
 */
const AutoFire = ({ panel }: { panel: GameBatteryItem }) => (
  <>
    <Sprite frame="room/badge_off" {...BADGE}>
      <Sprite name="on" frame="room/badge_on" active={false} ref={s => (panel.autoFireOn = s.node)} />
      <Caption text="关" size={18} ref={l => (panel.autoFireSel = l)} />
    </Sprite>
    <Sprite name="locked" frame="room/badge_locked" y={2} active={false} ref={s => (panel.autoFireLock = s.node)}>
      <Lock y={6} scale={0.6} />
    </Sprite>
  </>
);

/** The buttons around the player's turret. The root covers the window, so that a tap outside the buttons closes them. */
export default () => {
  const panel = new GameBatteryItem();
  // The index decides where a button stands, the code decides who it is. The delete button is
  // leftmost but goes into buttons[2] and sends "2", so reordering PLACES moves buttons without
  // changing their meaning.
  const round = ([code, { name, icon, face = 'blue', text, size = 38 }]: (typeof PLACES)[number], i: number): Node => {
    // For i = 0 the angle is 152 degrees, which gives x about -111 and y about -97. For i = 2 it
    // is 90 degrees, which gives x 0 and y -30.
    const turn = ((90 + (2 - i) * PITCH) * Math.PI) / 180;
    return (
      <Button
        name={name}
        frame={`kit/ring_${face}`}
        x={RADIUS * Math.cos(turn)}
        y={CENTRE + RADIUS * Math.sin(turn)}
        width={70}
        height={70}
        press="scale"
        onClick={panel.onClick}
        data={String(code)}
        ref={b => (panel.buttons[code] = b)}
      >
        <Icon frame={icon} size={size} y={text ? 4 : 1} />
        {text && <Caption text={text} y={-21} size={18} />}
        {code === 0 && <Power panel={panel} />}
        {code === 4 && <AutoFire panel={panel} />}
        {code === 4 && (
          <Sprite frame="kit/pill" x={54} y={60} width={82} height={28} active={false} ref={s => (panel.autoTimeBg = s.node)}>
            <Light text="00:00" size={19} ref={l => (panel.autoTimeNum = l)} />
          </Sprite>
        )}
      </Button>
    );
  };
  return (
    <node name="prefab_game_change_battery" anchorX={0} anchorY={0} width={view.width} height={view.height} components={[panel]}>
      <node width={CONTENT} height={CONTENT} scale={WindowUtil.SCALE_FIT} ref={n => (panel.contentNode = n)}>
        <Sprite frame="room/panel" y={CENTRE} anchorY={4 / 170} components={[new Spot()]} />
        {PLACES.map(round)}
      </node>
    </node>
  );
};
