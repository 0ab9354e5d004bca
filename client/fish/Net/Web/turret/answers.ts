import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import {
  type ENUM_GMAE_EXCHANGE_TURRET_FLAG,
  ENUM_NEW_PLAYER_GUIDE_ID,
  KKCHANGETURRETINFO,
  ROOM_NAME,
} from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../../Models/NewPlayerGuideModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import type { Answers } from '../answers.ts';
import { isFailed, isRefused } from '../failures.ts';
import type { PropUsed, Wardrobe, WardrobeEntry } from '../pack/types.ts';

const { vilUseBatSpeed, seaUseBatSpeed } = ENUM_NEW_PLAYER_GUIDE_ID;
/** Guides about the speed skill by the name of the room. They are shown after the player has changed the turret. */
const SPEED_GUIDES = new Map<string | undefined, [ENUM_NEW_PLAYER_GUIDE_ID, 'needVilSpeedGuide' | 'needSeaSpeedGuide']>([
  [ROOM_NAME.harbour, [vilUseBatSpeed, 'needVilSpeedGuide']],
  [ROOM_NAME.pier, [seaUseBatSpeed, 'needSeaSpeedGuide']],
]);

function queueSpeedGuide(): void {
  const [guide, flag] = SPEED_GUIDES.get(HallModel.myRoomInfo?.room_name) ?? [];
  if (!guide || !flag || !NewPlayerGuideModel.getGuideById(guide)) return;
  FishStorageModel[flag] = true;
  NewPlayerGuideModel.addNeedUnForceGuide(guide);
}

function turretOf({ type, remain, tag, status, attr, packs, prop }: WardrobeEntry): KKCHANGETURRETINFO {
  const turret = Object.assign(new KKCHANGETURRETINFO(), { type, remain, tag, status, attr: attr ?? [], packs: packs ?? [] });
  Object.assign(turret.prop, prop);
  return turret;
}

/** Handles responses about turret skins and used props. */
export const ParseWebMsgTurret = {
  onUseProp(answer: Heard<PropUsed>) {
    const { message, pack_type = -1, pack_final = 0 } = answer;
    if (isRefused(answer, message || '道具使用失败,请稍后重试')) return;
    const left = { type: pack_type, amount: pack_final };
    HallModel.updatePackInfosByPropInfo(left);
    dispatchEvent(AppEvent.USE_PROP_SUCCEED, left);
    // not all props are turrets: a ranking's double card can also be used in a room
    const isTurret = GameConfig.getPropInfoByType(pack_type)?.propType === 'battery';
    if (!isIn('game') || !isTurret) return prompt(message || '道具使用成功');
    dispatchEvent(AppEvent.VIEW_CLOSE_TURRET_SKIN_LAYER);
    dispatchEvent(AppEvent.VIEW_CLOSE_TASK_BAT_TIP);
    prompt('装备成功!');
    queueSpeedGuide();
  },
  getTurretList(answer: Heard<Wardrobe>, tab?: ENUM_GMAE_EXCHANGE_TURRET_FLAG) {
    if (isFailed('ParseWebMsgTurret', answer)) return;
    HallModel.turretList = (answer.batterys ?? []).map(turretOf);
    if (tab) dispatchEvent(AppEvent.VIEW_OPEN_TURRET_SKIN_LAYER, tab);
  },
  useTurret({ code }: Heard) {
    if (code !== 0) return;
    prompt('装备成功!');
    dispatchEvent(AppEvent.VIEW_CLOSE_TURRET_SKIN_LAYER);
  },
} satisfies Answers;
