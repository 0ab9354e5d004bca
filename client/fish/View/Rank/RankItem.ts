/*
 * Draws one player of a ranking with the change in rank, and requests the player's details on a
 * tap. `updateView` must have stored the user id before the tap.
 */
import { Component, type Label, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { RankRow } from '../../Common/Lists/RankRow.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { RankEntry } from '../../Net/Web/rank/types.ts';

const MOST = 999;

/** A player in a ranking. A tap opens the player's card. */
export class RankItem extends Component {
  line!: RankRow;
  up!: Node;
  down!: Node;
  changeLabel!: Label;
  private userid = 0;

  updateView({ rank, userid, nick, avatarurl, avatar, value, change }: RankEntry): void {
    this.userid = userid;
    // The sign of the value is dropped, so -500 is formatted like 500.
    const texts = [nick, MoneyUtil.getCalculateMoney(Math.abs(value))];
    this.line.show({ place: rank, texts, player: { userid, avatarurl, face: avatar }, own: userid === AccountModel.myId });
    this.up.active = change > 0;
    this.down.active = change < 0;
    this.changeLabel.node.active = !!change;
    // A change of 1200 shows "999+" and -999 shows "999-". Smaller ones have no sign: -12 shows
    // "12", and the arrow gives the direction. For 0 both the arrows and the label are hidden.
    this.changeLabel.text = Math.abs(change) >= MOST ? `${MOST}${change > 0 ? '+' : '-'}` : String(Math.abs(change));
    this.changeLabel.node.color = change > 0 ? 0x00ff06 : 0xff1402;
  }
  onClick(): void {
    dispatchEvent(AppEvent.WEB_GET_OTHER_INFO, this.userid);
  }
}
