/*
 * Compares the agreement in force with the one just selected and keeps the selection until the
 * player confirms. Confirming only opens the second confirmation with that selection; nothing is
 * sent from here.
 */
import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { amountText, type Choice, ENUM_ADDIT_TYPE } from './agreements.ts';

/**
 * Value 1 stands for the limit on a day's winnings here, hence the local name.
 */
const { rest: wins, lose, freeze } = ENUM_ADDIT_TYPE;
const NAMES: Record<number, string> = {
  [wins]: '单日最大获得游戏豆上限',
  [lose]: '单日最大目标损失',
  [freeze]: '暂时冻结捕鱼游戏',
};
const RED = 0xff1402;

/**
 * The order matters. Going from `freeze` to `lose` gives the first note, because the new type is
 * tested before the current one.
 */
function noteOf(now: number, next: number): string {
  if (next === lose) return '仅当日生效';
  if (next === freeze || now === freeze) return '约定后立即生效，不可修改';
  return now ? '约定后次日生效，隔日可以进行修改' : '约定后立即生效，隔日可以进行修改';
}

/** Shows the current agreement next to the new one. */
export class AgreeConfirmView extends BaseDialog {
  nowText!: Label;
  nowAmount!: Label;
  newText!: Label;
  newAmount!: Label;
  note!: Label;
  private _choice: Choice | null = null;

  refresh({ nowAgree, selectAgree }: Events['VIEW_OPEN_AGREE_CONFIRM_LAYER']): void {
    this._choice = selectAgree;
    this.nowText.text = NAMES[nowAgree.type] ?? '无';
    this.nowAmount.text = amountText(nowAgree);
    // Type 0 means that there is no agreement, so there is no amount to show.
    this.nowAmount.node.active = nowAgree.type !== 0;
    this.newText.text = selectAgree.type === lose ? '约定值' : NAMES[selectAgree.type];
    this.newAmount.text = amountText(selectAgree);
    this.note.text = noteOf(nowAgree.type, selectAgree.type);
    if (selectAgree.type === lose) this.note.fill = RED;
  }

  onConfirmBtnClick(): void {
    // Without a preceding `refresh` there is no choice, and the button merely closes the dialog.
    if (this._choice) dispatchEvent(AppEvent.VIEW_OPEN_ANTI_SEC_CONFIRM, this._choice);
    this.onClose();
  }
}
