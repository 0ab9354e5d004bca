import {
  Component,
  call,
  fadeIn,
  fadeOut,
  fadeTo,
  instantiate,
  moveTo,
  type Node,
  parallel,
  resources,
  scaleTo,
  sequence,
  Ticket,
  wait,
} from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { AppEvent } from '../../Core/AppEvent.ts';
import { PREFAB } from '../../Core/AppRes.ts';
import { loadNeeded } from './Room/needed.ts';
import type { WorldBossBgAction } from './WorldBoss/WorldBossBgAction.ts';

/** The map of the sea god's temple, and the map of the sea above the temple. */
const TEMPLE = 5;
const ABOVE = 4;

const SLIDE = 3;
const DIMMING = 1;
/** How far the sea moves while the view approaches the temple. */
const DIVE = { x: 210, y: 92 };
/** Distance between the wave and the edge of the new background that follows it. */
const AHEAD = 80;

/** Maximum time for loading the background, in seconds. After that, the room is shown without it. */
const PATIENCE = 4;

const PICTURES = ['harbour', 'wreck', 'ruins', 'abyss'].flatMap(sea =>
  ['far', 'middle', 'near', 'plant'].map(layer => `sea/${sea}/${layer}`),
);

/** The background behind the fish, and the transitions between two backgrounds. */
export class Backdrop extends Component {
  bgSprite!: Node;
  /** Contains the temple of the sea god. */
  otherBg!: Node;
  /**
   * Plain water that covers the room until the background has loaded. It can't be loaded in advance, because only the server
   * knows the current map.
   */
  cover!: Node;
  private _curMapId = -1;
  private loads = new Ticket();
  private sliding: (() => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    this.scheduleOnce(this.uncover, PATIENCE);
  }

  /** Shows the map when the player has entered the room or reconnected. */
  onCreateScene(map: number): void {
    this._curMapId = map;
    this.settle();
    if (map === TEMPLE) return this.switchBossScene(false);
    this.load(map, sea => {
      this.closeBossScene(false);
      this.put(sea);
      this.uncover();
      // the table changes to the other seas
      resources.whenIdle(() => this.node.valid && resources.fetch(PICTURES));
    });
  }
  private uncover(): void {
    const { cover } = this;
    if (!cover.valid) return;
    cover.run(
      sequence(
        fadeOut(0.4),
        call(() => cover.destroy()),
      ),
    );
  }

  /** Changes to the next map, and continues auto fire afterwards. */
  onSwitchScene(map: number): void {
    const last = this._curMapId;
    this._curMapId = map;
    this.settle();
    let seconds = SLIDE;
    if (map === TEMPLE) this.switchBossScene(last === ABOVE);
    else if (map === ABOVE && last === TEMPLE) {
      this.closeBossScene();
      seconds = 4;
    } else {
      this.closeBossScene(false);
      this.load(map, sea => this.slide(sea));
    }
    this.scheduleOnce(this.resumeFire, seconds);
  }
  private resumeFire(): void {
    dispatchEvent(AppEvent.NTF_AUTO_FIRE);
  }

  setBgLayerGrey = (fade = false): void => this.shade(125, fade);
  setBgLayerColorNormal = (fade = false): void => this.shade(255, fade);
  private shade(opacity: number, fade: boolean): void {
    this.bgSprite.stop(DIMMING);
    if (fade) this.bgSprite.run(fadeTo(0.3, opacity), DIMMING);
    else this.bgSprite.opacity = opacity;
  }

  private load(map: number, done: (sea: Node) => void): void {
    loadNeeded(`game/bgVORN/sea${map}`, this.stays(), prefab => done(instantiate(prefab)));
  }
  /** Returns a function that tells whether the table still has the same background. */
  private stays(): () => boolean {
    const mine = this.loads.next();
    return () => mine.current && this.node.valid;
  }
  private put(sea: Node): void {
    this.bgSprite.destroyChildren();
    this.bgSprite.add(sea);
  }

  private slide(sea: Node): void {
    const { bgSprite } = this;
    sea.x = WindowUtil.DESIGN_W;
    bgSprite.add(sea);
    CommonUtil.loadPrefab('game/prefabVORN/prefab_switch_scene_wave', prefab => {
      if (!sea.valid || !this.sliding) return;
      const wave = instantiate(prefab);
      wave.x = WindowUtil.DESIGN_W / 2 - AHEAD;
      bgSprite.add(wave, 1);
    });
    this.sliding = () => {
      this.sliding = null;
      for (const other of [...bgSprite.children]) if (other !== sea) other.destroy();
      sea.x = 0;
      this.resetBgNode(bgSprite);
    };
    bgSprite.run(
      sequence(
        moveTo(SLIDE, bgSprite.x - WindowUtil.DEVICE_W, bgSprite.y),
        call(() => this.settle()),
      ),
    );
  }
  /** Completes a running transition at once. */
  private settle(): void {
    this.sliding?.();
  }
  /** Resets the position and the size to those of the window. */
  private resetBgNode(node: Node): void {
    node.stopAll();
    node.setPosition(WindowUtil.DEVICE_W / 2, WindowUtil.DEVICE_H / 2);
    node.scaleX = WindowUtil.SCALE_X;
    node.scaleY = WindowUtil.SCALE_Y;
    node.opacity = 255;
  }

  private switchBossScene(animate = true): void {
    loadNeeded(PREFAB.WORLD_BOSS_SCENE, this.stays(), prefab => {
      this.closeBossScene(false);
      const temple = instantiate(prefab);
      this.otherBg.add(temple);
      this.uncover();
      const begin = (): void => temple.components.find((c): c is WorldBossBgAction => 'playStart' in c)?.playStart();
      if (!animate) return begin();
      const { SCALE_X, SCALE_Y } = WindowUtil;
      const { x, y } = this.bgSprite;
      this.bgSprite.run(
        parallel(scaleTo(2, 1.5 * SCALE_X, 1.5 * SCALE_Y), moveTo(2, x - DIVE.x * SCALE_X, y - DIVE.y * SCALE_Y), fadeTo(2, 200)),
      );
      temple.opacity = 0;
      temple.run(sequence(wait(2), fadeIn(1), call(begin)));
    });
  }
  /** Removes the temple. With `animate`, the view moves up to the sea above it. */
  private closeBossScene(animate = true): void {
    const { bgSprite, otherBg } = this;
    const clear = (): void => {
      this.resetBgNode(otherBg);
      otherBg.destroyChildren();
    };
    if (!animate) {
      this.resetBgNode(bgSprite);
      return clear();
    }
    this.load(ABOVE, sea => this.put(sea));
    const { DEVICE_W, DEVICE_H, SCALE_X, SCALE_Y } = WindowUtil;
    const up = call(() => {
      clear();
      bgSprite.run(parallel(scaleTo(2, SCALE_X, SCALE_Y), moveTo(2, DEVICE_W / 2, DEVICE_H / 2), fadeIn(2)));
    });
    otherBg.run(sequence(fadeOut(2), up));
  }
}
