import { isValid, type Node, type Sprite } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { ENUM_NOBILITY_POSITION } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';

const DIGITS = 'hall/nobility/upgrade_vorn';
const PRIVILEGES = '2';

/** Tells the player about a higher noble level, or that the noble status is active again. */
export class NobilityUpGrade extends BaseDialog {
  /** The titles, by type of change. The types are counted from 1. */
  titles: Node[] = [];
  /** The new level in front of its rays, and to its left the previous one with an arrow. */
  levels!: Node;
  rise!: Node;
  before!: Sprite;
  after!: Sprite;

  onRefresh(change?: Events['VIEW_OPEN_NOBILITY_UPGRADE_DIALOG']): void {
    if (!change) return;
    const level = change.level || 1;
    const { before = level - 1 } = change;
    this.rise.active = before !== level;
    if (!this.rise.active) this.levels.x = 0;
    for (const [i, title] of this.titles.entries()) title.active = (change.type || 1) === i + 1;
    CommonUtil.loadSpriteAtlas(DIGITS, digits => {
      if (!isValid(this)) return;
      this.before.frame = digits.get(`upgrade_vorn_${before}`);
      this.after.frame = digits.get(`upgrade_vorn_${level}`);
    });
  }

  onClickCallBack(_event: unknown, button: string): void {
    if (button === PRIVILEGES) dispatchEvent(AppEvent.WEB_GET_NOBLE_LEVEL_INFO, ENUM_NOBILITY_POSITION.kUpgrade);
    this.onClose();
  }
  override onClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_NOBILITY_UPGRADE_DIALOG);
  }
}
