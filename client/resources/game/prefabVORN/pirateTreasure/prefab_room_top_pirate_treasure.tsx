/*
 * Builds the small pirate bar at the top of the room: a button to change the ship, a progress bar,
 * a call button and, lower down, a button that leads to the finished map. RoomTopPirate gets the
 * controls through refs and handles the three clicks.
 */
import { Button, Sprite } from '#engine';
import { RoomTopPirate } from '#fish/View/Game/pirateTreasure/RoomTopPirate';
import { beat } from '#fish/View/Hall/Beat';
import { Gold, Icon, Light, Progress, YellowButton } from '#kit';

/**
 * The root hangs from its top edge (anchorY = 1), so y runs from 0 down to -66, and the picture is
 * centred at -33. The treasure button is centred at -66 - 66 = -132 and is 52 high, so it starts
 * at -106, leaving 40 free under the bar.
 */
const BAR = { width: 308, height: 66 };

/** The treasure hunt at the top of the room. The path to the treasure is below the news strip. */
export default () => {
  // Must exist before the tree, because its offer component is attached to the node around the
  // call button.
  const bar = new RoomTopPirate();
  return (
    <node name="prefab_room_top_pirate_treasure" anchorY={1} {...BAR} components={[bar]}>
      <Sprite frame="room/task" y={-BAR.height / 2}>
        <Button
          name="changeBtn"
          x={-114}
          width={80}
          height={66}
          press="scale"
          onClick={bar.onClickChange}
          ref={b => (bar.changeBtn = b)}
        >
          <Sprite frame="game/pirateTreasure/pirTre_call_small_icon_1_vorn" y={3} ref={s => (bar.pirIcon = s)} />
          <Gold text="切换" size={18} y={-22} />
        </Button>
        <Light text="海盗宝藏" size={18} x={-6} y={13} />
        <Progress
          tone="yellow"
          x={5}
          y={-12}
          width={112}
          scaleY={0.85}
          ref={p => (bar.progress = p)}
          label={l => (bar.curNum = l)}
        />
        <Icon frame="common/propVORN/prop_sr_vorn" size={32} x={-60} y={-11} />
        <node x={104} components={[bar.offer]}>
          <YellowButton
            name="callBtn"
            text="召唤"
            width={80}
            height={46}
            onClick={bar.onClickCall}
            ref={b => (bar.callBtn = b)}
          />
        </node>
      </Sprite>
      <Button
        name="treBtn"
        frame="room/drawer"
        y={-BAR.height - 66}
        width={270}
        height={52}
        press="scale"
        active={false}
        onClick={bar.onClickTre}
        ref={b => (bar.treBtn = b)}
      >
        <Icon frame="common/propVORN/prop_cbp_vorn" size={42} x={-104} />
        <Gold text="集齐了,快来寻宝" size={21} />
        <node name="prefab_bztm_jiantou" x={106} components={[beat()]}>
          <Sprite frame="kit/arrow_right" scale={0.6} />
        </node>
      </Button>
    </node>
  );
};
