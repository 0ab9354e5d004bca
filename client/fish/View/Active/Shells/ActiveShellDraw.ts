/*
 * Runs the shell game from the shuffle to the prize. refreshData shows the prizes, moves the
 * shells together and apart again, and then allows a selection. selectShell sends it to the
 * server, and the answer in _showAward opens the selected shell, then the others, and finally
 * announces the prize. If the answer is lost, picking and isDrawn decide whether the player may
 * select again. Independently of this, messages about other winners are collected in a queue and
 * shown one by one.
 */
import { call, curve, ease, moveBy, moveTo, type Node, removeSelf, sequence, wait } from '#engine';
import { BlockingView } from '#main/Common/BlockingView';
import type { Events } from '#main/Event/EventTable';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { ShellPage, ShellWinner } from '../../../Net/Web/activities/types.ts';
import type { Amounts } from '../../../Net/Web/types.ts';
import type { ActiveShell } from './ActiveShell.ts';
import { ActiveShellHornItem } from './ActiveShellHornItem.ts';

const POLL = 10;
export const DRAWN = '奖励已领取，请等待下一次开奖';

/** Shows three prizes, shuffles their shells, and lets the player select one. Only its button can close it. */
export class ActiveShellDraw extends BlockingView {
  shells: ActiveShell[] = [];
  drawTip!: Node;
  hornNode!: Node;
  /** Visible while there is no message about other winners. */
  hornIdle!: Node;
  hornItem!: () => Node;
  private activeId = -1;
  /** True until the server has answered the player's selection. */
  private picking = false;
  /** Whether the player has already selected a shell, according to the page below. */
  private isDrawn = false;
  /** The player's prize. It is announced when the shell has opened. */
  private prize: Amounts | null = null;
  /**
   * Each response adds its winners at the end, and _addHorn takes one from the front at a time.
   */
  private _hornTable: ShellWinner[] = [];

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_OPEN_SHELL_AWARD_INFO: data => this._showAward(data),
      NTF_CREATE_LUA_ACTIVE: ({ id, data }) => {
        if (id === this.activeId) this.isDrawn = !!(data as Partial<ShellPage>).state;
      },
      // If no selection is waiting for an answer, there is nothing to offer again.
      NTF_CATCHING_UP_ENDED: () => this.picking && this.offerAgain(),
      NTF_UPDATA_OPEN_SHELL_ACTIVE_HORN: data => this._hornTable.push(...(data ?? [])),
    });
    this.schedule(this._addHorn, 1);
  }
  override onDestroy(): void {
    super.onDestroy();
    // If the view is closed before the shells have finished opening, the prize is still announced
    // here. tellPrize clears it, so it isn't announced twice.
    this.tellPrize();
  }

  refreshData({ id, awards }: Events['VIEW_OPEN_SHELL_DRAW']): void {
    this.activeId = id;
    this._getHornInfo();
    this.schedule(this._getHornInfo, POLL);
    // All shells meet at the place of the second one. Each keeps its own x and y from before the
    // movement, so that it can return there.
    const middle = this.shells[1].node.x;
    for (const [i, shell] of this.shells.entries()) {
      const { x, y } = shell.node;
      // Options count from 1, which matches the index in the server's answer.
      shell.setCallback(option => this.selectShell(option), i + 1);
      shell.showAward(awards[i]);
      // The prizes are visible for 1.5, and the shells close only once they are at the same place.
      // The whole sequence takes 1.5 + 1 + 0.1 + 1.5 = 4.1. Each shell ends it with offer(true),
      // which enables all shells and can be repeated without a further effect.
      shell.node.run(
        sequence(
          wait(1.5),
          ease(curve.expoOut, moveTo(1, middle, y)),
          call(() => shell.closeShell()),
          wait(0.1),
          ease(curve.expoOut, moveTo(1.5, x, y)),
          call(() => this.offer(true)),
        ),
      );
    }
  }

  selectShell(option: number): void {
    // Disabled before the request, so that a second click can't send another selection.
    this.offer(false);
    this.picking = true;
    dispatchEvent(AppEvent.WEB_GET_OPEN_SHELL_AWARD, { activeId: this.activeId, index: option });
  }

  onClose(): void {
    dispatchEvent(AppEvent.NTF_CLOSE_SHELL_DRAW);
  }

  /** Called after network problems. The page below has requested whether the server has received the selection. */
  private offerAgain(): void {
    this.picking = false;
    // If the selection never reached the server, the player can try again. Otherwise the draw is
    // used up, and the view closes after a message.
    if (!this.isDrawn) return this.offer(true);
    prompt(DRAWN);
    this.onClose();
  }
  private offer(open: boolean): void {
    this.drawTip.active = open;
    for (const shell of this.shells) shell.setTouchEnable(open);
  }

  private _showAward({ award, awards, index }: Events['NTF_OPEN_SHELL_AWARD_INFO']): void {
    const picked = this.shells[index - 1];
    // An index without a shell, such as 0, is ignored and leaves the game as it is.
    if (!picked) return;
    this.picking = false;
    // Stored before the animation starts, so that onDestroy can announce it if the view is closed
    // early.
    this.prize = award ?? null;
    const openOthers = (): void => {
      for (const [i, shell] of this.shells.entries()) if (shell !== picked) shell.showAward(awards?.[i]);
    };
    // The selected shell opens after 1, the others after 3, and the prize is announced after 4.5.
    this.node.run(
      sequence(
        wait(1),
        call(() => picked.showAward(award, true)),
        wait(2),
        call(openOthers),
        wait(1.5),
        call(() => this.tellPrize()),
      ),
    );
  }
  private tellPrize(): void {
    if (this.prize) HallModel.afterGetAwardDeal(this.prize);
    this.prize = null;
  }

  private _getHornInfo(): void {
    dispatchEvent(AppEvent.WEB_GET_OPEN_SHELL_ACTIVE_HORN_INFO, this.activeId);
  }
  private _addHorn(): void {
    const winner = this._hornTable.shift();
    // The idle text returns only when the queue is empty and the last line has removed itself.
    this.hornIdle.active = !winner && !this.hornNode.children.length;
    if (!winner) return;
    const line = this.hornItem();
    // Starts below the visible area: heights of 200 and 40 give -140.
    line.y = -this.hornNode.height / 2 - line.height;
    this.hornNode.add(line);
    line.get(ActiveShellHornItem)!.refreshData(winner);
    // A line rises 240 in 4. As a new one can start every 1, lines follow each other at a distance
    // of about 60.
    line.run(sequence(moveBy(4, 0, 240), removeSelf()));
  }
}
