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

/**
 * Settings and tables. The tables are filled by `init`, and don't change afterwards. Use functions to read those with an
 * underscore.
 */
export const config = {
  /** Version of the scripts. It can be changed in the developer panel. */
  get gameVersion(): string {
    return BaseStorageModel.developChange ? BaseStorageModel.developInfo.scripts_version : version;
  },
  set gameVersion(value: string) {
    version = value;
  },

  /** If the server's clock differs by more than this many ms between two updates, the room reconnects. */
  disTime: 1200,
  /** Seconds between two path points, for a fish with speed 100. */
  moveTime: 0.085,
  /** With more bullets than this, bullets of other players are not drawn. */
  sceneBNum: 40,
  /** Maximum number of the player's bullets in flight. */
  playerBNum: 20,
  /** px/s */
  bulletSpeed: 0,
  /** Seconds between two shots. */
  bulletDelTime: 0,
  /** ms without a shot after which the player is asked to leave the room. */
  offTime: 570000,
  /** Seconds of free auto fire per day. */
  autoFireFreetime: 600,
  /** ms */
  warheadCoolTime: 5000,
  /** ms in the background after which the client reconnects. */
  forGroundTime: 60000,
  /** Below this multiple, the button for tips is visible, and the menu on the right opens by itself. */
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
  /** Types of gift packs that aren't offered in the room. */
  _gameBanGiftPack: [] as number[],
  payInfo: [] as KKSHOPITEMINFO[],
  coinPayInfo: [] as KKSHOPITEMINFO[],

  /** Positions of the turrets and of the sea god's stones, in screen coordinates. */
  posTurrets: [] as Point[],
  posStone: [] as Point[],
};
