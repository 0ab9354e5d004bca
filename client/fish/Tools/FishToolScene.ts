import { Component, contains, type EditBox, keys, type Label, type MouseEvent, mouse, type Node, type Point } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { log } from '#platform';
import { make, type Template } from '../Common/template.ts';
import { hearWhileAlive } from '../Common/whileAlive.ts';
import { GameConfig } from '../Config/GameConfig.ts';
import { KKFISHINFO } from '../Core/AppDef.ts';
import { GameModel } from '../Models/GameModel.ts';
import type { Path } from '../View/Game/Fish/paths.ts';
import type { GameLayer } from '../View/Game/GameLayer.ts';
import { Road, type Sample } from './Road.ts';
import { ToolWebManager } from './ToolWebManager.ts';

enum MouseButton {
  left,
  right = 2,
}
const [MIN_SCALE, MAX_SCALE, ZOOM_STEP] = [0.3, 1, 0.05];
const SAMPLES = 800;
const DISTANCE = 6;
/** This fish is only used in groups and under crowns. */
const RIDER = 127;

/**
 * The editor for swim paths. It draws a curve through the clicked points, tests it with a fish, and sends it to the local server.
 */
export class FishToolScene extends Component {
  /** Its origin is that of the play field, and its scale is the zoom. */
  mainLayer!: Node;
  redPoint!: Template;
  whitePoint!: Template;
  chooseLayer!: Template;
  gameLayer: GameLayer | null = null;
  fileName!: EditBox;
  status!: Label;

  private _nControllPoints: Node[] = [];
  private _nComputePoints: Node[] = [];
  private _oComputePos: Sample[] = [];
  /** Index of the control point that is being dragged. */
  private _index = -1;
  private _nextFishId = 1;

  override onLoad(): void {
    this._nComputePoints = Array.from({ length: SAMPLES }, () => this.mainLayer.add(make(this.whitePoint), 2));
    this.updateLine();
    this.zoomTo(this.mainLayer.scale);
    mouse.on(this.node, 'down', this.onMouseDown, this);
    mouse.on(this.node, 'move', this.onMouseMove, this);
    mouse.on(this.node, 'up', () => (this._index = -1), this);
    mouse.on(this.node, 'wheel', this.onMouseWheel, this);
    keys.on(this.onKeyDown, this);
    hearWhileAlive(this, { NTF_CREATE_FISH: data => this.createFish(data) });
  }
  override onDestroy(): void {
    mouse.off(this.node, this);
    keys.off(this);
  }

  private onMouseDown({ point, button }: MouseEvent): void {
    const at = this.mainLayer.toLocal(point);
    const hit = this._nControllPoints.findIndex(dot => contains(dot.box(), at));
    if (button === MouseButton.left && hit >= 0) this._index = hit;
    else if (button === MouseButton.left) {
      const dot = this.mainLayer.add(make(this.redPoint), 3);
      dot.setPosition(at.x, at.y);
      this._nControllPoints.push(dot);
    } else if (button === MouseButton.right && hit >= 0) this._nControllPoints.splice(hit, 1)[0].destroy();
    this.updateLine();
  }
  private onMouseMove({ point }: MouseEvent): void {
    if (this._index < 0) return;
    const { x, y } = this.mainLayer.toLocal(point);
    this._nControllPoints[this._index]?.setPosition(x, y);
    this.updateLine();
  }
  private onMouseWheel({ wheel }: MouseEvent): void {
    const { scale } = this.mainLayer;
    if (wheel < 0 && scale <= MAX_SCALE) this.zoomTo(scale + ZOOM_STEP);
    if (wheel > 0 && scale >= MIN_SCALE) this.zoomTo(scale - ZOOM_STEP);
  }
  /** Zooms while the play field stays in the centre. */
  private zoomTo(scale: number): void {
    this.mainLayer.scale = Math.round(scale * 100) / 100;
    this.mainLayer.setPosition((-WindowUtil.DEVICE_W / 2) * scale, (-WindowUtil.DEVICE_H / 2) * scale);
  }
  private onKeyDown(key: string): void {
    if (key === 'y') this.onPreview();
    if (key === 'c') this.onClear();
  }

  onPreview(): void {
    log('预览>>>>>>>');
    this.node.child('chooseLayer')?.destroy();
    this.node.add(make(this.chooseLayer)).name = 'chooseLayer';
  }
  onClear(): void {
    log('清除路径');
    for (const dot of this._nControllPoints.splice(0)) dot.destroy();
    this.updateLine();
  }
  onSave(): void {
    const path = this.path();
    if (!path.length) this.status.text = '请先点出至少三个控制点';
    else
      ToolWebManager.getInstance().sendSavePathData(this.fileName.text, path, ({ code, url, reason }) => {
        if (this.node.valid) this.status.text = code === 0 ? `已保存 ${url}` : `保存失败 ${reason}`;
      });
  }

  updateLine(): void {
    const knots = this._nControllPoints.map(({ x, y }) => ({ x, y }));
    this._oComputePos = knots.length < 3 ? [] : new Road().spline_create(knots, SAMPLES);
    for (const [i, dot] of this._nComputePoints.entries()) {
      const { x = 0, y = 0 } = this._oComputePos[i] ?? {};
      dot.active = x !== 0 && y !== 0;
      dot.setPosition(x, y);
    }
  }

  /** Keeps the first and the last point, and removes points that are too close to each other. */
  _screenDot<T extends Point>(points: T[], distance = DISTANCE): T[] {
    const last = points.length - 1;
    const kept = points.slice(0, 1);
    for (let i = 1; i < last; i++) {
      const from = points[i];
      const far = points.findIndex(({ x, y }, j) => j > i && j < last && Math.hypot(x - from.x, y - from.y) >= distance);
      if (far < 0) continue;
      kept.push(points[far]);
      i = far;
    }
    return last > 0 ? [...kept, points[last]] : kept;
  }
  _formatPath(samples: Sample[]): Path {
    const short = (value: number): number => Math.round(value * 10) / 10;
    return samples.map(({ x, y, rad }) => [short(x), short(y), short(rad)]);
  }
  private path(): Path {
    return this._formatPath(this._screenDot(this._oComputePos));
  }

  private createFish(res: number): void {
    const [type] = Object.entries(GameConfig.fishConfig).find(([, row]) => row.res === res) ?? [];
    const fish = { fish_type: Number(type), sub_type: RIDER, fish_id: this._nextFishId++, start_time: GameModel.passTime / 100 };
    this.node.child('chooseLayer')?.destroy();
    this.gameLayer?.createToolsFish(Object.assign(new KKFISHINFO(), fish), this.path());
  }
}
