import { Component, call, resources, sequence, type TouchEvent, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { AppEvent } from '../../Core/AppEvent.ts';
import { PREFAB } from '../../Core/AppRes.ts';

/** Seconds after which the gift is collected automatically. */
const PATIENCE = 5;
/** One of the skill cards in the gift. Their pictures share a file, which is loaded in advance. */
const PRIZE = 'common/propVORN/prop_ac_vorn';

/** A gift for new players in the hall. It closes when the server has answered. */
export class NewPlayerGiftLayer extends Component {
  override onLoad(): void {
    super.onLoad();
    // the dialog with the content of the gift opens next
    CommonUtil.loadPrefab(PREFAB.GET_AWARD_VIEW);
    resources.fetch([PRIZE]);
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
