import { type Button, call, instantiate, isValid, type Label, moveTo, type Node, sequence } from '#engine';
import { AppProfile } from '#main/Core/AppProfile';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { SpriteUtil } from '#main/Util/SpriteUtil';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, ENUM_RED_DOT_TYPE, type REDROTINFO } from '../../Core/AppDef.ts';
import { PREFAB } from '../../Core/AppRes.ts';
import { tell } from '../../Mediators/dialog.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { RemoteModel } from '../../Models/RemoteModel.ts';
import { lookForward } from '../../toCome.ts';
import { GiftPackItem } from './GiftPackItem.ts';
import { HallHeader } from './HallHeader.ts';
import { hallButtons } from './hallButtons.ts';

/** Offers that the strip has room for. */
const OFFERS = 4;
const SLIDE = 0.6;
const { buildBattery, unKnow } = ENUM_NEW_PLAYER_GUIDE_ID;
/** Name of the guide's hand on the forge. */
export const HAND = 'unForceGuide';

/** Everything to tap around the rooms: bottom bar, top functions, menu, gift strip, and their red dots and locks. */
export class HallBars extends HallHeader {
  // bottom bar
  boomBg: Node | null = null;
  shopBtn: Button | null = null;
  forgeBtn: Node | null = null;
  rankBtn: Node | null = null;
  activeBtn: Node | null = null;
  exchangeBtn: Node | null = null;
  wealthBtn: Node | null = null;
  teamBtn: Node | null = null;
  packsBtn: Node | null = null;
  mailBtn: Node | null = null;
  /** Those that this player has, from the left. */
  boomButtonList: Node[] = [];

  // top functions and the menu that slides over them
  topFuncLayout: Node | null = null;
  monthCardBtn: Node | null = null;
  luckDrawBtn: Node | null = null;
  selectBg: Node | null = null;
  serviceBtn: Node | null = null;
  signDay: Label | null = null;
  private bShowMenu = false;

  signRedRot: Node | null = null;
  mailRedRot: Node | null = null;
  activeRedRot: Node | null = null;
  wealthRedRot: Node | null = null;
  monthCardRedRot: Node | null = null;
  luckDrawRedRot: Node | null = null;
  selectRedRot: Node | null = null;

  giftPackLayout: Node | null = null;
  giftPackItem: (() => Node) | null = null;

  onClickButton(_event: unknown, name: string): void {
    if (!RemoteModel.checkOnline()) return;
    lookForward();
    hallButtons[name]?.(this);
  }

  // ---- bottom bar

  checkReviewDeal(): void {
    this.upDataAllBtnByReview();
  }
  upDataAllBtnByReview(): void {
    if (this.serviceBtn) this.serviceBtn.active = AppProfile.isCustomServiceEnabled();
    const { kRank, kActivity, kExchange, kTeam } = HallModel.hallFunSwitch;
    const list: [Node | null, boolean][] = [
      [this.forgeBtn, true],
      [this.rankBtn, kRank === 1],
      [this.activeBtn, kActivity === 1],
      [this.exchangeBtn, kExchange === 1],
      [this.wealthBtn, true],
      [this.teamBtn, kTeam === 1 && AppProfile.isShowTeam()],
      [this.packsBtn, true],
      [this.mailBtn, true],
    ];
    this.boomButtonList = list.flatMap(([button, has]) => (has && button ? button : []));
    this.placeButtons();

    if (!HallModel.getForgeOpenState().open) SpriteUtil.addLockIcon(this.forgeBtn?.child('Background'), '');
    if (FishFuncOpen.getFuncOpen('fortune_multiple')) return;
    for (const button of [this.wealthBtn, this.luckDrawBtn]) SpriteUtil.addLockIcon(button?.child('Background'), '');
  }
  private placeButtons(): void {
    const { boomBg, shopBtn, boomButtonList: buttons } = this;
    if (!boomBg || !shopBtn) return;
    const shop = shopBtn.node;
    boomBg.width = shop.width + 35 + 60 + 120 * (buttons.length - 1);
    shop.x = -boomBg.width / 2 + 100;
    for (const [i, button] of buttons.entries()) {
      button.active = true;
      button.x = shop.x + 35 + shop.width / 2 + 128 * i;
    }
  }

  /** Says from which multiple on the button will work. */
  tellLocked(button: Node | null, func: string): void {
    dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: `炮台倍率达到${HallModel.getOpenFuncNeedMul(func)}即可开启该功能` });
    SpriteUtil.playLockAction(button?.child('Background'));
  }
  /** The forge opened with a pop-up. */
  funcOpen(name: string): void {
    if (name === 'build_battery_power' || name === 'build_battery_multiple')
      SpriteUtil.hideLockIcon(this.forgeBtn?.child('Background'));
  }
  /** The fortune opens without one. */
  onCheckMultiple(): void {
    if (!FishFuncOpen.getFuncOpen('fortune_multiple')) return;
    for (const button of [this.wealthBtn, this.luckDrawBtn]) SpriteUtil.hideLockIcon(button?.child('Background'));
  }

  onUnForceGuide(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    if (id !== buildBattery) return;
    CommonUtil.loadPrefab(PREFAB.UNFORCE_GUIDE, prefab => {
      const guide = NewPlayerGuideModel.getGuideById(id);
      if (!this.forgeBtn || !isValid(this.forgeBtn) || !guide || NewPlayerGuideModel.curRunUnForceGuideId !== unKnow) return;
      const hand = instantiate(prefab);
      hand.name = HAND;
      this.forgeBtn.add(hand);
      tell(hand, 'refreshView', guide);
    });
  }

  // ---- menu

  toggleMenu(): void {
    const { selectBg: menu, topFuncLayout: functions } = this;
    if (!menu || !functions) return;
    menu.stopAll();
    this.bShowMenu = !this.bShowMenu;
    if (this.bShowMenu) {
      functions.active = false;
      menu.run(moveTo(SLIDE, -menu.width - 40, 0));
      return;
    }
    const show = call(() => {
      functions.active = true;
    });
    menu.run(sequence(moveTo(SLIDE, 40, 0), show));
  }

  // ---- red dots

  updatRedRotVisible({ nType, isShow }: REDROTINFO): void {
    const { sign, mail, active, luckDraw, monthCard, dailyTask, fishing, onlineGiftMoney, wish } = ENUM_RED_DOT_TYPE;
    const own = new Map([
      [sign, this.signRedRot],
      [mail, this.mailRedRot],
      [active, this.activeRedRot],
      [luckDraw, this.luckDrawRedRot],
      [monthCard, this.monthCardRedRot],
    ]);
    const dot = own.get(nType);
    if (dot) dot.active = isShow;
    if ([dailyTask, fishing, onlineGiftMoney, wish].includes(nType) && this.wealthRedRot) {
      const open = FishFuncOpen.getFuncOpen('daily_task_multiple');
      this.wealthRedRot.active = open && (isShow || this.hasFortune());
      if (!open) return;
    }
    // the sign-in is inside the menu
    if (this.selectRedRot) this.selectRedRot.active = this.signRedRot?.active ?? false;
  }
  /** One dot for four features: it stays while any of them has something. */
  private hasFortune(): boolean {
    return (
      HallModel.isDailyTaskCanGet() ||
      HallModel.checkWishRedDot() ||
      HallModel.checkFishingRedDot() ||
      HallModel.checkOnlineGiftMoneyRedDot()
    );
  }

  // ---- gift strip

  updateGiftPackList(): void {
    const { giftPackLayout: strip, giftPackItem } = this;
    if (!strip || !giftPackItem) return;
    strip.destroyChildren();
    for (const offer of HallModel.getGiftPackList(OFFERS)) strip.add(giftPackItem()).get(GiftPackItem)?.refreshView(offer);
  }
}
