import { Component, call, resources, sequence, type TouchEvent, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { AppEvent } from '../../Core/AppEvent.ts';
import { PREFAB } from '../../Core/AppRes.ts';

/** Seconds after which the gift is claimed without a tap. */
const PATIENCE = 5;
/** A picture whose file holds most things that can be won. */
const PRIZE = 'common/propVORN/prop_ac_vorn';

/** The gift that waits for a newcomer in the hall. The claim's answer closes it. */
export class NewPlayerGiftLayer extends Component {
  override onLoad(): void {
    super.onLoad();
    // the pop-up with its content comes next
    CommonUtil.loadPrefab(PREFAB.GET_AWARD_VIEW);
    resources.fetch([PRIZE], () => {});
    this.node.on('start', (e: TouchEvent) => e.stopPropagation(), this);
    this.node.run(
      sequence(
        wait(PATIENCE),
        call(() => this.onClickBtn()),
      ),
    );
  }
  onClickBtn(): void {
    this.node.stopAll();
    PlatformUtil.reportPageEvent('领取新手大礼包');
    dispatchEvent(AppEvent.WEB_GET_NEW_PLAYER_GIFT_AWARD);
  }
}
