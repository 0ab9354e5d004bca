import { Component, type Label, type Node, type Point, type Rect, view } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { WIDE_SHIFT } from '../NavigateLayer.ts';
import { centred, edge, overlap, placed, Spot, times } from '../Spot.ts';

/** Space on both sides of the text. */
const MARGIN = 22;

/** The area around a turret that its barrel can cover. */
const BARREL = centred(216, 216);

/** How fast an open bubble moves away from a panel or a barrel, in px/s. */
const PACE = 300;

const within = (value: number, least: number, most: number): number => Math.min(Math.max(value, least), most);
/** How far to move a part of an axis, so that it keeps a distance from both edges of the window. */
const shiftInto = (from: number, size: number, length: number, distance: number): number =>
  within(from, distance, length - distance - size) - from;

/** Moves a box up or down, towards the middle of the window, if a panel or a barrel would cover it. Returns the distance. */
function dodge(box: Rect): number {
  const barrels = GameConfig.posTurrets.map(at => placed(times(BARREL, WindowUtil.SCALE_FIT), at));
  let y = box.y;
  for (const other of [...Spot.fixedAreas(), ...barrels]) {
    if (!overlap({ ...box, y }, other)) continue;
    const isUpper = other.y + other.height / 2 > view.height / 2;
    const free = isUpper ? other.y - box.height : other.y + other.height;
    // beside a high panel, there is no space above or below it
    if (free >= edge() && free + box.height <= view.height - edge()) y = free;
  }
  return y - box.y;
}

/** The speech bubble of a fish. Its width depends on the text. */
export class GameFishSpeakTip extends Component {
  txt!: Label;
  bubble!: Node;
  /** Contains the bubble with its pointer and text. */
  all!: Node;

  /** The distance by which the bubble has moved away. It is null until the bubble appears. */
  private dodged: number | null = null;

  override onEnable(): void {
    super.onEnable();
    this.dodged = null;
  }

  setSpeakString(text: string): void {
    this.txt.text = text;
    this.bubble.width = this.txt.node.width + 2 * MARGIN;
  }
  /** @unused */
  getTxtLabel = (): Label => this.txt;

  /**
   * While the fish is visible, this keeps the bubble in the window and away from the plates, buttons, panels and barrels. It
   * leaves the window together with the fish.
   */
  override update(dt: number): void {
    const { node, bubble, all } = this;
    all.setPosition(0, 0);
    const fish = node.toWorld();
    const { x, y, width, height } = bubble.worldBox();
    const outside: Point = { x: within(fish.x, 0, view.width) - fish.x, y: within(fish.y, 0, view.height) - fish.y };
    const shift = {
      x: shiftInto(x + outside.x, width, view.width, GameConfig.getSuitPosX(edge(), WIDE_SHIFT)),
      y: shiftInto(y + outside.y, height, view.height, edge()),
    };
    const aim = dodge({ x: x + shift.x, y: y + shift.y, width, height });
    this.dodged = this.dodged === null ? aim : within(aim, this.dodged - PACE * dt, this.dodged + PACE * dt);
    shift.y += this.dodged;
    const to = node.toLocal({ x: fish.x + shift.x, y: fish.y + shift.y });
    all.setPosition(to.x, to.y);
  }
}
