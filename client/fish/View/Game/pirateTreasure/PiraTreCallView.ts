/*
 * Fills ship slots from GameModel.pirateCfg and passes the player's choice on as a request. A tap
 * changes nothing on the screen by itself: the slots are painted again when
 * NTF_UPATE_PIRATE_SELECT arrives. Slots and ships are matched by their index, so both lists must
 * have the same order.
 */
import { Component, type Label, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ShipStep } from '../../../Net/Socket/pirates/types.ts';

export interface ShipSlot {
  name: Label;
  icon: Sprite;
  cost: Label;
  captions: Label[];
  mark: Node;
}

const CHOSEN = 0xfdff5d;

/** Lets the player choose one of two ships. */
export class PiraTreCallView extends Component {
  slots: ShipSlot[] = [];
  score!: Label;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_UPATE_PIRATE_SELECT: () => this.updateView() });
  }
  override start(): void {
    this.updateView();
  }

  updateView(): void {
    const { score, piraList } = GameModel.pirateCfg;
    this.score.text = `当前最高海盗积分:${score}`;
    for (const [i, { name, icon, cost, captions, mark }] of this.slots.entries()) {
      const ship = piraList[i];
      // A slot without a ship keeps what it showed before.
      if (!ship) continue;
      name.text = ship.name;
      cost.text = String(ship.rudder);
      CommonUtil.updateSpriteFrame(icon, `game/pirateTreasure/pirTre_call_icon_${ship.id}_vorn.png`);
      // White is set explicitly, so that a ship that is no longer checked loses the highlight.
      for (const { node } of [cost, ...captions]) node.color = ship.checked ? CHOSEN : 0xffffff;
      mark.active = ship.checked;
    }
  }

  onClickSel(_event: unknown, slot: string): void {
    // The index arrives as text: "1" selects piraList[1]. An index without a ship is ignored, and
    // so is a ship that is already checked.
    const ship = GameModel.pirateCfg.piraList[Number(slot)];
    if (ship && !ship.checked) dispatchEvent(AppEvent.REQ_PIRATE_SHIP, { a: ShipStep.choose, id: ship.id });
  }
  onClickRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_PIRATE_CALL_RULE);
  }
}
