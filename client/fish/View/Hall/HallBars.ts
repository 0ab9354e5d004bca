import { type Button, Component, type Node } from '#engine';
import { AppProfile } from '#main/Core/AppProfile';
import { SpriteUtil } from '#main/Util/SpriteUtil';
import { lockedText } from '../../Common/entrances.ts';
import { FishFuncOpen } from '../../Common/FishFuncOpen.ts';
import { prompt } from '../../Common/prompt.ts';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID } from '../../Core/AppDef.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { type GuideStep, showHand } from '../NewPlayerGuide/hand.ts';

export const FORGE_STEP: GuideStep = { id: ENUM_NEW_PLAYER_GUIDE_ID.buildBattery, stage: 1, name: 'unForceGuide' };

/** The buttons at the bottom and at the top. Some are hidden or locked for this player. */
export class HallBars extends Component {
  boomBg!: Node;
  shopBtn!: Button;
  forgeBtn!: Node;
  rankBtn!: Node;
  activeBtn!: Node;
  exchangeBtn!: Node;
  wealthBtn!: Node;
  teamBtn!: Node;
  packsBtn!: Node;
  mailBtn!: Node;
  /** The buttons that are available to this player, from left to right. */
  boomButtonList: Node[] = [];

  monthCardBtn!: Node;
  luckDrawBtn!: Node;
  serviceBtn!: Node;

  override onLoad(): void {
    hearWhileAlive(this, {
      VIEW_OPEN_FUNC_UNLOCK: name => this.funcOpen(name),
      NTF_UNLOCK_MUL_SUCCESS: () => this.onCheckMultiple(),
      NTF_UNFORCE_GUIDE: id => this.onUnForceGuide(id),
    });
    this.checkReviewDeal();
    this.monthCardBtn.active = !AppProfile.isRestrictIp();
  }

  checkReviewDeal(): void {
    this.upDataAllBtnByReview();
  }
  upDataAllBtnByReview(): void {
    this.serviceBtn.active = AppProfile.isCustomServiceEnabled();
    const { kRank, kActivity, kExchange, kTeam } = HallModel.hallFunSwitch;
    const list: [Node, boolean][] = [
      [this.forgeBtn, true],
      [this.rankBtn, kRank === 1],
      [this.activeBtn, kActivity === 1],
      [this.exchangeBtn, kExchange === 1],
      [this.wealthBtn, true],
      [this.teamBtn, kTeam === 1 && AppProfile.isShowTeam()],
      [this.packsBtn, true],
      [this.mailBtn, true],
    ];
    this.boomButtonList = list.flatMap(([button, has]) => (has ? button : []));
    this.placeButtons();

    if (!HallModel.getForgeOpenState().open) SpriteUtil.addLockIcon(this.forgeBtn.child('Background'), '');
    if (FishFuncOpen.getFuncOpen('fortune_multiple')) return;
    for (const button of [this.wealthBtn, this.luckDrawBtn]) SpriteUtil.addLockIcon(button.child('Background'), '');
  }
  private placeButtons(): void {
    const { boomBg, shopBtn, boomButtonList: buttons } = this;
    const shop = shopBtn.node;
    boomBg.width = shop.width + 35 + 60 + 120 * (buttons.length - 1);
    shop.x = -boomBg.width / 2 + 100;
    for (const [i, button] of buttons.entries()) {
      button.active = true;
      button.x = shop.x + 35 + shop.width / 2 + 128 * i;
    }
  }

  /** Tells the player which multiple unlocks the button. */
  tellLocked(button: Node, func: string): void {
    prompt(lockedText(func));
    SpriteUtil.playLockAction(button.child('Background'));
  }
  /** Called when a feature is unlocked with a pop-up. Of these buttons, this only concerns the forge. */
  funcOpen(name: string): void {
    if (name === 'build_battery_power' || name === 'build_battery_multiple')
      SpriteUtil.hideLockIcon(this.forgeBtn.child('Background'));
  }
  /** Unlocks fortune and luck draw, which have no pop-up, when the player's multiple has grown. */
  onCheckMultiple(): void {
    if (!FishFuncOpen.getFuncOpen('fortune_multiple')) return;
    for (const button of [this.wealthBtn, this.luckDrawBtn]) SpriteUtil.hideLockIcon(button.child('Background'));
  }

  onUnForceGuide(id: ENUM_NEW_PLAYER_GUIDE_ID): void {
    if (id === FORGE_STEP.id) showHand(FORGE_STEP, this.forgeBtn);
  }
}
