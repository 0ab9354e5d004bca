import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { isValid, keys, scene, touch } from '#engine';
import { advance, find, key, tap, texts } from '#engine/testing';
import { FishCommonGetWayDlg } from '#fish/Common/FishCommonGetWayDlg';
import { FishFuncOpen } from '#fish/Common/FishFuncOpen';
import { FishFuncUnlock } from '#fish/Common/FishFuncUnlock';
import { GameConfig } from '#fish/Config/GameConfig';
import { ENUM_SHOP_TYPE, KKLOCATIONINFO, KKROOMINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { session } from '#fish/Net/Socket/Session';
import { ExitInfoDialog } from '#fish/View/Game/Exit/ExitInfoDialog';
import { ExitTip } from '#fish/View/Game/Exit/ExitTip';
import { LeaveUpAward } from '#fish/View/Game/LeaveUp/LeaveUpAward';
import { ExchangeChip } from '#fish/View/Game/Tips/ExchangeChip';
import { GuideSecondLayer } from '#fish/View/Game/Tips/GuideSecondLayer';
import { ENUM_LOGIN_TYPE, ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { bootMain, hear } from '#main/testing';
import { holdPictures } from '../support/latePictures.ts';
import { loadPrefabs, openPrefab } from '../support/prefabs.ts';

/** Tests the small dialogs of the hall and the room. */

const MINE =
  /prefab_(location_resum|login_tip|common_get_way|game_exit|result_prop|levelup|level_up|change_chip|Unlock_start|game_second_guide)/;
let online: boolean;

beforeAll(() => loadPrefabs(MINE));
beforeEach(() => {
  bootMain();
  DialogManager.reset();
  keys.on(DialogManager.popDialog, DialogManager);
  for (const model of [HallModel, GameModel]) model.reset();
  online = true;
  vi.spyOn(session, 'getConnected').mockImplementation(() => online);
});

// ---- resume

test.each([
  [1, 'REQ_QUICK_SIGN_UP', 1101],
  [2, 'REQ_TEAM_ROOM_LIST', 2],
])('the player returns to a seat in a room of type %d with %s, once', async (room_type, event, data) => {
  HallModel.locationInfo = Object.assign(new KKLOCATIONINFO(), { room_id: 1101, room_type });
  const heard = hear('REQ_QUICK_SIGN_UP', 'REQ_TEAM_ROOM_LIST', 'VIEW_CLOSE_TRY_RESUME_LAYER');
  await openPrefab('prefab/hall/prefab_location_resum_Layer');
  advance(9500);
  expect(heard).toEqual([[event, data]]);
  advance(1000);
  expect(heard[1]).toEqual(['VIEW_CLOSE_TRY_RESUME_LAYER', null]);
});

test('without a connection, the player is not led back to a seat', async () => {
  await openPrefab('prefab/hall/prefab_location_resum_Layer');
  const heard = hear('VIEW_CLOSE_TRY_RESUME_LAYER');
  advance(2000);
  expect(heard).toEqual([]);
  online = false;
  advance(1000);
  expect(heard).toHaveLength(1);
});

// ---- login tip

const inside = { x: 640, y: 380 };
const outside = { x: 100, y: 100 };
test.each([
  [inside, outside, 0],
  [outside, inside, 0],
  [outside, outside, 1],
])('a touch that begins at %j and ends at %j closes the login tip %d times', async (from, to, times) => {
  const heard = hear('VIEW_CLOSE_LOGIN_TIP');
  await openPrefab('start/prefabVORN/prefab_login_tip_dlg');
  touch.start(0, from);
  touch.end(0, to);
  expect(heard).toHaveLength(times);
});

test.each([
  [ENUM_LOGIN_TYPE.kCustomizedLogin, 'NTF_THIRD_LOGIN'],
  [ENUM_LOGIN_TYPE.kGuestLogin, 'EVT_AUTO_LOGIN'],
])('after a login of type %d, the login tip logs in with %s', async (type, event) => {
  BaseModel.loginType = type;
  const heard = hear('NTF_THIRD_LOGIN', 'EVT_AUTO_LOGIN');
  await openPrefab('start/prefabVORN/prefab_login_tip_dlg');
  tap(find('login')!);
  expect(heard).toEqual([[event, null]]);
});

test('a missing prop leads to its page in the shop', async () => {
  const heard = hear('WEB_GET_HALL_SHOP_INFO', 'VIEW_CLOSE_GET_WAY_DLG');
  const dialog = await openPrefab('prefab/common/prefab_common_get_way_dlg');
  dialog.get(FishCommonGetWayDlg)!.refreshData(ENUM_SHOP_TYPE.prop);
  dialog.get(FishCommonGetWayDlg)!.onClickGoShop();
  expect(HallModel.shopContentType).toBe(ENUM_SHOP_TYPE.prop);
  expect(heard.map(([name]) => name)).toEqual(['WEB_GET_HALL_SHOP_INFO', 'VIEW_CLOSE_GET_WAY_DLG']);
});

test('after confirming an unlocked feature, the next one is shown', async () => {
  HallModel.saveHallSwitch({ funs: { daily_task_multiple: 100, build_battery_power: 100 } });
  BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
  const heard = hear('VIEW_OPEN_FUNC_UNLOCK', 'CLOSE_DIALOG');
  FishFuncOpen.setCurFuncOpen(100);
  FishFuncOpen.checkFuncOpen();
  const popUp = await openPrefab('game/prefabVORN/prefab_Unlock_start');
  popUp.get(FishFuncUnlock)!.updateView(heard[0][1]);
  key('back');
  tap(outside);
  expect(heard).toHaveLength(1);
  tap(find('close', popUp)!);
  expect(heard.slice(1)).toEqual([
    ['VIEW_OPEN_FUNC_UNLOCK', 'daily_task_multiple'],
    ['CLOSE_DIALOG', popUp],
  ]);
});

// ---- leaving the room

test.each([
  [158_000, '+158000', '恭喜您，本次捕鱼大丰收!'],
  [0, '+0', '放松心情，改日再战！'],
  [-1500, '-1500', '再玩一会也许就抓到大鱼啦！'],
])('a result of %d chips is shown as %s', async (chipInc, amount, verdict) => {
  Object.assign(GameModel.gameEndInfo, { chipInc, conchInc: 7 });
  const dialog = await openPrefab('game/prefabVORN/prefab_game_exit_dialog');
  dialog.get(ExitInfoDialog)!.refreshView();
  advance(300);
  expect(texts(dialog)).toEqual(expect.arrayContaining([amount, '+7', verdict]));
});

test('tapping an item explains it in a bubble, and the bubbles close one by one', async () => {
  const heard = hear('NIF_VIEW_CLOSE_EXIT_DIALOG');
  const dialog = await openPrefab('game/prefabVORN/prefab_game_exit_dialog');
  advance(300);
  tap(find('conch_item', dialog)!);
  const bubble = scene.root.children.at(-1)!;
  expect(texts(bubble)).toContain('贝壳');
  key('back');
  expect([isValid(bubble), heard.length]).toEqual([false, 0]);
  key('back');
  expect(heard).toHaveLength(1);
  const other = await openPrefab('game/prefabVORN/prefab_result_prop_info');
  other.get(ExitTip)!.init('nobody knows it', inside);
  expect(texts(other)).toEqual(['神秘礼包', '神秘礼包']);
});

test('the back key closes the description of a room and does not leave the game', async () => {
  const guide = await openPrefab('game/prefabVORN/guide/prefab_game_second_guide_layer');
  guide.get(GuideSecondLayer)!.refreshView(true);
  const heard = hear('VIEW_CLOSE_GAME_SECOND_GUIDE_LAYER', 'EVT_PHYSICAL_BACK');
  key('back');
  key('back');
  advance(600);
  expect(heard.map(([name]) => name)).toEqual(['VIEW_CLOSE_GAME_SECOND_GUIDE_LAYER']);
});

// ---- level and chips

test('the dialog for a new level shows a row for each award after their pictures have loaded', async () => {
  const battery = GameConfig.getPropInfoByType(
    GameConfig.propInfo.find(prop => prop.propType === 'battery' && prop.day === 7)!.product_type!,
  )!;
  const dialog = await openPrefab('game/prefabVORN/prefab_levelup');
  const arrive = holdPictures();
  dialog.get(LeaveUpAward)!.refreshView({ level: 12, awardInc: { ac: 1, c: 0, o: 20_000, [battery.key]: 1, unheard: 2 } });
  advance(100);
  const lines = find('awardLayout', dialog)!.children.flatMap(line => texts(line).map(text => text.replace(/<.+?>/g, '')));
  expect(lines).toEqual(['瞄准卡x1', '贝壳x2万', `${battery.name}(7天)x1`, '神秘礼物x2']);
  expect(dialog.active).toBe(false);
  arrive();
  expect(dialog.active).toBe(true);
});

test.each([
  [250_000, 100_000, 0.5, '10万', 50_000],
  [250_000, 1000, 0.3333, '1000', 334],
  [500, 1000, 1, '500', 500],
  [250_000, 0, 1, '0', 0],
])(
  'with %d beans and a limit of %d, the slider at %d selects the right amount',
  async (bean, max_bring, progress, first, asked) => {
    HallModel.roomList = [Object.assign(new KKROOMINFO(), { room_id: 1100, max_bring })];
    GameModel.startGameInfo.room_id = 1100;
    Object.assign(AccountModel.myUserInfo, { bean });
    const heard = hear('REQ_EXCHANGE_CHIP', 'VIEW_CLOSE_FISH_CHANGE_CHIP');
    const dialog = await openPrefab('game/prefabVORN/prefab_change_chip');
    const exchange = dialog.get(ExchangeChip)!;
    exchange.updateView(null);
    expect(exchange.exChip.text).toBe(first);
    exchange.exSlider.progress = progress;
    exchange.sliderEvent(exchange.exSlider);
    dispatchEvent('NTF_UPDATE_USER_COIN', AccountModel.myId);
    tap(find('btn_start_game', dialog)!);
    tap(find('btn_start_game', dialog)!);
    dispatchEvent('NTF_UPDATE_USER_COIN', AccountModel.myId);
    expect(heard).toEqual([
      ['REQ_EXCHANGE_CHIP', asked],
      ['VIEW_CLOSE_FISH_CHANGE_CHIP', null],
    ]);
  },
);
