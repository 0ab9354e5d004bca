import { Component, type Node } from '#engine';
import { RealNameConfig } from '#main/Config/RealNameConfig';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, KKLOCATIONINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import type { HallRooms } from './HallRooms.ts';

const NOWHERE = -1;
/** Maximum time to wait for each response before the guide or the pop-ups, in seconds. */
const PATIENCE = 10;

/**
 * What happens when a player enters the hall: an update, the gift for new players, and then the guide or the pop-ups of the day.
 */
export class HallArrival extends Component {
  newPlayerGuideLayer!: Node;
  /** Whether one of these responses is missing. */
  private lacksAnswer = false;
  private waitsForGuides = false;
  private waitsForRooms = false;
  private comesFromRoom = false;

  constructor(private rooms: HallRooms) {
    super();
  }

  override onLoad(): void {
    this.comesFromRoom = !HallModel.bFirstEnterHall;
    // players who return from a table have left their seat
    if (this.comesFromRoom) HallModel.locationInfo = new KKLOCATIONINFO();
    hearWhileAlive(this, {
      NTF_SERVER_LOCATION: () => this.resume(),
      NTF_CHECK_HALL_AUTO_POP: () => this.beginGuideOrPop(),
      NTF_HALL_GUIDE: () => {
        this.onAnswer();
        this.guideWhenKnown();
      },
      NTF_GUIDES_KNOWN: () => this.waitsForGuides && this.guideWhenKnown(),
      NTF_UPDATE_HALL_ROOM: () => this.waitsForRooms && this.hallGuide(),
      NTF_CAUGHT_UP: () => this.lacksAnswer && this.beginGuideOrPop(),
      WEB_GET_NEW_PLAYER_GIFT_GUID_INFO: mayUpdate => this.waitForAnswer(mayUpdate),
      // the response has opened a dialog, so the player has to act next
      NTF_OPEN_UPDATE_TIP_LAYER: () => this.onAnswer(),
      NTF_OPEN_NEW_PLAYER_GIFT_DIALOG: () => this.onAnswer(),
    });
  }

  beginGuideOrPop(mayUpdate: boolean | null = null): void {
    dispatchEvent(AppEvent.WEB_GET_NEW_PLAYER_GIFT_GUID_INFO, mayUpdate);
  }
  /** Starts the timer for the response. The real-name dialogs also send this request. */
  private waitForAnswer(mayUpdate: boolean | null): void {
    this.stopWaiting();
    this.lacksAnswer = true;
    this.scheduleOnce(mayUpdate ? this.goWithoutUpdate : this.hallGuide, PATIENCE);
  }
  private goWithoutUpdate(): void {
    this.beginGuideOrPop();
  }
  private onAnswer(): void {
    this.lacksAnswer = false;
    this.stopWaiting();
  }
  private stopWaiting(): void {
    this.unschedule(this.goWithoutUpdate);
    this.unschedule(this.hallGuide);
  }

  /** Pop-ups would cover a guide that comes later. */
  private guideWhenKnown(): void {
    this.waitsForGuides = NewPlayerGuideModel.isMissing;
    if (this.waitsForGuides) this.scheduleOnce(this.hallGuide, PATIENCE);
    else this.hallGuide();
  }
  hallGuide(): void {
    this.stopWaiting();
    // the list of rooms also shows whether the player still has a seat
    this.waitsForRooms = !HallModel.roomList.length;
    if (this.waitsForRooms) return;
    if (HallModel.locationInfo.room_id !== NOWHERE) return;
    const { hall } = ENUM_NEW_PLAYER_GUIDE_ID;
    const isDue = NewPlayerGuideModel.checkForceCanGuide(hall);
    // entering a room has completed the guide, but the server doesn't know it if the game was reloaded on the way
    if (isDue && this.comesFromRoom) dispatchEvent(AppEvent.WEB_NEW_PLAYER_GUIDE_END, { id: hall, stage: 1 });
    if (isDue && !this.comesFromRoom) this.startRoomGuide();
    else if (HallModel.bFirstLoginForcePopFlag) this.scheduleOnce(this.askForPopUps, 0);
    HallModel.bFirstLoginForcePopFlag = false;
  }
  /** Called a frame later, because requests that are sent while the game catches up open no dialogs. */
  private askForPopUps(): void {
    dispatchEvent(AppEvent.WEB_GET_FORCED_POP_LIST);
  }
  /** Starts the guide to the first room. The card of the room is hidden, because the guide shows a copy of it. */
  startRoomGuide(): void {
    this.rooms.resetRoomPostion();
    this.newPlayerGuideLayer.active = true;
    this.rooms.roomList[0].node.active = false;
    NewPlayerGuideModel.curRunForceGuideId = ENUM_NEW_PLAYER_GUIDE_ID.hall;
  }

  /** Called when the server still has a seat for the player. */
  private resume(): void {
    if (RealNameConfig.checkForceEnterGame() && HallModel.locationInfo.room_id !== NOWHERE)
      dispatchEvent(AppEvent.VIEW_OPEN_TRY_RESUME_LAYER);
  }
}
