/*
 * Shows the dialogs around leaving a room, unlocking a function, levelling up and changing chips.
 * Samples whose dialog takes its values as arguments pass them directly; the others fill
 * GameModel, HallModel or AccountModel first and then call the view's refresh method. Where
 * GameConfig.init is used, the view is called from its callback.
 */
import { FishFuncUnlock } from '#fish/Common/FishFuncUnlock';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKROOMINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ExitInfoDialog } from '#fish/View/Game/Exit/ExitInfoDialog';
import { ExitTip } from '#fish/View/Game/Exit/ExitTip';
import { LeaveUpAward } from '#fish/View/Game/LeaveUp/LeaveUpAward';
import { ExchangeChip } from '#fish/View/Game/Tips/ExchangeChip';
import { ExitMsgDlg } from '#fish/View/Hall/ExitMsgDlg';
import { AccountModel } from '#main/Models/AccountModel';
import type { Sample, Samples } from '../main.ts';

/**
 * `name` is a function key such as 'daily_task_multiple'. The function table is initialised first,
 * before updateView gets the key.
 */
const unlocked =
  (name: string): Sample =>
  node => {
    GameConfig.initFuncOpenInfo();
    node.get(FishFuncUnlock)!.updateView(name);
  };
/**
 * Only the chip change differs between the samples: 49,999,750 for a win and -1500 for a loss. The
 * result is written into the existing gameEndInfo object before the dialog refreshes.
 */
const left =
  (chipInc: number): Sample =>
  node => {
    Object.assign(GameModel.gameEndInfo, { chipInc, conchInc: 12, scoreInc: 0, excardInc: 3 });
    node.get(ExitInfoDialog)!.refreshView();
  };
/**
 * `as const` keeps the event name as a literal type; without it the property would widen to
 * string.
 */
const reminder = (icon: string) => ({ icon: `hall/hallVORN/${icon}`, event: 'NTF_QUIT_GAME' as const, userData: null });

export default {
  'prefab/hall/prefab_exit_msg_dlg': node =>
    node
      .get(ExitMsgDlg)!
      .updateInfo([reminder('fish_hall_active_icon_vorn'), reminder('fish_hall_find_money_icon_vorn')], () => {}),
  'game/prefabVORN/prefab_Unlock_start': {
    forge: unlocked('build_battery_multiple'),
    tasks: unlocked('daily_task_multiple'),
  },
  'game/prefabVORN/prefab_game_exit_dialog': { won: left(49_999_750), lost: left(-1500) },
  'game/prefabVORN/prefab_result_prop_info': node => {
    node.setPosition(0, 0);
    GameConfig.init(() => node.get(ExitTip)!.init('o', { x: 640, y: 240 }));
  },
  'game/prefabVORN/prefab_levelup': node =>
    GameConfig.init(() => node.get(LeaveUpAward)!.refreshView({ level: 12, awardInc: { b: 20_000, ac: 3, o: 5 } })),
  'game/prefabVORN/prefab_change_chip'(node) {
    HallModel.roomList = [Object.assign(new KKROOMINFO(), { room_id: 1100, max_bring: 100_000 })];
    // The id must match the room put into HallModel.roomList, or a lookup of the current room by
    // id would find nothing. The player's 250,000 beans exceed the room's max_bring of 100,000.
    GameModel.startGameInfo.room_id = 1100;
    AccountModel.myUserInfo.bean = 250_000;
    node.get(ExchangeChip)!.updateView(true);
  },
} satisfies Samples;
