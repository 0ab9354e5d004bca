/*
 * Shows one record of the wish pool and lets the player collect a won prize. `updateView` fills
 * both halves of the row and shows the one for the current page. `onClickAward` chooses the way by
 * the kind of goods: props are requested directly, credit opens a form, and the rest asks for the
 * address first. The pending prize is left in `HallModel`, where the later steps find it.
 */
import { type Button, Component, type Label, type Node, type Sprite } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { prompt } from '../../../Common/prompt.ts';
import { showAddress } from '../../../Common/propLooks.ts';
import { ENUM_CHANGE_PAGE, KKEXCCFG } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';
import { Delivery } from '../../../Net/Web/exchange/types.ts';
import { WishOutcome, type WishRecord } from '../../../Net/Web/fortune/types.ts';

/**
 * Indexed by the status of the record; an unknown status falls back to the first text.
 */
const OUTCOMES = ['等待开奖', '错失大奖', '恭喜中奖'];

/** A draw in which the player took part. The left page shows the result, and the right page the button to collect the prize. */
export class FortuneWishRecordItem extends Component {
  gifts!: Sprite;
  propName!: Label;
  wishTimes!: Label;
  code!: Label;
  leftNode!: Node;
  state!: Label;
  awardNode!: Node;
  head!: Avatar;
  nick!: Label;
  rightNode!: Node;
  time!: Label;
  normalBtn!: Button;
  btnDes!: Label;
  private record!: WishRecord;
  private index = 0;

  updateView(record: WishRecord, page: ENUM_CHANGE_PAGE, index: number): void {
    const { goods, issue, status, time } = record;
    // While a draw is waiting, the left page ignores any winner in the record. The code then reads
    // `未开奖`, and the winner's head and name stay hidden.
    const lucky = status === WishOutcome.waiting && page === ENUM_CHANGE_PAGE.left ? undefined : record.lucky;
    this.record = record;
    this.index = index;
    showAddress(this.gifts, goods.icon);
    this.propName.text = goods.name;
    this.wishTimes.text = `【第${issue}期】`;
    this.code.text = `本次中奖码 ${lucky?.code ?? '未开奖'}`;
    this.leftNode.active = page === ENUM_CHANGE_PAGE.left;
    this.rightNode.active = !this.leftNode.active;

    this.state.text = OUTCOMES[status] ?? OUTCOMES[0];
    this.state.fill = status === WishOutcome.won ? 0xe8640a : 0x5b7ba6;
    this.awardNode.active = !!lucky;
    // Without a winner the old head may remain, but its node was hidden just above.
    if (lucky) this.head.refresh(lucky.userid, lucky.avatarurl);
    this.nick.text = lucky?.nick ?? '';

    const claimedText = goods.type === Delivery.prop ? '已领取' : '查看详情';
    this.time.text = DateUtil.getWholeTimeSString(time * 1000);
    // A collected prop shows `已领取` and its button is disabled. Other collected goods show `查看详情`
    // and stay clickable, because their click opens the exchange records. Anything not yet
    // collected shows `领取奖励`.
    this.btnDes.text = lucky?.award ? claimedText : '领取奖励';
    this.normalBtn.interactable = !lucky?.award || goods.type !== Delivery.prop;
  }

  onClickCode(): void {
    dispatchEvent(AppEvent.NTF_OPEN_WISH_CODE_DIALOG, this.record);
  }

  onClickAward(): void {
    const { wid, goods, lucky } = this.record;
    // Comes first, so that a collected prize is never requested a second time and leads to the
    // records even during a game.
    if (lucky?.award) return dispatchEvent(AppEvent.REQ_EXCHANGE_RECORD, 1);
    // the forms for phone number and address only exist in the hall
    if (goods.type !== Delivery.prop && isIn('game')) return prompt('请回到大厅后领取该奖品');
    // Must be set before the events below, since the dialog reads the type from here when the
    // address arrives.
    HallModel.getWishAwardInfo = { wid, type: goods.type, index: this.index };
    if (goods.type === Delivery.prop) dispatchEvent(AppEvent.WEB_GET_WISH_AWARD);
    else if (goods.type === Delivery.credit) {
      // `bWish` marks the order as a wish prize, like the same flag given to `confirmAddress` for
      // parcels.
      const credit = Object.assign(new KKEXCCFG(), { product_name: goods.name, bWish: true });
      dispatchEvent(AppEvent.VIEW_OPEN_EXCHANGE_IPHENE_CHARGE_DETAIL, credit);
    } else dispatchEvent(AppEvent.REQ_ADDRESS_INFO);
  }
}
