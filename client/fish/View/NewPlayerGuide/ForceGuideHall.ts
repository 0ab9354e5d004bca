import { type Button, instantiate, isValid } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { ENUM_NEW_PLAYER_GUIDE_ID, type KKROOMINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FISH_MUSIC_GUIDE_HALL, PREFAB } from '../../Core/AppRes.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { NewPlayerGuideModel } from '../../Models/NewPlayerGuideModel.ts';
import { RemoteModel } from '../../Models/RemoteModel.ts';
import type { HallRooms } from '../Hall/HallRooms.ts';
import { RoomCard } from '../Hall/RoomCard.ts';
import { ForceGuideBase } from './ForceGuideBase.ts';

/** Maximum time for entering the room, in seconds. */
const PATIENCE = 5;
const { hall, unKnow } = ENUM_NEW_PLAYER_GUIDE_ID;

/** Leads a new player to the first room. It shows a copy of the room's card. */
export class ForceGuideHall extends ForceGuideBase {
  guideRoom!: Button;
  /** The rooms of the hall. The original card is hidden there. */
  rooms!: Pick<HallRooms, 'roomList'>;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, { NTF_UPDATE_HALL_ROOM: () => this.updateRoom() });
    this.initView();
  }
  override start(): void {
    super.start();
    this.guideRoom.node.x *= WindowUtil.SCALE_X;
  }
  override onDestroy(): void {
    super.onDestroy();
    // the server may not have answered yet, but the room has its own guides
    if (NewPlayerGuideModel.curRunForceGuideId === hall) NewPlayerGuideModel.curRunForceGuideId = unKnow;
  }

  initView(): void {
    this.updateRoom();
    this.addRoomHandAction();
    MusicUtil.playEffectMusic(FISH_MUSIC_GUIDE_HALL);
  }
  /** Updates the card. The list of rooms may arrive later than the guide. */
  private updateRoom(): void {
    this.unschedule(this.stepAside);
    const room = HallModel.roomList[0];
    this.guideRoom.get(RoomCard)?.refresh(room);
    if (room) this.updateRoomLimit(room);
  }
  private updateRoomLimit({ enter_condition: { min_multiple, max_multiple } }: KKROOMINFO): void {
    const label = this.guideRoom.get(RoomCard)?.mul;
    if (label && max_multiple <= 1) label.text = `${min_multiple}倍炮以上`;
  }
  private addRoomHandAction(): void {
    CommonUtil.loadPrefab(PREFAB.UNFORCE_GUIDE, prefab => {
      if (isValid(this.guideRoom)) this.guideRoom.node.add(instantiate(prefab));
    });
  }

  onClickRoom(): void {
    if (!RemoteModel.checkOnline()) return;
    const room = HallModel.roomList[0];
    if (room) dispatchEvent(AppEvent.REQ_QUICK_SIGN_UP, room.room_id);
    this.scheduleOnce(this.stepAside, PATIENCE);
  }
  /**
   * Hides the guide if the room can't be entered at the moment, so that the player can do other things. Entering any room
   * completes it.
   */
  private stepAside(): void {
    this.node.active = false;
    this.rooms.roomList[0].node.active = true;
  }
}
