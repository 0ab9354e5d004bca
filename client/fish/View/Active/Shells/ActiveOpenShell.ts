/*
 * Shows the banner of the shell game and decides on a click whether the game can be opened. Both
 * the banner and the decision depend on the activity's data; a running activity passes its id and
 * prizes on to the draw view.
 */
import type { Node, Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '#main/Net/Web/Account/refusal';
import { ACTIVE_STAUST, ENUM_LUA_ACTIVE_TYPE as Template } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { ActivePage, showBanner } from '../ActivePage.ts';
import { DRAWN } from './ActiveShellDraw.ts';

/** A picture that leads to the game with the three shells. */
export class ActiveOpenShell extends ActivePage<Template.OPEN_SHELL> {
  protected readonly kind = Template.OPEN_SHELL;
  sprite!: Sprite;
  ruleBtn!: Node;
  protected override readonly refreshedBy = AppEvent.NTF_UPDATA_OPEN_SHAELL_ACTIVE_DATA;

  onclick(): void {
    const { status, state, awards = [] } = this.info;
    // The status is checked before the state, so a player who has already drawn is still told when
    // the activity is over. A status not listed here does nothing.
    if (status === ACTIVE_STAUST.WAITING) prompt('活动暂未开启，敬请期待!');
    else if (status === ACTIVE_STAUST.END) prompt('活动已结束，下次早点来哦');
    else if (status !== ACTIVE_STAUST.RUNNING) return;
    else if (state === 1) prompt(DRAWN);
    else dispatchEvent(AppEvent.VIEW_OPEN_SHELL_DRAW, { id: this.activeId, awards });
  }

  protected initView(): void {
    const { state, openbanner, closebanner, rulestr } = this.info;
    showBanner(this.sprite, state ? closebanner : openbanner);
    this.ruleBtn.active = !!rulestr;
  }
}
