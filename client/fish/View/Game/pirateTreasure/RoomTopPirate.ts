/*
 * Compares the player's props 'sr' and 'cbp' with what a ship and a map need. updateView runs at
 * the start and after each change of the selection or the props, and remembers the counts to
 * notice when one of them becomes sufficient. The buttons only send requests.
 */
import { type Button, Component, type Label, type ProgressBar, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { prompt } from '../../../Common/prompt.ts';
import { SuddenOffer } from '../../../Common/SuddenOffer.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_ROOM_TOP_FUNC_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { ShipStep, TreasureStep } from '../../../Net/Socket/pirates/types.ts';
import { teamWaits } from '../Role/skillRules.ts';
import { PIECES } from './treasureMap.ts';

/**
 * How long onClickCall refuses another call after sending one.
 */
const COOLDOWN = 5;

/** A bar at the top with the progress towards the selected ship, and a button for the treasure map. */
export class RoomTopPirate extends Component {
  curNum!: Label;
  pirIcon!: Sprite;
  callBtn!: Button;
  changeBtn!: Button;
  progress!: ProgressBar;
  treBtn!: Button;
  offer = new SuddenOffer();
  private cooling = false;
  private last = { rudders: 0, pieces: 0 };

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPATE_PIRATE_SELECT: () => this.updateView(), NTF_UPDATE_PROP: () => this.updateView() });
  }
  override start(): void {
    this.updateView();
  }

  updateView(): void {
    const { id, rudder: cost } = GameModel.curSelPirateInfo;
    // An id of -1 means that no ship is selected. The bar and the remembered counts then stay as
    // they are.
    if (id === -1) return;
    const [rudders, pieces] = [HallModel.getMyPropNum('sr'), HallModel.getMyPropNum('cbp')];
    this.curNum.text = `${rudders} / ${cost}`;
    CommonUtil.updateSpriteFrame(this.pirIcon, `game/pirateTreasure/pirTre_call_small_icon_${id}_vorn.png`);
    this.progress.progress = rudders / cost;
    this.treBtn.node.active = pieces >= PIECES;
    const { last } = this;
    // The new counts are stored before the event is sent, so an updateView caused by that event
    // doesn't send it again.
    this.last = { rudders, pieces };
    // Only reaching a threshold counts: going from 8 to 9 pieces sends the event, going from 9 to
    // 10 doesn't. The remembered counts start at 0, so a player who already has enough at the
    // first update also triggers it.
    if ((pieces >= PIECES && last.pieces < PIECES) || (rudders >= cost && last.rudders < cost))
      dispatchEvent(AppEvent.NTF_CHANGE_ROOM_TOP_VIEW, ENUM_ROOM_TOP_FUNC_TYPE.ship);
  }

  onClickCall(): void {
    const { id, rudder } = GameModel.curSelPirateInfo;
    // The first check that fails ends the call. The cooldown starts after all of them, so a
    // refused tap doesn't block the next one.
    if (teamWaits()) return prompt('小队大于两人才可以召唤海盗船');
    if (GameModel.myAntiLimit) return;
    if (this.cooling) return prompt('请勿频繁开船');
    if (HallModel.getMyPropNum('sr') < rudder) return prompt('船舵数量不足');
    this.cooling = true;
    this.scheduleOnce(() => (this.cooling = false), COOLDOWN);
    dispatchEvent(AppEvent.REQ_PIRATE_SHIP, { a: ShipStep.call, id });
  }
  onClickChange(): void {
    CommonUtil.delayBtnClick(this.changeBtn, 0.5);
    dispatchEvent(AppEvent.REQ_PIRATE_SHIP, { a: ShipStep.list });
  }
  onClickTre(): void {
    CommonUtil.delayBtnClick(this.treBtn, 0.5);
    dispatchEvent(AppEvent.REQ_TREASURE_MAP, { a: TreasureStep.open });
  }
}
