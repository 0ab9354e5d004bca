import { Button, type Node, type NodeProps, Sprite, view } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { NavigateLayer, WIDE_SHIFT } from '#fish/View/Game/NavigateLayer';
import { Spot } from '#fish/View/Game/Spot';
import { Icon, Light, RoundButton } from '#kit';
import Gift from '../../prefab/giftPack/prefab_gift_pack.tsx';

const PANEL = { width: 164, height: 452 };
/** Width of the panel's shadow and of the rim that is hidden under the handle. */
const TUCKED = 36;
/** Lowers the open menu: it covers less of the timed task, but not the wins of the right seat. */
const LOWERED = 54;
export const HANDLE = 56;
const PITCH = 73;
const ENTRIES: [name: string, data: string, text: string, icon: string, face?: 'coral' | 'green' | 'violet'][] = [
  ['btnShop', '0', '商城', 'icon/shop'],
  ['btnHelp', '1', '帮助', 'icon/book'],
  ['btnSet', '2', '设置', 'icon/settings'],
  ['btnChange', '5', '换桌', 'icon/auto', 'green'],
  ['btnExit', '3', '退出', 'icon/exit', 'coral'],
];

/**
 * On wide phones, the handle is moved inwards, to keep it clear of the camera. It still has to reach the edge, so it is longer by
 * this distance.
 */
export const handleInset = (): number => -GameConfig.getSuitPosX(0, WIDE_SHIFT, 2);

/** The left column with its drawers, and the menu. */
export const Menu = (props: NodeProps & { ref?: (node: Node) => void }) => {
  const menu = new NavigateLayer();
  menu.giftPackBtn = Gift;
  const scale = Math.min(view.width / 1280, 1);
  const inset = handleInset();
  const handle = HANDLE + inset;
  const right = handle - TUCKED;
  return (
    <node name="navigateLayer" anchorX={0} anchorY={0} width={view.width} height={view.height} {...props} components={[menu]}>
      <Sprite frame="kit/pill" x={view.width - 44 * scale} y={view.height - 24 * scale} width={66} height={28} scale={scale}>
        <Light text="00:00" size={19} ref={l => (menu.curTime = l)} />
      </Sprite>
      <RoundButton
        name="tipBtn"
        x={view.width - 44 * scale}
        y={view.height - 78 * scale}
        r={28}
        face="green"
        icon="icon/question"
        scale={scale}
        active={false}
        onClick={menu.onNaviBtn}
        data="4"
        ref={b => (menu.tipBtn = b)}
      />
      <node name="edge" x={view.width} y={view.height / 2 - LOWERED}>
        <Sprite
          name="naviBg"
          frame="kit/panel"
          width={PANEL.width}
          height={PANEL.height}
          anchorX={1 + right / PANEL.width}
          x={PANEL.width}
          active={false}
          components={[new Spot()]}
          ref={s => (menu.naviBg = s)}
        >
          {ENTRIES.map(([name, data, text, icon, face], i) => (
            <RoundButton
              name={name}
              x={-right - PANEL.width / 2}
              y={PITCH * ((ENTRIES.length - 1) / 2 - i) + 4}
              r={29}
              face={face}
              icon={icon}
              text={text}
              onClick={menu.onNaviBtn}
              data={data}
            />
          ))}
        </Sprite>
      </node>
      <Button
        name="selectBtn"
        frame="room/handle"
        width={handle}
        height={114}
        anchorX={0.5 - inset / handle}
        components={[new Spot()]}
        onClick={menu.onClickSelectBtn}
        ref={b => (menu.selectBtn = b.node)}
      >
        <Icon frame="kit/arrow_right" size={44} x={4 + inset / 2} scaleX={-1} ref={s => (menu.arrowImg = s)} />
        {inset > 0 && <Sprite frame="room/menu" x={26 + inset} />}
      </Button>
    </node>
  );
};
