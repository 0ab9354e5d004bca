/*
 * Animates one shell between two looks, open with its prize and closed. showAward and closeShell
 * both go through look, which also turns off the light and the selection. The owner therefore has
 * to call setTouchEnable(true) after a change before the player can select the shell, and a click
 * then reports the option number given to setCallback.
 */
import { type Button, Component, curve, ease, escapeRich, type Node, repeat, rotateTo, scaleTo, sequence } from '#engine';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import type { CommonAwardItem } from '../../../Common/Awards/CommonAwardItem.ts';
import { termOf } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { Amounts } from '../../../Net/Web/types.ts';

/** Shows an award. The duration of a turret is shown after its name. */
function fillSlot(slot: CommonAwardItem, [key, amount]: [string, number]): void {
  const prop = GameConfig.getTaskAwardIconResByKey(key);
  const term = termOf(prop);
  slot.show(key, amount, !!prop);
  slot.bar.active = false;
  slot.count.text = `x${MoneyUtil.getCalculateMoney(amount)}`;
  // The label reads tags, so the name is escaped. Without a term, the second part is left out
  // completely.
  slot.propName.text = `<color=#ffffff>${escapeRich(prop?.name ?? '')}</color>${term && `<color=#fdff5d>(${term})</c>`}`;
}

/** One of the three shells. It is open and shows its awards, or it is closed and can be selected. */
export class ActiveShell extends Component {
  button!: Button;
  awardNode!: AwardStrip;
  shellOpen!: Node;
  lid!: Node;
  shellOpenLight!: Node;
  shellClose!: Node;
  shellSelect!: Node;
  /**
   * Does nothing until setCallback replaces it, so onClick can call it without a check.
   */
  private picked = (): void => {};

  setCallback(callback: (option: number) => void, option: number): void {
    this.picked = () => callback(option);
  }

  onClick(): void {
    // Shakes for 4 × 0.2 + 0.05 = 0.85, which is shorter than the wait of 1 before ActiveShellDraw
    // opens the shell.
    this.shellClose.run(sequence(repeat(4, sequence(rotateTo(0.1, 7), rotateTo(0.1, -7))), rotateTo(0.05, 0)));
    this.picked();
  }

  showAward(award: Amounts | undefined, picked = false): void {
    this.awardNode.fill(Object.entries(award ?? {}), fillSlot);
    this.look(true);
    // Has to come after look, which turns the light off.
    this.shellOpenLight.active = picked;
    // Both start at 0.3 and grow together; backOut takes them slightly past their final size
    // before they settle.
    this.lid.scaleY = this.awardNode.node.scale = 0.3;
    this.lid.run(ease(curve.backOut, scaleTo(0.35, 1)));
    this.awardNode.node.run(ease(curve.backOut, scaleTo(0.35, 0.9)));
  }

  closeShell(): void {
    this.look(false);
    this.shellClose.scaleY = 1.2;
    this.shellClose.run(ease(curve.backOut, scaleTo(0.2, 1)));
  }

  setTouchEnable(enabled: boolean): void {
    this.button.enabled = this.shellSelect.active = enabled;
  }

  private look(open: boolean): void {
    this.shellOpen.active = open;
    this.shellClose.active = !open;
    this.shellOpenLight.active = false;
    this.setTouchEnable(false);
  }
}
