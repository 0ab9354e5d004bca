/*
 * Builds a round tab for gift packs and a drawer whose row starts empty. GameGiftPackItem gets the
 * panel, the row and the red dot through refs.
 */
import { GameGiftPackItem } from '#fish/View/Game/FunctionItem/GameGiftPackItem';
import { Dot, RoundButton } from '#kit';
import Gift from '../../prefab/giftPack/prefab_gift_pack.tsx';
import { DrawerWindow, RowPanel, TAB } from '../room/drawer.tsx';

export default () => {
  // Gift is handed over as a function, so no gift node is built here.
  const drawer = new GameGiftPackItem();
  drawer.giftPackItem = Gift;
  return (
    <node name="prefab_game_gift_pack_item" components={[drawer]}>
      <DrawerWindow y={-20}>
        <node x={TAB - 20}>
          <RowPanel x={-10} height={134} ref={n => (drawer.layoutBg = n)} row={n => (drawer.row = n)} />
        </node>
      </DrawerWindow>
      <RoundButton name="tab" face="coral" icon="icon/gift" r={34} text="礼包" onClick={drawer.onClick}>
        <Dot x={26} y={26} active={false} ref={n => (drawer.redDot = n)} />
      </RoundButton>
    </node>
  );
};
