import type { Button, Label, Node, TouchEvent } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { prompt } from '../../Common/prompt.ts';
import { GameConfig } from '../../Config/GameConfig.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import type { EnergyOffer } from '../../Core/Event/data.ts';
import { GuidedDialog } from './GuidedDialog.ts';
import { STEPS } from './guideSteps.ts';

/**
 * Lets the player choose the metal of a warhead that is made from energy. Initially it selects the best one that the player can
 * pay for.
 */
export class WarheadChooseDlg extends GuidedDialog {
  /** Parts of the rows for each metal, starting with bronze. */
  buttons: Button[] = [];
  costs: Label[] = [];
  covers: Node[] = [];
  selection!: Node;
  ownEnergy!: Label;

  protected override step = STEPS.choose;
  private chosen = -1;
  private energy = 0;

  refreshView({ list, count }: EnergyOffer): void {
    this.energy = count;
    this.ownEnergy.text = MoneyUtil.getCalculateMoney(count);
    for (const [i, button] of this.buttons.entries()) {
      this.costs[i].text = MoneyUtil.getCalculateMoney(list[i]);
      button.enabled = list[i] <= count;
      this.covers[i].active = !button.enabled;
    }
    this.choose(this.buttons.findLastIndex(button => button.enabled));
  }
  private choose(index: number): void {
    this.chosen = index;
    this.selection.active = index >= 0;
    if (index >= 0) this.selection.x = this.buttons[index].node.x;
  }
  onClickWarhead(_event: TouchEvent, index: string): void {
    this.choose(Number(index));
  }
  onClickCompound(): void {
    const { chosen: index, energy: myCount } = this;
    if (index < 0) return prompt('当前弹头能量不足，快去积攒一些吧！');
    this.endStep();
    dispatchEvent(AppEvent.VIEW_OPEN_WARHEAD_FRAGMENT_SYN, { index, myCount, whKey: GameConfig.warheadConfig[index].key });
    this.onClose();
  }
}
