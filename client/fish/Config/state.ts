import type { Point } from '#engine';
import type { KKSHOPITEMINFO } from '#main/Core/BaseDef';
import { BaseStorageModel } from '#main/Models/BaseStorageModel';
import type {
  ENUM_FISH_KIND,
  GAMEBUBBLECFG,
  KKGIFTPACKRESINFO,
  KKPLAYEREICFG,
  KKPROPKEYTOID,
  KKSKILLCFG,
  KKSTAIRCHARGE,
  KKUNFORCEGUIDEINFO,
  KKUNLOCKLOCKFUNCITON,
  KKWARHEADCONFIG,
} from '../Core/AppDef.ts';
import type { RoomFeature } from './builtIn.ts';
import type { FishRow, FishTypeRow, HelpSection, PropInfo, Region, RobotPlan, TurretAttribute, TurretSkin } from './rows.ts';

let version = '2.12.2';

/** Settings and tables. Tables are filled by `init` and only read afterwards, those with an underscore through the lookups. */
export const config = {
  /** Scripts version; the developer panel can override it. */
  get gameVersion(): string {
    return BaseStorageModel.developChange ? BaseStorageModel.developInfo.scripts_version : version;
  },
  set gameVersion(value: string) {
    version = value;
  },

  /** ms that the server's clock may jump between two boards before the room reconnects. */
  disTime: 1200,
  /** Seconds for one path point at speed 100. */
  moveTime: 0.085,
  /** Above this many bullets on the field those of other players are not drawn. */
  sceneBNum: 40,
  /** Most own bullets in flight. */
  playerBNum: 20,
  /** px/s */
  bulletSpeed: 0,
  /** Seconds between two shots. */
  bulletDelTime: 0,
  /** ms without an own shot before the room asks the player to leave. */
  offTime: 570000,
  /** Seconds of free auto fire a day. */
  autoFireFreetime: 600,
  /** ms */
  warheadCoolTime: 5000,
  /** ms in the background after which the client reconnects. */
  forGroundTime: 60000,
  /** Multiples below which the tip button shows and the right-hand menu opens by itself. */
  guideTipMul: 100,
  gameMenuItemAutoShowMul: 30,

  fishConfig: {} as Record<string, FishRow>,
  fishTypeConfig: {} as Record<string, FishTypeRow>,
  turretSkinInfo: [] as TurretSkin[],
  turretSkillInfo: [] as TurretAttribute[],
  propInfo: [] as PropInfo[],
  feedBackInfo: [] as HelpSection[],
  _cityAddr: [] as Region[],

  skillCfg: [] as KKSKILLCFG[],
  _playerEiCfg: [] as KKPLAYEREICFG[],
  warheadConfig: [] as KKWARHEADCONFIG[],
  robotConfig: [] as RobotPlan[],
  _fishKind: {} as Record<number, ENUM_FISH_KIND>,
  _taskIcon: { fish: {} as Record<string, string> },
  _levelExp: [] as number[],
  _funcOpenInfo: [] as KKUNLOCKLOCKFUNCITON[],
  _unForceGuideInfo: [] as KKUNFORCEGUIDEINFO[],
  _giftPackRes: [] as KKGIFTPACKRESINFO[],
  _gameBubbleCfg: [] as GAMEBUBBLECFG[],
  roomFeaturesDes: [] as RoomFeature[][],
  activityTurret: {} as Record<number, [title: string, way: string]>,
  _beanDoubleList: [] as string[],
  _stairCharge: [] as KKSTAIRCHARGE[],
  _propKeyToId: [] as KKPROPKEYTOID[],
  /** Types of gift packs that the room does not show. */
  _gameBanGiftPack: [] as number[],
  payInfo: [] as KKSHOPITEMINFO[],
  coinPayInfo: [] as KKSHOPITEMINFO[],

  /** Turrets by view seat, and the slots of the world boss's stones, in screen coordinates. */
  posTurrets: [] as Point[],
  posStone: [] as Point[],
};
