import { Component, type Label, type List, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_RED_DOT_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { Watch } from '../../../Net/Web/fortune/types.ts';
import { FortuneWishItem } from './FortuneWishItem.ts';

const REFRESH = 3;

/** Number of open panels. A new panel loads before the old one is closed, and closing the old one must not stop the updates. */
let panels = 0;

function hours(): { begin: string; end: string } {
  const { nBegin = 0, nEnd = 0 } = HallModel.wishInfo;
  return { begin: DateUtil.getHoursMinuteString(nBegin * 1000), end: DateUtil.getHoursMinuteString(nEnd * 1000) };
}

/** The prizes of the wish pool. While it is open, the list is updated, and the server sends the winners. */
export class FortuneWishPanel extends Component {
  redDot!: Node;
  noneNode!: Node;
  noneTime!: Label;
  scrollView!: List;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_UPDATE_WISH_LAYER: () => this.updateView(),
      NTF_UPDATE_RED_ROT: ({ nType, isShow }) => {
        if (nType === ENUM_RED_DOT_TYPE.wish) this.redDot.active = isShow;
      },
      // after a reconnection, the server doesn't know any more that this player wants updates
      NTF_RECONNECT_SUCCESS: () => dispatchEvent(AppEvent.REQ_ENTER_OR_EXIT_WISH, Watch.begin),
    });
    this.redDot.active = HallModel.checkWishRedDot();
    this.updateView();
    this.schedule(() => dispatchEvent(AppEvent.WEB_GET_WISH_INFO, true), REFRESH);
    if (panels++ === 0) dispatchEvent(AppEvent.REQ_ENTER_OR_EXIT_WISH, Watch.begin);
  }
  override onDestroy(): void {
    super.onDestroy();
    if (--panels === 0) dispatchEvent(AppEvent.REQ_ENTER_OR_EXIT_WISH, Watch.end);
  }

  onUpdateItem(cell: Node, index: number): void {
    const item = HallModel.wishInfo.oList?.[index];
    if (item) cell.get(FortuneWishItem)?.updateView(item);
  }
  onClickRecord(): void {
    dispatchEvent(AppEvent.WEB_GET_WISH_AWARD_DETAIL, false);
  }
  onClickHelp(): void {
    dispatchEvent(AppEvent.NTF_OPEN_WISH_RULE_DIALOG, hours());
  }

  private updateView(): void {
    const { oList } = HallModel.wishInfo;
    const { begin, end } = hours();
    this.noneNode.active = !oList;
    this.noneTime.text = `每天${begin}至${end}开启`;
    this.scrollView.setCount(oList?.length ?? 0);
  }
}
