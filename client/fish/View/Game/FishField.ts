/*
 * Manages the fish from their arrival to their catch. `createFish` finds the path of a record and
 * passes it to `_createFish`, which returns the finished fish through `addFish`; that puts it into
 * the layers and registers it in `GameEntityModel`. Tides take a detour: their records wait in
 * `GameModel.fishMapExt` until `bringFish` hands them to `createFish`. `_dieList` and the
 * registered fish decide whether an id may still come, and `sameScene` drops loads that end too
 * late. Searching, hits and catches are left to functions of other modules.
 */
import { Component, collisions, type Node, type Point, removeSelf, sequence, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { AwardMap, KKCATCHFISHINFO, KKFISHINFO, KKFISHTIDEDETAILINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { FISH_MUSIC_FISH_TIDE_COME } from '../../Core/AppRes.ts';
import { FishEntity } from '../../FishEntity.ts';
import { GameEntityModel } from '../../Models/GameEntityModel.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { ViewModel } from '../../Models/ViewModel.ts';
import { dropProps, removeBoss, showCatch } from './catches.ts';
import * as finding from './finding.ts';
import { type Formation, figureTide, LANES_TIDE, laneTide } from './formations.ts';
import { _createFish, layerOfType } from './hatch.ts';
import { reportCompanions } from './hits.ts';
import type { FieldDelegate } from './layers.ts';
import { LANES, LAST_LANE, type Path } from './paths.ts';
import { fieldAngle, isTurned } from './positions.ts';
import { markAll, markTaskFish, unmarkAll } from './taskSigns.ts';

/** The fish of the play field: how they come, are found, hit and caught. */
export class FishField extends Component {
  /** The field as all players share it, turned for those at the top. Fish, nets and bullets lie in it. */
  bgLayer!: Node;
  shadowLayer!: Node;
  fishLayer!: Node;
  bulThroEffect!: () => Node;
  armsEffect!: () => Node;
  taskSign!: () => Node;
  delegate: FieldDelegate | null = null;

  /** Fish that never come again on this map. */
  _dieList = new Set<number>();
  _bHasShadow = true;
  /** Fish that this player caught towards the gift for beginners; below 0 when it was offered. */
  caughtToday = 0;
  private marksTasks = false;
  /**
   * Counts the calls of `onClear`. Through it, `sameScene` also rejects loads from before a clear
   * when the start time of the scene is unchanged.
   */
  private entry = 0;

  setDelegate(delegate: FieldDelegate): void {
    this.delegate = delegate;
  }

  override onLoad(): void {
    super.onLoad();
    GameEntityModel.reset();
    collisions.enabled = true;
    this.refreshView();
  }
  override onDestroy(): void {
    super.onDestroy();
    GameEntityModel.reset();
    // The switch belongs to the engine and not to this component, so it has to be turned off when
    // the field goes.
    collisions.enabled = false;
  }
  refreshView(): void {
    const { DEVICE_W, DEVICE_H } = WindowUtil;
    // A turned field extends from its origin towards the left and down, so the origin moves to the
    // opposite corner to cover the window again.
    this.bgLayer.setPosition(isTurned() ? DEVICE_W : 0, isTurned() ? DEVICE_H : 0);
    this.bgLayer.angle = ViewModel.fishBgLayerAngle = fieldAngle();
    this._bHasShadow = true;
  }
  onClear(): void {
    this.entry++;
    this.unscheduleAll();
    // This also resets `marksTasks`, so fish that come later get no sign until `showTaskFish` is
    // called again.
    this.hideTaskFish();
    this._dieList.clear();
    GameEntityModel.removeAllFish();
    // Catches nodes that are no longer registered too, such as fish still on their way out after
    // `onSwitchScene`.
    this.fishLayer.destroyChildren();
    this.shadowLayer.destroyChildren();
  }

  /** For late loads: tells whether the room still shows the same scene. */
  sameScene(): () => boolean {
    // Both values are captured now, so this has to be called before a load starts, and its result
    // inside the callback.
    const { entry } = this;
    const { start_ms } = GameModel.sceneTime;
    return () => this.node.valid && entry === this.entry && start_ms === GameModel.sceneTime.start_ms;
  }

  // ---- maps

  onCreateScene(map: number): void {
    // Applies to fish that `addFish` receives from now on.
    this._bHasShadow = GameConfig.getHasShadow(map);
  }
  /** The old fish make room for those of the next map. */
  onSwitchScene(map: number): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_FISH_TIDE_COME);
    GameModel.removeAllFrozenFish();
    this._dieList.clear();
    this.onCreateScene(map);
    for (const node of GameEntityModel.fishList.values()) {
      const fish = node.get(FishEntity);
      if (!fish) continue;
      fish.quickOut = true;
      fish.notMove = false;
      fish.startAction();
    }
    // Comes last, because the loop reaches the fish through this model.
    GameEntityModel.clearAllFishs();
  }

  // ---- how fish come

  mayHatch = ({ fish_id }: KKFISHINFO): boolean => !this._dieList.has(fish_id) && !GameEntityModel.checkFishValid(fish_id);

  getPathRes = (id: number): string => `game/dataVORN/path/path${id}`;

  createFish(record: KKFISHINFO): void {
    // Saves loading a path for a fish that can't come; `_createFish` repeats the check after the
    // load.
    if (!this.mayHatch(record)) return;
    // An id without an entry in `LANES`, such as 9, gives undefined, and then no fish is created.
    if (record.path <= LAST_LANE) return _createFish(this, record, LANES[record.path]);
    const here = this.sameScene();
    CommonUtil.loadJson(this.getPathRes(record.path), (path: Path) => {
      if (here()) _createFish(this, record, path);
    });
  }

  /** Lays a tide out into fish that the schedule brings. */
  createFishArray(tide: KKFISHTIDEDETAILINFO, caught: number[]): void {
    // Fish of this tide that are already caught must be known before its records are released, so
    // that `mayHatch` refuses them.
    for (const id of caught) this._dieList.add(id);
    if (tide.tide_type === LANES_TIDE) {
      // Nothing is created yet: `bringFish` takes at most two records from this list per call,
      // once their time has come.
      GameModel.fishMapExt.push(...laneTide(tide));
      return;
    }
    const here = this.sameScene();
    CommonUtil.loadJson(`common/dataVORN/fishArray_${tide.tide_type === 4 ? 1 : 2}`, (places: Formation) => {
      if (here()) GameModel.fishMapExt.push(...figureTide(tide, places));
    });
  }

  /**
   * The id, type and `fishTypeData` must be set before, since the layer, the registration and the
   * task sign depend on them.
   */
  addFish(fish: FishEntity): void {
    this.fishLayer.add(fish.node, layerOfType(fish.type));
    if (fish.fishShadow) this.shadowLayer.add(fish.fishShadow);
    fish.setShadowVisible(this._bHasShadow);
    GameEntityModel.pushFish(fish.id, fish.node);
    if (this.marksTasks) markTaskFish(fish, this.taskSign);
  }

  showTaskFish(): void {
    const fresh = !this.marksTasks;
    this.marksTasks = GameModel.isLimitTimeTask;
    // Marks the fish that are already here; later ones get their sign in `addFish`. The call is
    // skipped if the marks were already on.
    if (fresh) markAll(this.taskSign);
  }
  hideTaskFish(): void {
    this.marksTasks = false;
    unmarkAll();
  }

  // ---- how they are found

  getFishPos = finding.getFishPos;
  getFishByPos = finding.getFishByPos;
  getAllFishOfCircle = finding.getAllFishOfCircle;
  _getCircleFish = finding.getCircleFish;
  _getAllFishIdByType = finding.getAllFishIdByType;
  getCirList = finding.getCirList;
  randomAarray = finding.randomAarray;

  // ---- how they are hit

  hitSpeFish = reportCompanions;

  /** A ship at one of its stations takes the fish around it. */
  shipHitFish(station: number): void {
    const reach = 256 * WindowUtil.SCALE_X;
    // The circle is centred on its station, but its radius is a whole station width. At a scale of
    // 1, station 1 has its centre at 128 and reaches to 384, and station 2 has its centre at 384
    // and starts at 128, so neighbours overlap.
    const f = finding.getCircleFish({ x: reach * (station - 0.5), y: WindowUtil.DEVICE_H / 2 }, reach);
    dispatchEvent(AppEvent.REQ_PIRATE_SHIP, { a: 2, id: GameModel.curSelPirateInfo.id, t: station, f });
  }

  playBulletThroEffect({ x, y }: Point, angle: number): void {
    this.spark(this.bulThroEffect, { x, y }, angle, 0.2);
  }
  playArmsHitEffet(at: Point, angle: number): void {
    this.spark(this.armsEffect, at, angle, 0.4);
  }
  private spark(effect: () => Node, { x, y }: Point, angle: number, seconds: number): void {
    const node = effect();
    node.setPosition(x, y);
    node.angle = angle;
    // The effect lies in the turned layer, so position and angle are those of the field and not of
    // the window.
    this.bgLayer.add(node);
    node.run(sequence(wait(seconds), removeSelf()));
  }
  /** A spent bullet, after its explosion. */
  putBullet(bullet: Node): void {
    bullet.destroy();
  }

  // ---- how they are caught

  onPlayerCatchFish = (caught: KKCATCHFISHINFO): void => showCatch(this, caught);
  removeFishById = (id: number): void => removeBoss(this, id);
  onHitFishDropPropWithoutDie = (userId: number, fishId: number, award: AwardMap): void => dropProps(this, userId, fishId, award);
}
