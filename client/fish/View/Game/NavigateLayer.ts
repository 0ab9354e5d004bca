import {
  type Button,
  Component,
  call,
  contains,
  instantiate,
  isValid,
  type Label,
  moveTo,
  type Node,
  now,
  type Sprite,
  sequence,
  Ticket,
  type TouchEvent,
} from '#engine';
import { addListener, dispatchEvent, removeAllListeners } from '#main/Event/EventWrapper';
import { DateUtil } from '#main/Util/DateUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { openShop, sellBeans } from '../../Common/entrances.ts';
import { prompt } from '../../Common/prompt.ts';
import { goToOtherRoom } from '../../Common/roomChange.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import {
  ENUM_GIFT_PACK_TYPE,
  ENUM_ROOM_ID,
  ENUM_SHOP_TYPE,
  ENUM_SHOW_NOVICE_GIFT_BY,
  KKGAMENAVIITEMPOSINFO,
} from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { DRAWERS } from '../../Core/AppRes.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { isAffordable } from '../../Models/Hall/rooms.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { GiftPackItem } from '../Hall/GiftPackItem.ts';
import type { GameCollarBeanItem } from './FunctionItem/GameCollarBeanItem.ts';
import type { GameGiftPackItem } from './FunctionItem/GameGiftPackItem.ts';
import type { GameLotteryItem } from './FunctionItem/GameLotteryItem.ts';
import type { GameUpgradeItem } from './FunctionItem/GameUpgradeItem.ts';
import type { GameWarheadItem } from './FunctionItem/GameWarheadItem.ts';
import { viewOf } from './Room/layers.ts';
import { loadNeeded } from './Room/needed.ts';
import { centred, Spot, times } from './Spot.ts';

const UPGRADE = 'upGrade';
/** Position value of the offers that can appear in the column. */
const OFFERS = 100;
/** Distance that keeps buttons away from the rounded corners of very wide screens. */
export const WIDE_SHIFT = 50;
const SLIDE = 0.2;
const TAB = centred(80, 90);
/** Height of the bubble above the first entry. The picture of an offer is taller than a tab. */
const HEAD = { tab: 80, offer: 93 };

type DrawerView = GameUpgradeItem | GameGiftPackItem | GameLotteryItem | GameCollarBeanItem | GameWarheadItem;

interface Drawer {
  node: Node;
  level: number;
  name: string;
}

/** The menu on the right, the time, and the column of drawers on the left. */
export class NavigateLayer extends Component {
  selectBtn!: Node;
  arrowImg!: Sprite;
  curTime!: Label;
  naviBg!: Sprite;
  tipBtn!: Button;
  giftPackBtn!: () => Node;

  _leftBtnPosX = 52;
  _leftBtnDis = 96;
  _giftBtnNum = 1;
  /** Whether the drawer for the next multiple is in the column or loading. */
  _bShowUpgradeBtn = false;
  private drawers: Drawer[] = [];
  private gifts: Node[] = [];
  private visits = new Ticket();

  override onLoad(): void {
    super.onLoad();
    this.selectBtn.active = false;
    this._leftBtnPosX = 52 * WindowUtil.SCALE_FIT;
    this._leftBtnDis = 96 * WindowUtil.SCALE_FIT;
  }
  override onDestroy(): void {
    super.onDestroy();
    removeAllListeners(this);
  }

  refreshView(): void {
    addListener(AppEvent.NTF_GAME_LAYER_TOUCH_START, event => this.onFieldTouch(event.getUserData()), this);
    addListener(AppEvent.NTF_UPDATE_GIFT_PACK_LIST, () => this.refreshGifts(), this);
    this.showHandle();
    this.showTime();
    this.schedule(this.showTime, 3);
    const multiple = HallModel.getMyMul();
    if (multiple < GameConfig.gameMenuItemAutoShowMul) this.openMenu();
    const isBeginner = multiple < GameConfig.guideTipMul && GameModel.getMyRoomId() === ENUM_ROOM_ID.NEW_PLAYER;
    this.tipBtn.node.active = isBeginner;
    this.initFunctionItem();
    this.scheduleOnce(this.showGuide, 2);
  }
  onClear(): void {
    removeAllListeners(this);
    this.unscheduleAll();
    this.visits.next();
    for (const { node } of this.drawers) node.destroy();
    this.drawers = [];
  }
  private showGuide(): void {
    NewPlayerGuideModel.updateUnForceGuideView();
  }
  private showTime(): void {
    this.curTime.text = DateUtil.getHoursMinuteString(now());
  }

  // ---- column

  private initFunctionItem(): void {
    this._bShowUpgradeBtn = HallModel.myNextMul !== -1;
    this.showLeftGiftBtn();
    this.displayFunctionBtnPos();
    const visit = this.visits.next();
    for (const [name, path] of DRAWERS) {
      const wanted = (): boolean => isValid(this) && visit.current && (name !== UPGRADE || this._bShowUpgradeBtn);
      if (!wanted()) continue;
      loadNeeded(path, wanted, prefab => {
        const node = instantiate(prefab);
        node.scale *= WindowUtil.SCALE_FIT;
        this.node.add(node);
        viewOf<DrawerView>(node).refreshView();
        if (name === 'giftPack') dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);
        this.drawers.push({ node, name, level: DRAWERS.findIndex(([other]) => other === name) });
        this.displayFunctionBtnPos();
      });
    }
  }
  private refreshGifts(): void {
    this.showLeftGiftBtn();
    this.displayFunctionBtnPos();
  }
  /** Shows an offer if the drawer for the next multiple isn't there. */
  private showLeftGiftBtn(): void {
    for (const gift of this.gifts) gift.destroy();
    this.gifts = [];
    const free = this._giftBtnNum - (this._bShowUpgradeBtn ? 1 : 0);
    if (free <= 0) return;
    for (const offer of HallModel.getGiftPackListBySubPositon(OFFERS, free)) {
      const gift = this.giftPackBtn();
      gift.scale *= WindowUtil.SCALE_FIT;
      this.node.add(gift);
      gift.get(GiftPackItem)?.refreshView(offer);
      this.gifts.push(gift);
    }
  }
  private displayFunctionBtnPos(): void {
    this.drawers.sort((a, b) => a.level - b.level);
    const column = [...this.gifts, ...this.drawers.map(({ node }) => node)];
    if (!column.length) return;
    const x = GameConfig.getSuitPosX(this._leftBtnPosX, WIDE_SHIFT, 1);
    const top = WindowUtil.DEVICE_H / 2 + ((column.length - 1) / 2) * this._leftBtnDis;
    const head = this.gifts.length ? HEAD.offer : HEAD.tab;
    for (const [i, node] of column.entries()) {
      node.setPosition(x, top - i * this._leftBtnDis);
      Spot.of(node).box = times(TAB, WindowUtil.SCALE_FIT);
      // between the entries and the edge of the window, because the portrait of the upper seat is on the other side
      const fit = WindowUtil.SCALE_FIT;
      node.child('bubbleNode')?.setPosition((this._leftBtnPosX - x) / fit, (i * this._leftBtnDis) / fit + head);
    }
    ViewModel.gameNaviItemPos = this.drawers.map(({ name, node }) =>
      Object.assign(new KKGAMENAVIITEMPOSINFO(), { name, pos: { x: node.x, y: node.y } }),
    );
  }
  removeNavigateItem(name: string): void {
    const at = this.drawers.findIndex(drawer => drawer.name === name);
    if (at >= 0) this.drawers.splice(at, 1)[0].node.destroy();
    if (name === UPGRADE) {
      this._bShowUpgradeBtn = false;
      this.showLeftGiftBtn();
    }
    this.displayFunctionBtnPos();
  }

  // ---- menu

  private showHandle(): void {
    const handle = this.selectBtn;
    const { DEVICE_W, DEVICE_H } = WindowUtil;
    handle.active = true;
    handle.setPosition(GameConfig.getSuitPosX(DEVICE_W - handle.width / 2, WIDE_SHIFT, 2), DEVICE_H / 2);
  }
  onClickSelectBtn(): void {
    if (this.naviBg.node.active) this.closeMenu();
    else this.openMenu();
  }
  private openMenu(): void {
    const panel = this.naviBg.node;
    panel.stopAll();
    this.arrowImg.node.scaleX = 1;
    panel.active = true;
    panel.run(sequence(moveTo(SLIDE, 0, 0), call(Spot.makeRoom)));
  }
  private closeMenu(): void {
    const panel = this.naviBg.node;
    panel.stopAll();
    this.arrowImg.node.scaleX = -1;
    const hide = call(() => {
      panel.active = false;
    });
    panel.run(sequence(moveTo(SLIDE, panel.width, 0), hide));
  }
  private onFieldTouch({ point }: TouchEvent): void {
    const panel = this.naviBg.node;
    if (panel.active && !contains(panel.worldBox(), point)) this.closeMenu();
  }

  onNaviBtn(_event: TouchEvent, data: string): void {
    const acts = [
      () => openShop(ENUM_SHOP_TYPE.recommend),
      () => dispatchEvent(AppEvent.VIEW_OPEN_HELP_DIALOG),
      () => dispatchEvent(AppEvent.VIEW_OPEN_SET_DIALOG),
      () => this.leave(),
      () => dispatchEvent(AppEvent.VIEW_OPEN_GAME_SECOND_GUIDE_LAYER, true),
      () => this.changeTable(),
    ];
    acts[Number(data)]?.();
  }
  /** Asks whether the player wants to leave the room. New players are offered a gift instead, once per visit. */
  private leave(): void {
    const gift = HallModel.getGiftPackInfoByType(ENUM_GIFT_PACK_TYPE.beginer_welfare);
    if (gift && gift.red > 0 && ViewModel.exitShowNoviceGift) {
      ViewModel.exitShowNoviceGift = false;
      dispatchEvent(AppEvent.WEB_GET_NOVICE_GIFT_PACK_INFO, ENUM_SHOW_NOVICE_GIFT_BY.exit);
    } else dispatchEvent(AppEvent.REQ_GAME_FISH_METRIC);
  }
  private changeTable(): void {
    if (GameModel.isTeamRoom) return prompt('您在小队中不可以换桌哦');
    const id = GameModel.getMyRoomId();
    const room = HallModel.getNormalRoomInfoByRoomId(id);
    if (room && !isAffordable(room)) return sellBeans('游戏豆不足，无法换桌!');
    goToOtherRoom(id);
  }
}
