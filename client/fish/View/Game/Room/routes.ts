import type { EventName, Events } from '#main/Event/EventTable';
import { ENUM_AUTO_FIRE_ACTION, FISH } from '../../../Core/AppDef.ts';
import type { MainLayer } from '../../../MainLayer.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { fishOf, getFishPos } from '../Fish/finding.ts';
import { atSeatOf as at } from './table.ts';

type Route<K extends EventName> = (room: MainLayer, data: Events[K]) => void;
type Routes = { [K in EventName]?: Route<K> };

const boardAt = (userId: number, act: (seat: number, board: (typeof GameModel)['myBoardInfo']) => void): void =>
  at(userId, seat => {
    const board = GameModel.getPlayerBoardInfoById(userId);
    if (board.player_id !== -1) act(seat, board);
  });

/** Events that concern the whole room: players, maps and tasks. */
const shared: Routes = {
  NTF_GOTO_GAME: room => room.onGoGame(),
  NTF_CLEAR_GAME_LAYER: room => room.onClear(),
  NTF_UPDATE_PALYER_BOARD_INFO: (room, user) => room.updatePlayerBoardInfo(user),
  NTF_TABLE_EVENT: (room, event) => room.onTableEvent(event),
  NTF_UPDATE_USER_COIN: (room, user) => room.onUpdateChip(user),
  NTF_CREATE_SCENE: ({ field, seats }) => {
    field.onCreateScene(GameModel.mapInfo.id);
    seats.hideWorldBossPanel();
  },
  NTF_SWITCH_SCENE: ({ field, seats }) => {
    field.onSwitchScene(GameModel.mapInfo.id);
    seats.hideWorldBossPanel();
  },
  NTF_AUTO_FIRE: ({ field, seats }) => {
    field.handleAutoFire();
    seats.handleAutoFire();
  },
  NTF_PAUSE_ACTION: ({ field, seats }, seat) => {
    field.setPaseAction(seat);
    if (seat === GameModel.myRealSeat) seats.stopAutoFireLeftTime();
  },
  NTF_UNLOCK_MUL_SUCCESS: room => room.onCheckAddMultiple(),
  NTF_REMOVE_NAVIGATE_ITEM: ({ menu }, name) => menu.removeNavigateItem(name),
  NTF_SHOW_TEAM_ID: ({ team }) => team.showTeamNumber(),

  NTF_SHOW_TL_TASK_AWARD: (room, data) => room.onShowLimitTimeTaskAward(data),
  NTF_SHOW_TL_TASK_VIEW: ({ field, seats }) => {
    seats.showLimitTimeTask();
    field.showTaskFish();
  },
  NTF_CLOSE_TL_TASK_VIEW: ({ field, seats, effects }, done) => {
    if (done) effects.showLimitTimeOver();
    else effects.showLimitTimeFail();
    seats.closeLimitTimeTask();
    field.hideTaskFish();
  },

  NTF_SHOW_GAME_FIRE_GUIDE: room => {
    room.fireGuideLayer.active = true;
    room.guide.refreshView();
  },
  NTF_HIDE_GAME_FIRE_GUIDE: room => {
    room.fireGuideLayer.active = false;
  },
};

const ofField: Routes = {
  NTF_HIT_SPECIAL_FISH: ({ field }, { fishId, updateTime, userId }) => field.hitSpeFish(fishId, updateTime, userId),
  NTF_PLAYER_CATCH_FISH: ({ field }, caught) => field.onPlayerCatchFish(caught),
  NTF_HIT_FISH_DROP_PROP_WITHOUT_DIE: ({ field }, { userId, fishId, award }) =>
    field.onHitFishDropPropWithoutDie(userId, fishId, award),
  NTF_REFRESH_FISH_TIDE: ({ field }, { detailInfo, fish_id_list }) => field.createFishArray(detailInfo, fish_id_list),
  NTF_SHIP_HIT: ({ field }, station) => field.shipHitFish(station),
  REMOVE_WORLD_BOSS: ({ field }, id) => field.removeFishById(id),

  NTF_PLAYER_SHOT_BULLET: ({ field }, shot) => field.onPlayerShot(shot),
  NTF_AUTO_FIRE_STOP: ({ field }) => field.setAutoFire(ENUM_AUTO_FIRE_ACTION.kAutoFireStop),
  NFT_STOP_INITIATIVE_FIRE: ({ field }) => field.onInitiativeStopFire(),
  NTF_WAR_HEAD_BOOM: ({ field }, blast) => field.onWarheadBoom(blast),
  NTF_ROBOT_WAR_HEAD_BOOM: ({ field }, blast) => field.onWarheadBoom(blast),
  NTF_SHOW_AMSL_OR_PAY: ({ field }, bankrupt) => field.showAmslOrPlay(bankrupt),

  NTF_LOCK_SKILL: ({ field }, { player, time, total, remain, userId }) => field.lockSkill(player, time, total, remain, userId),
  NTF_SPEED_SKILL: ({ field }, skill) => field.speedSkill(skill),
  NTF_FROZEN_SKILL: ({ field }, { player, t, a, r }) => field.frozenSkill(player, t, a, r),
  NTF_SUMMON_SKILL: ({ field }, call) => field.summonSkill(call),
  NFT_WORLD_BOSS_CALL_FISHS: ({ field }, { fishId, fishData }) => field.bossSummonSkill(fishId, fishData),
  NTF_LOCK_FISH: ({ field }, { player, fishIds, time, locktype, userId }) =>
    field.lockFish(player, fishIds, time, locktype, userId),
  VIEW_SHOW_ALLSCENE_FROZEN: ({ field }) => field.allScreenFrozen(),
  SKILL_SYSTEM_SCHEDLE_FINISH: ({ field }, skill) => field.skillSystemScheduleEnd(skill),
};

const ofSeats: Routes = {
  NTF_UPDATE_PALYER_MUL: ({ seats }, user) => boardAt(user, (seat, board) => seats.onPlayerMultiple(seat, board.canon_mul, true)),
  NTF_UPDATE_PLAYER_POWER: ({ seats }, user) => boardAt(user, (seat, board) => seats.onPlayerPower(seat, board.canon_pow, true)),
  NTF_PLAYER_UNLOCK_MUL: ({ seats }, { u, m }) => at(u, seat => seats.onPlayerUnlockMul(seat, m ?? 1)),
  NTF_CHANGE_ANTI_ADDICT_STATE: ({ seats }, user) =>
    at(user, seat => seats.onPlayerAntiAddict(seat, GameModel.getPlayerBoardInfoById(user))),
  NTF_UPDATA_NOBLE_LEVEL: ({ seats }) => seats.updateNoble(),

  NTF_SHOW_CHANGE_BATTERY_ITEM: ({ seats }) => seats.onShowChangeBatteryItem(),
  NTF_CLOSE_CHANGE_BATTERY_ITEM: ({ seats }) => seats.onCloseChangeBatteryItem(),
  VIEW_CLOSE_CHANGE_TURRET_LAYER: ({ seats }) => seats.onCloseChangeBatteryItem(),

  NTF_SHOW_TOP_TASK: ({ seats }) => seats.showTopTask(),
  NTF_TOP_TASK_SCH_CHAGE: ({ seats }) => seats.topTaskSchChange(),
  NTF_OPEN_BOSS_COME_TIME: ({ seats }) => seats.showBossComeTime(),
  NFT_CLOSE_BOSS_COME_TIME: ({ seats }) => seats.closeBossComeTime(),
  NTF_ONE_DAY_END: ({ seats }) => seats.onOneDayEnd(),
  NTF_MONTH_CARD_TIME_END: ({ seats }) => seats.onMonthCardTimeEnd(),
  NTF_SHOW_ROOM_CUR_SEL_PIRATE: ({ seats }) => seats.onShowRoomCurSelPirate(),
  NTF_SHOW_WORLD_BOSS_PANEL: ({ seats }) => seats.showWorldBossPanel(),
  NTF_HIDE_WORLD_BOSS_PANEL: ({ seats }) => seats.hideWorldBossPanel(),
  NTF_OPEN_WORLD_BOSS_COME_TIME: ({ seats }) => seats.showWorldBossComeTime(),
  NTF_CLOSE_WORLD_BOSS_COME_TIME: ({ seats }) => seats.hideWorldBossComeTime(),
};

const ofEffects: Routes = {
  NTF_BOSS_COMING: ({ effects }, boss) => effects.onBossComing(boss),
  NTF_FISHTIDE_COMING: ({ effects }) => effects.onFishTideComing(),
  NTF_TASK_COMING: ({ effects }) => effects.onLimitTimeTaskComing(),
  NTF_MUTI_FISH_COMING: ({ effects }) => effects.onMutiFishComing(),
  NTF_SHOW_SPE_FISH_COMING: ({ effects }, kind) => effects.onSpFishComing(kind),
  NTF_PRIZE_POOL_AWARD: ({ effects }, award) => effects.fishPrizePoolAward(award),
  NTF_FISH_FATAL_START: ({ effects }, { player, mu, money }) => {
    if (mu > 0) at(player, seat => effects.onFatalStart(seat, money, mu));
  },
  NTF_FISH_FATAL_OVER: (room, { player, money, type }) => {
    if (money > 0) at(player, seat => room.later(0.5, () => room.effects.onFatalOver(seat, money, type)));
  },
  NTF_FISH_SUNDER_ARMOR: ({ effects }, { player, money, fishId }) => {
    if (GameModel.seatOf(player) === null || !(money > 0) || !GameEntityModel.checkFishValid(fishId)) return;
    const isWorldBoss = fishOf(fishId)?.fishData?.res === FISH.SEA_GOD;
    if (isWorldBoss) effects.onWorldBossCrit(getFishPos(fishId), player, money);
    else effects.onSunderArmor(getFishPos(fishId), player, money);
  },
  NTF_USE_EMOJI: ({ effects }, emoji) => effects.shwoEmojiAction(emoji),
  NTF_PLAYER_USE_WARHEAD: ({ effects }, use) => effects.playerUseWarhead(use),
  NTF_REMOVE_ARMS: ({ effects }, { u, m }) => at(u, seat => effects.showHarpoonBingo(seat, m)),
  NTF_WAR_HEAD_BLINK_ACTION: ({ effects }) => effects.showWarheadBlinkAction(),

  NTF_USER_BORKE: ({ effects }, relief) => {
    effects.fishCreateAlmsBtn(relief);
    if ((relief.a ?? 0) > 0) GameModel.isHaveRelief = true;
  },
  NTF_SHOW_BANKRUPT_ICON: ({ effects }, data) => effects.fishPlayBorke(data),
  NTF_DELETE_BROKE_ICON: ({ effects }, data) => effects.deleteBrokeIcon(data),
  NTF_DEL_PLAYER_BROKEN_ICON: ({ effects }, seat) => effects.delPlayerBrokenIcon(seat),
  NTF_SHOW_AMSL_MONEY_COUNT: ({ effects }, { player, moneyCount }) => {
    if (player != null) effects.createMoneyNum(player, moneyCount);
  },
  DELETE_AMLS_PREFAB: ({ effects }) => effects.relief.removeButton(),

  NTF_SHOW_THIEF_ELVES_AWARD: ({ effects }, award) => effects.showThiefElvesAward(award),
  NTF_SHIP_OVER: ({ effects }, { u, c, s }) => at(u, seat => effects.showBingoShip(seat, c, s)),
};

/** The events of the room, and what each of them does. */
export const routes: Routes = { ...shared, ...ofField, ...ofSeats, ...ofEffects };
