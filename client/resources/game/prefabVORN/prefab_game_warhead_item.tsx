/*
 * Builds a round tab and a masked drawer with five warhead buttons. GameWarheadItem collects the
 * buttons and their count labels, and also gets the tab's caption and its two covers, one for
 * cancelling and one for the cooldown. Both covers and the glow behind each warhead start hidden.
 */
import { Button, Mask, Sprite } from '#engine';
import { SuddenOffer } from '#fish/Common/SuddenOffer';
import { GameWarheadItem } from '#fish/View/Game/FunctionItem/GameWarheadItem';
import { Spot } from '#fish/View/Game/Spot';
import { Caption, Icon, Num, RoundButton } from '#kit';

/**
 * Picture key and caption of each warhead. The position in this list is also the data of the click
 * and the index in buttons and counts, so a new order changes the numbers GameWarheadItem
 * receives. The key whe alone gets the violet ring.
 */
const CELLS = [
  ['whb', '青铜'],
  ['whs', '白银'],
  ['whg', '黄金'],
  ['whd', '紫金'],
  ['whe', '合成'],
];
/** Distance between two warheads. The open drawer must not reach the celebrations in the middle. */
const PITCH = 70;
/**
 * Five cells give 5 * 70 + 26 = 376, which leaves 13 free on each side. The cell centres run from
 * 13 + 35 = 48 to 328, and the last cell ends at 363.
 */
const PANEL = { width: CELLS.length * PITCH + 26, height: 122 };
/** Width of the tab. The panel comes out beside it. */
const TAB = 40;
/** This drawer is the lowest one, so it is moved up to keep the turret visible. */
const RAISED = 44;

export default () => {
  // The refs push into this drawer's lists, so it must serve one tree only; a second build with
  // the same object would append another five buttons and counts. The panel starts at minus its
  // own width, which puts its right edge on the mask's left edge and hides it.
  const drawer = new GameWarheadItem();
  return (
    <node name="prefab_game_warhead_item" components={[drawer]}>
      <Mask name="mask" anchorX={0} x={TAB} y={RAISED} width={PANEL.width + 120} height={330}>
        <node name="whBg" anchorX={0} x={-PANEL.width} {...PANEL} ref={n => (drawer.whBg = n)}>
          <Sprite frame="room/drawer" x={PANEL.width / 2} {...PANEL} components={[new Spot()]} />
          <node components={[new SuddenOffer()]}>
            {CELLS.map(([key, name], i) => (
              <Button
                name={key}
                x={13 + PITCH * (i + 0.5)}
                width={PITCH}
                height={104}
                press="scale"
                onClick={drawer.onClickWhListItem}
                data={String(i)}
                ref={b => drawer.buttons.push(b.node)}
              >
                <Sprite name="select" frame="kit/glow_gold" blend="add" y={8} width={130} height={130} active={false} />
                <Sprite frame={key === 'whe' ? 'kit/ring_violet' : 'kit/ring_dark'} y={10} width={72} height={72} />
                <Icon frame={`common/propVORN/prop_${key}_vorn`} y={13} size={52} />
                <Caption text={name} y={-16} size={18} />
                <Caption
                  name="count"
                  text=""
                  y={-38}
                  size={19}
                  width={PITCH - 2}
                  height={26}
                  overflow="shrink"
                  ref={l => drawer.counts.push(l)}
                />
              </Button>
            ))}
          </node>
        </node>
      </Mask>
      <RoundButton
        name="tab"
        face="blue"
        icon="common/propVORN/prop_whg_vorn"
        r={34}
        text="弹头"
        caption={l => (drawer.tabText = l.node)}
        onClick={drawer.onClickItem}
      >
        <Sprite name="cancel" frame="kit/ring_coral" width={80} height={80} active={false} ref={s => (drawer.cancelImg = s.node)}>
          <Caption text="取消" size={23} y={1} />
        </Sprite>
        <Sprite name="cool" frame="room/skill_run" y={2} radial active={false} ref={s => (drawer.coolImg = s)}>
          <Sprite frame="room/skill_shade" />
          <Num text="" y={2} size={30} ref={l => (drawer.coolSeconds = l)} />
        </Sprite>
      </RoundButton>
    </node>
  );
};
