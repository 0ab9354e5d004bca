import { Component, keys, moveTo, type Node, resources } from '#engine';
import { RealNameConfig } from '#main/Config/RealNameConfig';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseEvent } from '#main/Core/BaseEvent';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '#main/Core/BaseRes';
import { DialogManager } from '#main/DialogManager';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { MusicUtil } from '#main/Util/MusicUtil';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import { sys } from '#platform';
import { FishFuncOpen } from './Common/FishFuncOpen.ts';
import { renewRedDots } from './Common/redDots.ts';
import { hearWhileAlive } from './Common/whileAlive.ts';
import { AppEvent } from './Core/AppEvent.ts';
import { FISH_HALL_BGM } from './Core/AppRes.ts';
import { HallModel } from './Models/HallModel.ts';
import { NewPlayerGuideModel } from './Models/NewPlayerGuideModel.ts';
import { RemoteModel } from './Models/RemoteModel.ts';
import { ViewModel } from './Models/ViewModel.ts';
import { TcpManager } from './Net/Socket/TcpManager.ts';
import { HallArrival } from './View/Hall/HallArrival.ts';
import { HallBars } from './View/Hall/HallBars.ts';
import { HallDots } from './View/Hall/HallDots.ts';
import { HallHeader } from './View/Hall/HallHeader.ts';
import { HallMenu } from './View/Hall/HallMenu.ts';
import { HallOffers } from './View/Hall/HallOffers.ts';
import { HallRealName } from './View/Hall/HallRealName.ts';
import { HallRooms } from './View/Hall/HallRooms.ts';
import { hallButtons } from './View/Hall/hallButtons.ts';

/** Half the height of the window. The bars are at its edges. */
const EDGE = 360;
/** Prefabs that only the hall uses. They are released with it. */
const OWN_PREFABS = ['prefab_shop', 'prefab_hall_prize_pool', 'prefab_room_3', 'prefab_room_2', 'prefab_room_1'];
/** Maximum time for opening the connection, in seconds. */
const OPENING = 3;

/** The hall. It requests all its data each time the player enters. */
export class HallScene extends Component {
  readonly rooms = new HallRooms();
  readonly header = new HallHeader();
  readonly bars = new HallBars();
  readonly menu = new HallMenu();
  readonly dots = new HallDots();
  readonly offers = new HallOffers();
  readonly arrival = new HallArrival(this.rooms);
  readonly realName = new HallRealName();
  /** These components come before the scene on its root, so that they are already listening when it sends its requests. */
  readonly members = [this.rooms, this.header, this.bars, this.menu, this.dots, this.offers, this.arrival, this.realName];

  topList!: Node;
  boomList!: Node;
  /** Hidden until the server has sent the time of the sea god. */
  bossTip!: Node;

  override onLoad(): void {
    super.onLoad();
    keys.on(this.onKeyDown, this);
    hearWhileAlive(this, {
      EVT_PHYSICAL_BACK: () => this.onPhysicsBack(),
      NTF_UPDATE_HALL_WORLD_BOSS_TIME: () => this.showBoss(),
    });
    renewRedDots();
    this.topList.run(moveTo(0.5, 0, EDGE));
    this.boomList.run(moveTo(1, 0, -EDGE));
    MusicUtil.playBackgroundMusic(FISH_HALL_BGM, true);
    BaseModel.myLocation = ENUM_SELF_LOCATION.hall;
    ViewModel.isShowBankruptIcon = false;
    dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);
    if (RealNameConfig.checkEnterGame()) {
      PlatformUtil.reportPageEvent('进入大厅');
      this.arrival.beginGuideOrPop(HallModel.bFirstEnterHall);
    }
    this.bossTip.active = false;
  }

  override start(): void {
    // if the login was faster than this scene, nobody has requested the rooms yet
    if (!HallModel.roomList.length && TcpManager.getInstance().loggedIn) dispatchEvent(AppEvent.REQ_ROOM_LIST);
    this.realName.checkAccount();
    if (ViewModel.showExRecommend) dispatchEvent(AppEvent.WEB_GET_EXCHANGE_RECOMMEND);
    ViewModel.showExRecommend = false;
    if (AccountModel.isExperienceModel()) this.realName.startExperience();
    NewPlayerGuideModel.updateUnForceGuideView();
    this.scheduleOnce(this.checkFuncOpen, 1);
    if (HallModel.bFirstEnterHall) {
      this.scheduleOnce(this.checkLink, OPENING);
      // this is the moment at which the player can see that a purchase has arrived
      if (sys.os === 'android') dispatchEvent(BaseEvent.WEB_APP_PURCHASE_DELIVER);
    }
    HallModel.bFirstEnterHall = false;
  }

  override onDestroy(): void {
    super.onDestroy();
    resources.release(OWN_PREFABS.map(name => `prefab/hall/${name}`));
    keys.off(this);
  }

  onClickButton(_event: unknown, name: string): void {
    if (!RemoteModel.checkOnline()) return;
    hallButtons[name]?.(this);
  }

  private checkFuncOpen(): void {
    FishFuncOpen.checkFuncOpen();
  }
  /** Starts a reconnection if the connection never opened, or was lost before this scene was ready. */
  private checkLink(): void {
    const session = TcpManager.getInstance();
    if (session.getConnected() || session.getReconnectTime() || AccountModel.repeatLoginStauts) return;
    dispatchEvent(AppEvent.VIEW_SHOW_RECONNECT);
  }
  private showBoss(): void {
    this.bossTip.active = true;
  }

  // ---- leaving

  private onKeyDown(key: string): void {
    if (key === 'back' || key === 'shift') DialogManager.popDialog();
  }
  private onPhysicsBack(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
    dispatchEvent(AppEvent.NTF_HALL_RETURN);
  }
}
