import type { Node } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { tellNotFetched } from '#main/Util/notFetched';
import { code } from '#platform';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { KKFISHINFO, KKFISHTIDEDETAILINFO } from '../../../Core/AppDef.ts';
import { FISH_MUSIC_FISH_TIDE_COME } from '../../../Core/AppRes.ts';
import { type Formation, formationFile } from '../../../Core/Def/tides.ts';
import { FishEntity } from '../../../FishEntity.ts';
import { GameEntityModel } from '../../../Models/GameEntityModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { GameLayer } from '../GameLayer.ts';
import type { Member } from '../RoomLayer.ts';
import { fishOfTide } from './formations.ts';
import { _createFish, layerOfType } from './hatch.ts';
import { LANES, LAST_LANE, type Path } from './paths.ts';
import { markAll, markTaskFish, unmarkAll } from './taskSigns.ts';

/** Adds fish to the play field, and removes them. */
export class FishField implements Member {
  shadowLayer!: Node;
  fishLayer!: Node;
  taskSign!: () => Node;

  /** Fish that must not appear again on this map. */
  readonly _dieList = new Set<number>();
  private _bHasShadow = true;
  private marksTasks = false;
  private told = false;

  constructor(private field: GameLayer) {}

  enter(): void {
    this._bHasShadow = true;
  }
  clear(): void {
    this.hideTaskFish();
    this._dieList.clear();
    GameEntityModel.removeAllFish();
    this.fishLayer.destroyChildren();
    this.shadowLayer.destroyChildren();
  }

  /** Returns a function that tells whether the room still shows the same scene. Use it when something has loaded. */
  sameScene(): () => boolean {
    const here = this.field.sameVisit();
    const { start_ms } = GameModel.sceneTime;
    return () => here() && start_ms === GameModel.sceneTime.start_ms;
  }

  // ---- maps

  onCreateScene = (map: number): void => {
    this._bHasShadow = GameConfig.getHasShadow(map);
  };
  /** Makes the previous fish leave quickly when the map changes. */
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
    GameEntityModel.clearAllFishs();
  }

  // ---- adding fish

  mayHatch = ({ fish_id }: KKFISHINFO): boolean => !this._dieList.has(fish_id) && !GameEntityModel.checkFishValid(fish_id);

  getPathRes = (id: number): string => `game/dataVORN/path/path${id}`;

  createFish = (record: KKFISHINFO): void => {
    if (!this.mayHatch(record)) return;
    if (record.path <= LAST_LANE) return _createFish(this.field, record, LANES[record.path]);
    const here = this.sameScene();
    const path = this.getPathRes(record.path);
    const swim = (points: Path): void => {
      if (here()) _createFish(this.field, record, points);
    };
    CommonUtil.loadJson(path, swim, () => here() && this.tellMissing(path));
  };
  /** Without the script that contains the swim paths, hardly any fish appear until the game is restarted. */
  private tellMissing(path: string): void {
    if (this.told || !code.isSpoiled()) return;
    this.told = true;
    tellNotFetched(path);
  }

  createToolsFish = (record: KKFISHINFO, path: Path): void => {
    if (path.length) _createFish(this.field, record, path);
  };

  /** Adds the fish of a wave to the schedule. */
  createFishArray = (tide: KKFISHTIDEDETAILINFO, caught: number[]): void => {
    for (const id of caught) this._dieList.add(id);
    const add = (formation: Formation): void => void GameModel.fishMapExt.push(...fishOfTide(tide, formation));
    const file = formationFile(tide.tide_type);
    if (!file) return add({});
    const here = this.sameScene();
    CommonUtil.loadJson(file, (formation: Formation) => {
      if (here()) add(formation);
    });
  };

  addFish = (fish: FishEntity): void => {
    this.fishLayer.add(fish.node, layerOfType(fish.type));
    if (fish.fishShadow) this.shadowLayer.add(fish.fishShadow);
    fish.entrance?.play(this.shadowLayer, fish);
    fish.setShadowVisible(this._bHasShadow);
    GameEntityModel.pushFish(fish.id, fish.node);
    if (this.marksTasks) markTaskFish(fish, this.taskSign);
  };

  showTaskFish = (): void => {
    const fresh = !this.marksTasks;
    this.marksTasks = GameModel.isLimitTimeTask;
    if (fresh) markAll(this.taskSign);
  };
  hideTaskFish = (): void => {
    this.marksTasks = false;
    unmarkAll();
  };
}
