import {
  Component,
  contains,
  curve,
  ease,
  endsTyping,
  type Node,
  now,
  type Point,
  scaleTo,
  showWhenPainted,
  type TouchEvent,
} from '#engine';
import { BaseEvent } from '../Core/BaseEvent.ts';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '../Core/BaseRes.ts';
import { DialogManager } from '../DialogManager.ts';
import { dispatchEvent } from '../Event/EventWrapper.ts';
import { MusicUtil } from '../Util/MusicUtil.ts';

/** Seconds in which the panel grows to its full size. */
const GROWTH = 0.2;

/**
 * A dialog. It blocks touches on everything below. A tap outside its panel or the back key closes it, but while the player types,
 * the first one only ends the typing.
 */
export class BaseDialog extends Component {
  /** The visible panel. */
  container: Node | null = null;
  touchBlankClose = true;
  needEnterAnim = true;
  /** Whether the back key closes this dialog. */
  physicsBack = true;
  /** The time in ms at which the panel appears. On a slow phone, its texts have to be painted first. */
  appears = 0;
  /** The current touch was not meant for this dialog: it has closed the phone's keyboard, or is the second half of a double tap. */
  private isStray = false;

  override onLoad(): void {
    super.onLoad();
    this.initTouchEvent();
    if (this.physicsBack) DialogManager.pushDialog(this, this.onPhysicsBack);
  }

  override onEnable(): void {
    super.onEnable();
    this.enterAnim();
  }

  onPhysicsBack(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
    this.onClose();
  }

  enterAnim(): void {
    const { container } = this;
    if (!this.needEnterAnim || !container) return;
    container.scale = 0;
    this.appears = Number.POSITIVE_INFINITY;
    showWhenPainted(container, () => {
      this.appears = now();
      container.run(ease(curve.backOut, scaleTo(GROWTH, 1)));
    });
  }

  /** Asks the host that opened this dialog to close it. */
  onClose(): void {
    dispatchEvent(BaseEvent.CLOSE_DIALOG, this.node);
    dispatchEvent(BaseEvent.MTF_CLOSE_LOGIN_DIALOG, this.node);
  }

  initTouchEvent(): void {
    this.node.on('start', this.touchStart, this);
    this.node.on('end', this.touchEnd, this);
  }

  private isInContainer(point: Point): boolean {
    return !!this.container && contains(this.container.worldBox(), point);
  }
  private touchStart(e: TouchEvent): void {
    e.stopImmediate();
    this.isStray = endsTyping() || now() < this.appears + GROWTH * 1000;
  }
  private touchEnd(e: TouchEvent): void {
    e.stopImmediate();
    if (!this.container || !this.touchBlankClose || this.isStray) return;
    // a list swallows the start of a touch, so check the start point at the end
    if (!this.isInContainer(e.startPoint) && !this.isInContainer(e.point)) this.onClose();
  }
}
