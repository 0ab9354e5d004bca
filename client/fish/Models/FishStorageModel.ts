import { AccountModel } from '#main/Models/AccountModel';
import { Model } from '#main/Models/Model';
import { parseJson, store, toJson } from '#platform';
import type { PropInfo } from '../Config/rows.ts';
import {
  ENUM_PRIZE_POOL_TYPE,
  ENUM_ROOM_TOP_FUNC_TYPE,
  type KKAWARDPROPINFO,
  type KKEXCHANGETELINFO,
  type KKRANKADVICE,
  SKILL_ID,
} from '../Core/AppDef.ts';

interface Row<T> {
  key: string;
  /** Default value, until something is stored. */
  value: T;
  /** Text that is stored in the first run. It is read from the second run on. */
  first: string;
  /** Changes are not stored. */
  passing?: boolean;
}

const row = <T>(key: string, value: T, first = toJson(value)): Row<T> => ({ key, value, first });
/** The last time the player chose "don't ask again today", in ms. 0 means never. */
const dismissed = (key: string) => row(key, 0);
const flag = (key: string, value = false) => row(key, value);

/** Values that are shared by all players on the device. */
const rows = {
  telePhoneNumTab: row('TELE_PHONE_NUM', [] as KKEXCHANGETELINFO[], ''),
  warheadExchgTime: dismissed('WARHEAD_EXCHANGE_TIME'),
  prizePoolType: row('PRIZE_POOL_TYPE', ENUM_PRIZE_POOL_TYPE.poolDes, toJson(ENUM_PRIZE_POOL_TYPE.winnerList)),
  goGameShowNoviceGiftTime: dismissed('GO_GAME_SHOW_NOVICE_GIFT_TIME'),
  newYearActiveTime: dismissed('NEW_YEAR_ACTIVE_TIME'),
  noviceGiftByCatchFishTime: dismissed('CATCH_FISH_NOVICE_GIFT_TIME'),
  fistGetLuckCard: flag('FIST_GET_LUCK_CARD', true),
  skillCostConchTime: dismissed('SKILL_COST_CONCH_TIME'),
  _guestEnabled: row('GUEST_ENABLED', true, 'false'),
  powUseSkillTipTime: dismissed('POW_USE_SKILL_TIP_TIME'),
  aliAccount: row('KEY_ALI_ACCOUNT', ''),
  aliName: row('KEY_ALI_NAME', ''),
  bGetAwardRedPacket: { ...flag('GET_AWARD_REDPACKET'), passing: true },
  luckDrawCoinTime: dismissed('LUCK_DRAW_EXCHANGE'),
  pointLotteryTipTime: dismissed('POINT_LOTTEY_TIME'),
  _redPacketTipTimes: row('RED_PACKET_TIP_TIMES', 0),

  // guides that haven't been shown yet
  needWarheadGuide: flag('NEED_WAR_HEAD_GUIDE'),
  needWarheadSynGuide: flag('NEED_WAR_HEAD_SYN_GUIDE'),
  needVilSpeedGuide: flag('VIL_SPEED_SKILL_GUIDE'),
  needSeaSpeedGuide: flag('SEA_SPEED_SKILL_GUIDE'),

  vilShowBatTip: flag('VIL_SHOW_BAT_TIP'),
  seaShowBatTip: flag('SEA_SHOW_BAT_TIP'),
  /** Whether the tip about the speed skill has been shown, by turret skin. */
  _speedTips: row('BATTERY_SPEED_TIP', [] as (boolean | null)[]),
  lastPlayRoomIndex: row('LAST_PLAY_ROOM_Index', 0),
  showReSeekDlg: flag('SHOW_RE_SEEK_TREASURE_DLG', true),
  roomTopLastShowType: row('ROOM_TOP_LAST_SHOW_TYPE', ENUM_ROOM_TOP_FUNC_TYPE.task as ENUM_ROOM_TOP_FUNC_TYPE),
  tempPropListVersion: row('PROP_LIST_VERSION', '20200330'),
  tempPropList: row('PROP_LIST_TEMP', [] as PropInfo[]),
  needChangeShipGuide: flag('NEED_CHANGE_SHIP_GUIDE'),
  /** The skill whose guide hasn't been shown yet. */
  needLongPressSkillGuide: row('NEED_LONG_PRESS_SKILL_GUIDE', SKILL_ID.unknown as SKILL_ID),
  redPacketTime: row('RED_PACKET_TIME', -1),
  _rankAdvice: row('RANK_ADVICE_MAP', [] as KKRANKADVICE[]),
  personalizeRecommend: flag('PERSONALIZE_RECOMMEND', true),
};

/** Values of a single player. The user id is appended to the key. */
const playerRows = {
  goToGameTime: { key: 'goGameTime', otherwise: () => null as number | null },
  /** Seconds left today. −1 means unlimited. */
  autoFireLeftTime: { key: 'autoFireTime', otherwise: () => null as number | null },
  /** Pieces of the treasure map that are already lit. */
  lightTreaMapIndex: { key: 'LIGHT_TREASURE_MAP_INDEX', otherwise: () => [] as number[] },
  treasureAwardList: { key: 'TREASURE_AWARD_LIST', otherwise: () => [] as (KKAWARDPROPINFO | null)[] },
};

type Values = { [K in keyof typeof rows]: (typeof rows)[K] extends Row<infer T> ? T : never } & {
  [K in keyof typeof playerRows]: ReturnType<(typeof playerRows)[K]['otherwise']>;
};

/** Reads a stored value. Returns undefined if it doesn't exist or is damaged. */
function read(key: string): unknown {
  const text = store.get(key);
  if (!text) return undefined;
  try {
    return parseJson(text);
  } catch {
    return undefined;
  }
}
const write = (key: string, value: unknown): void => store.set(key, toJson(value));

/** Values of the fish package that are stored on the device. Shared values are only read at the start. */
class Storage extends (Model as new () => Model & Values) {
  constructor() {
    super();
    this.init();
  }

  override init(): void {
    for (const [name, { key, value, first, passing }] of Object.entries<Row<unknown>>(rows)) {
      const stored = read(key);
      if (stored === undefined) store.set(key, first);
      let held = stored ?? value;
      Object.defineProperty(this, name, {
        configurable: true,
        get: () => held,
        set: next => {
          held = next;
          if (!passing) write(key, next);
        },
      });
    }
    for (const [name, { key, otherwise }] of Object.entries(playerRows))
      Object.defineProperty(this, name, {
        configurable: true,
        get: () => read(key + AccountModel.myId) ?? otherwise(),
        set: next => write(key + AccountModel.myId, next),
      });
  }

  keyValid = (key: string): boolean => !!store.get(key);

  /** @unused */
  isGuestEnabled = (): boolean => this._guestEnabled;
  /** @unused */
  setGuestEnabled(enabled: boolean): void {
    this._guestEnabled = enabled;
  }

  get redPacketTipTimes(): number {
    return this._redPacketTipTimes;
  }
  /** @unused */
  addRPTipTimes(): void {
    this._redPacketTipTimes++;
  }

  getBattertSpeedTipSelect = (skin: number): boolean | null | undefined => this._speedTips[skin];
  setBattertSpeedTipSelect(skin: number, chosen: boolean): void {
    const tips = [...this._speedTips];
    tips[skin] = chosen;
    this._speedTips = tips;
  }

  /** Whether the player has joined this class of a rank activity. */
  getHaveRankActiveAdvice(activeId: number, index: number): boolean {
    return this._rankAdvice.some(advice => advice.activeId === activeId && advice.indexList?.includes(index));
  }
  setHaveRankActiveAdvice(activeId: number, index: number): void {
    const advice = this._rankAdvice.find(other => other.activeId === activeId);
    if (advice) advice.indexList.push(index);
    this._rankAdvice = advice ? this._rankAdvice : [...this._rankAdvice, { activeId, indexList: [index] }];
  }
}

export const FishStorageModel = new Storage();
