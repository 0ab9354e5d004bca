import { Component, contains, isValid, type Label, mouse, type Node, type Sprite, type TouchEvent } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { log, toJson } from '#platform';
import { make, type Template } from '../Common/template.ts';
import { GameConfig } from '../Config/GameConfig.ts';
import type { FishRow } from '../Config/rows.ts';
import { FISH } from '../Core/AppDef.ts';

declare module '#main/Event/EventTable' {
  interface Events {
    /** Number of the fish that should swim along the path. */
    NTF_CREATE_FISH: number;
  }
}

/** These fish never swim alone. */
const LEFT_OUT = [FISH.MOON_CAKE, FISH.RIDDLE, 380, 390];

export class FishItem extends Component {
  fishRes!: Label;
  fishSp!: Sprite;
  private row: FishRow | null = null;

  get oInfo(): FishRow | null {
    return this.row;
  }
  set oInfo(row: FishRow) {
    this.row = row;
    this.fishRes.text = String(row.res);
    CommonUtil.updateSpriteFrame(this.fishSp, `common/taskVORN/iconVORN/task_icon_fish${row.res}_vorn`);
  }
}

/** Lets the user choose a fish to test a path. */
export class FishChooseLayer extends Component {
  bg!: Node;
  container!: Node;
  item!: Template;

  override onLoad(): void {
    for (const type of ['down', 'up', 'move', 'wheel'] as const) mouse.on(this.node, type, event => event.stopPropagation());
    for (const type of ['start', 'move'] as const) this.node.on(type, event => event.stopPropagation(), this);
    this.node.on('start', ({ point }) => log(`FishChooseLayer >>> ${toJson(point)}`), this);
    this.node.on('end', this.onTouchEnd, this);
    GameConfig.init(() => isValid(this) && this.fill());
  }
  private fill(): void {
    const shown = new Set(LEFT_OUT);
    for (const row of Object.values(GameConfig.fishConfig)) {
      if (shown.has(row.res)) continue;
      shown.add(row.res);
      this.container.add(make(this.item)).get(FishItem)!.oInfo = row;
    }
  }

  private onTouchEnd(event: TouchEvent): void {
    event.stopPropagation();
    const box = this.bg.worldBox();
    if (!contains(box, event.startPoint) && !contains(box, event.point)) this.onClose();
  }
  onClick({ target }: { target: Node }): void {
    const row = target.get(FishItem)?.oInfo;
    if (row) dispatchEvent('NTF_CREATE_FISH', row.res);
  }
  onClose(): void {
    this.node.destroy();
  }
}
