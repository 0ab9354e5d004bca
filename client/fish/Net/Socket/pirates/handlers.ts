import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import type { Reply } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import { ENUM_PIRTRE_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isMe, setChips, write } from '../writing.ts';
import { type ShipNews, type ShipReply, ShipStep, type TreasureReply, TreasureStep, type TreasureTaken } from './types.ts';

function chooseShip(id: number | undefined): void {
  prompt('切换成功');
  for (const ship of GameModel.pirateCfg.piraList) {
    ship.checked = ship.id === id;
    if (ship.checked) write(GameModel.curSelPirateInfo, { id, rudder: ship.rudder });
  }
  dispatchEvent(AppEvent.NTF_UPATE_PIRATE_SELECT);
}

export function onAckPirateShip({ result_id, message, a, s = 0, b = [], final, id }: Reply<ShipReply>): void {
  if (result_id) {
    if (message) prompt(message);
  } else if (a === ShipStep.list) {
    GameModel.pirateCfg = { score: s, piraList: b.map(ship => ({ ...ship, checked: !!ship.checked })) };
    dispatchEvent(AppEvent.VIEW_OPEN_PIRATE_TREASURE_DLG, ENUM_PIRTRE_TYPE.call);
  } else if (a === ShipStep.call) HallModel.setPlayerProp(AccountModel.myId, 'sr', final);
  else if (a === ShipStep.choose) chooseShip(id);
}

export function onNtfPirateShip(news: ShipNews): void {
  if (news.a === ShipStep.call) dispatchEvent(AppEvent.NTF_START_SAIL, news);
  else if (news.a === ShipStep.over) {
    dispatchEvent(AppEvent.NTF_SHIP_OVER, news);
    setChips(news.u, news.f);
    dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, news.u);
  }
}

function forgetTreasure(): void {
  GameModel.treasureInfo.award = {};
  FishStorageModel.treasureAwardList = [];
}

export function onAckTreasureMap({ result_id, a, s, w, t, cbp }: Reply<TreasureReply>): void {
  if (result_id || a === TreasureStep.claim) return;
  const info = GameModel.treasureInfo;
  if (w) info.award = w;
  else forgetTreasure();
  write(info, a === TreasureStep.open ? { score: s, times: t || undefined } : { times: t });
  HallModel.setPlayerProp(AccountModel.myId, 'cbp', cbp);
  if (a === TreasureStep.open) dispatchEvent(AppEvent.VIEW_OPEN_PIRATE_TREASURE_DLG, ENUM_PIRTRE_TYPE.seek);
  else dispatchEvent(AppEvent.NTF_START_SEEK_TREASURE);
}

export function onNtfTreasureMap({ a, u, w, f = {} }: TreasureTaken): void {
  if (a !== TreasureStep.claim) return;
  HallModel.setPlayerProp(u, f);
  const owned = (key: string) => f[key] || undefined;
  const totals = { chip: owned('c'), conch: owned('o'), exp: owned('e'), bean: owned('b'), coin: owned('d') };
  write(GameModel.userList.get(u)?.userInfo, { ...totals, score: owned('s'), gold: owned('g') });
  if (isMe(u)) write(AccountModel.myUserInfo, totals);
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, u);
  if (!isMe(u)) return;
  GameModel.awardTaskInfo = w;
  forgetTreasure();
  dispatchEvent(AppEvent.NTF_OPEN_AWARD_TASK);
  dispatchEvent(AppEvent.REQ_TREASURE_MAP, { a: TreasureStep.open });
}
