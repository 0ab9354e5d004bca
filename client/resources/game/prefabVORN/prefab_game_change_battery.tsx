import { Button, type Label, type Node, Sprite, view } from '#engine';
import { GameBatteryItem } from '#fish/View/Game/Battery/GameBatteryItem';
import { Caption, Icon, Light } from '#kit';
import { WindowUtil } from '#main/Util/WindowUtil';

/** Radius of the half ring on which the buttons stand, and their distance in degrees. */
const RADIUS = 119;
const PITCH = 38;
/** The component puts the lower edge of the content onto the turret. */
const CONTENT = 320;
const CENTRE = 4 - CONTENT / 2;

interface Place {
  name: string;
  icon: string;
  face?: string;
  text?: string;
  size?: number;
}
/** From the left end of the ring to the right, with the number of each button. */
const PLACES: [code: number, place: Place][] = [
  [2, { name: 'btn_del', icon: 'icon/minus', size: 36 }],
  [0, { name: 'btn_pow', icon: 'icon/power', text: '威力' }],
  [1, { name: 'btn_change', icon: 'icon/guns', text: '换炮' }],
  [4, { name: 'btn_auto_fire', icon: 'icon/auto', face: 'green', text: '自动' }],
  [3, { name: 'btn_add', icon: 'icon/plus', size: 36 }],
];

/** What a button is set to. */
const Badge = ({ text, label }: { text: string; label: (label: Label) => void }) => (
  <Sprite frame="kit/dot_number" x={23} y={22}>
    <Light text={text} size={18} ref={label} />
  </Sprite>
);

/** What can be changed at the own turret. The root covers the window: a tap beside the buttons closes the panel. */
export default () => {
  const panel = new GameBatteryItem();
  const round = ([code, { name, icon, face = 'blue', text, size = 38 }]: (typeof PLACES)[number], i: number): Node => {
    const turn = ((166 - i * PITCH) * Math.PI) / 180;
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
        {code === 0 && <Badge text="1" label={l => (panel.powNum = l)} />}
        {code === 4 && <Badge text="关" label={l => (panel.autoFireSel = l)} />}
        {code === 4 && (
          <Sprite frame="kit/pill" x={54} y={53} width={82} height={28} active={false} ref={s => (panel.autoTimeBg = s.node)}>
            <Light text="00:00" size={19} ref={l => (panel.autoTimeNum = l)} />
          </Sprite>
        )}
      </Button>
    );
  };
  return (
    <node name="prefab_game_change_battery" anchorX={0} anchorY={0} width={view.width} height={view.height} components={[panel]}>
      <node width={CONTENT} height={CONTENT} scale={WindowUtil.SCALE_FIT} ref={n => (panel.contentNode = n)}>
        <Sprite frame="room/panel" y={CENTRE} anchorY={4 / 170} />
        {PLACES.map(round)}
      </node>
    </node>
  );
};
