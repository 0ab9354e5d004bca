/*
 * Shows one prop from the backpack and turns its kind of use into an action. The refresh method
 * stores the pack, fills in the texts and decides which buttons are visible. A tap on the use
 * button then looks up a handler in a table by the same productUse value, so the visibility check
 * also guards that lookup. The handlers dispatch events for other parts of the program to answer,
 * and the dialog closes afterwards.
 */
import type { Label, Node, Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseEnums';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { lockedText } from '../../../Common/entrances.ts';
import { FishFuncOpen } from '../../../Common/FishFuncOpen.ts';
import { prompt } from '../../../Common/prompt.ts';
import { showCard } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { ENUM_EXCHAGNE_TYPE, ENYM_INNER_TYPE, KKPACKINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import type { InnerLink } from '../../../Core/Event/data.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { PropUse } from '../../../Net/Web/pack/types.ts';

const PRESENTS = 'mail_gift';

/** Closes the backpack, and opens the feature in which the prop is used. */
const leadsTo = (link: InnerLink) => (): void => {
  // The link is sent before the backpack is told to close, so the request for the feature is
  // already out when the closing starts.
  dispatchEvent(AppEvent.EVT_INNER_LINK, link);
  dispatchEvent(AppEvent.NTF_CLOSE_KNAPSACK);
};

/**
 * Maps the kind of use to its handler. A kind without an entry hides the use button, so a new kind
 * needs an entry here before a player can use it.
 */
const USES: Record<number, (pack: KKPACKINFO) => void> = {
  [PropUse.consume]({ productType = -1, productAmount = 0 }) {
    // A missing amount counts as 0 and leads to the prompt instead of a request.
    if (productAmount > 0) dispatchEvent(AppEvent.WEB_USE_PROP, { productType });
    else prompt('您的道具不足了哦!');
  },
  [PropUse.awardExchange]() {
    // The type is stored before the request is dispatched, so code that runs in answer to the
    // event already finds it in the model.
    HallModel.ExchangeType = ENUM_EXCHAGNE_TYPE.award;
    dispatchEvent(AppEvent.WEB_GET_AND_CREATE_EXCHANGE, ENUM_EXCHAGNE_TYPE.award);
    dispatchEvent(AppEvent.NTF_CLOSE_KNAPSACK);
  },
  [PropUse.wish]: leadsTo({ nInnerType: ENYM_INNER_TYPE.kInnerTypeWish }),
  [PropUse.game]: leadsTo({ nInnerType: ENYM_INNER_TYPE.kInnerTypeGame, nFstLevel: 0 }),
  [PropUse.exchange]: leadsTo({ nInnerType: ENYM_INNER_TYPE.kInnerTypeExchange }),
  [PropUse.forge]: leadsTo({ nInnerType: ENYM_INNER_TYPE.kInnerTypeForge }),
  [PropUse.synthesis]({ productType = -1 }) {
    // A type that the config links to a warhead as its fragment asks for the fragment list. Other
    // types ask for the energy list.
    if (GameConfig.getWarheadInfoByFragmentType(productType)) dispatchEvent(AppEvent.WEB_GET_WARHEAD_FRAG_LIST, productType);
    else dispatchEvent(AppEvent.WEB_GET_WARHEAD_ENERGY_LIST, ENUM_SELF_LOCATION.hall);
  },
  [PropUse.angling]: leadsTo({ nInnerType: ENYM_INNER_TYPE.kInnerTypeAngle }),
  [PropUse.worldBoss]: leadsTo({ nInnerType: ENYM_INNER_TYPE.kInnerTypeWorldBoss }),
};

/** Explains a prop, and shows what the player can do with it. */
export class KnapsackInfoView extends BaseDialog {
  card!: Sprite;
  icon!: Sprite;
  propName!: Label;
  propDesc!: Label;
  useBtn!: Node;
  useLabel!: Label;
  presentBtn!: Node;
  private pack = new KKPACKINFO();

  refresh(pack: KKPACKINFO): void {
    this.pack = pack;
    const prop = GameConfig.newGetPropInfoByType(pack.productType ?? -1);
    this.propName.text = prop?.name ?? '神秘礼物';
    this.propDesc.text = prop?.desc ?? prop?.des ?? '预知详情，请更新下一版本!';
    showCard(this, prop);
    // Both buttons need a prop that the config knows. An unknown type gets the placeholder name
    // and text, and no buttons.
    this.useBtn.active = !!prop && pack.productUse in USES;
    this.presentBtn.active = !!prop && pack.productGift === 1 && FishFuncOpen.getFuncOpen(PRESENTS);
    if (pack.productUse === PropUse.synthesis) this.useLabel.text = '合成';
  }

  onUseBtnClick(): void {
    // There is no check for a missing handler here, because refresh shows the button only for
    // kinds that are in the table.
    USES[this.pack.productUse](this.pack);
    this.onClose();
  }
  onPresentBtnClick(): void {
    // If the multiple is too low, the player reads why the feature is locked and the dialog stays
    // open.
    if (HallModel.getMyMul() < HallModel.getOpenFuncNeedMul(PRESENTS)) prompt(lockedText(PRESENTS));
    else if (HallModel.presentLimit.type !== 0) {
      dispatchEvent(AppEvent.VIEW_OPEN_LIMIT_FUNC, { confirmEvent: null, needClose: true, limitInfo: HallModel.presentLimit });
      this.onClose();
    }
  }
}
