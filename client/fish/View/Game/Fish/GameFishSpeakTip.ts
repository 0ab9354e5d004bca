import { Component, type Label, type Node, type Point, view } from '#engine';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { WIDE_SHIFT } from '../NavigateLayer.ts';
import { edge } from '../Spot.ts';

/** Space on both sides of the text. */
const MARGIN = 22;

const within = (value: number, least: number, most: number): number => Math.min(Math.max(value, least), most);
/** How far to move a part of an axis, so that it keeps a distance from both edges of the window. */
const shiftInto = (from: number, size: number, length: number, distance: number): number =>
  within(from, distance, length - distance - size) - from;

/** The speech bubble of a fish. Its width depends on the text. */
export class GameFishSpeakTip extends Component {
  txt!: Label;
  bubble!: Node;
  /** Contains the bubble with its pointer and text. */
  all!: Node;

  setSpeakString(text: string): void {
    this.txt.text = text;
    this.bubble.width = this.txt.node.width + 2 * MARGIN;
  }
  /** @unused */
  getTxtLabel = (): Label => this.txt;

  /**
   * While the fish is visible, this keeps the bubble in the window and away from the plates and buttons at its edges. It leaves
   * the window together with the fish.
   */
  override update(): void {
    const { node, bubble, all } = this;
    all.setPosition(0, 0);
    const fish = node.toWorld();
    const { x, y, width, height } = bubble.worldBox();
    const outside: Point = { x: within(fish.x, 0, view.width) - fish.x, y: within(fish.y, 0, view.height) - fish.y };
    const shift = {
      x: shiftInto(x + outside.x, width, view.width, GameConfig.getSuitPosX(edge(), WIDE_SHIFT)),
      y: shiftInto(y + outside.y, height, view.height, edge()),
    };
    const to = node.toLocal({ x: fish.x + shift.x, y: fish.y + shift.y });
    all.setPosition(to.x, to.y);
  }
}
