import { type Action, call, instantiate, moveTo, Node, removeSelf, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Moment } from '../../../Common/Moment.ts';
import { goesAfter } from '../../../Common/motions.ts';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_MUSIC_SHIP } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { fieldToScreen, isTurned } from '../positions.ts';
import type { Hears, Member } from '../RoomLayer.ts';
import type { EffectStage } from './EffectStage.ts';
import { prefab } from './Podium.ts';

const STATIONS = 5;
const APART = 256;
const OFFING = 350;
/** Seconds between two stations. */
const LEG = 0.5;

/** Position of a station. Ships enter the field at station 0, and stations −1 and 6 are outside the window. */
function course(station: number) {
  const within = Math.min(Math.max(station, 0), STATIONS);
  const x = within * APART * WindowUtil.SCALE_X + (station - within) * OFFING * WindowUtil.SCALE_FIT;
  return fieldToScreen({ x, y: WindowUtil.DEVICE_H / 2 });
}
const sailTo = (station: number): Action => moveTo(LEG, course(station).x, course(station).y);

/** Pirate ships that cross the field. Each seat has at most one. */
export class Ships implements Member {
  readonly hears: Hears = { NTF_START_SAIL: ({ u, id, t }) => this.startSail(u, id, t) };
  private _shipNodePool = new Map<number, Node>();

  constructor(private stage: EffectStage) {}

  vacate(seat: number): void {
    this._shipNodePool.get(seat)?.destroy();
  }
  clear(): void {
    for (const ship of this._shipNodePool.values()) ship.destroy();
  }

  startSail = (userId: number, id: number, passed = 0): void => {
    const seat = GameModel.seatOf(userId);
    if (seat === null || passed >= STATIONS - 1 || this._shipNodePool.get(seat)?.valid) return;
    const legs = passed ? [] : [wait(1), sailTo(0)];
    for (let station = passed + 1; station <= STATIONS; station++) {
      legs.push(sailTo(station));
      if (userId === AccountModel.myId) legs.push(call(() => dispatchEvent(AppEvent.NTF_SHIP_HIT, station)));
    }
    const run = sequence(...legs, sailTo(STATIONS + 1), removeSelf());
    const ship = this.stage.place(new Node(), { at: course(passed || -1), z: ENUM_ZORDER.PROP_FLY, flies: true, run });
    if (isTurned()) ship.scaleX *= -1;
    if (userId === AccountModel.myId) ship.addComponent(new Moment());
    this._shipNodePool.set(seat, ship);

    this.stage.load(prefab(`pirateShip/prefab_pirate_ship_${id}`), look => {
      if (!ship.valid) return;
      MusicUtil.playEffectMusic(FISH_MUSIC_SHIP);
      ship.add(instantiate(look));
    });
    const at = this.stage.before(seat, 100);
    if (at) this.stage.spawnEffect(prefab('pirateShip/prefab_hdbz_zhaohuan'), { at, z: ENUM_ZORDER.BINGGO, run: goesAfter(4) });
  };
}
