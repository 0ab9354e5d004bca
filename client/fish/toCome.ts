import { now } from '#engine';
import { BaseEvent } from '#main/Core/BaseEvent';
import { dispatchEvent } from '#main/Event/EventWrapper';

/** Milliseconds in which a player looks for what a button leads to. */
const PATIENCE = 5000;

let pressedAt = Number.NEGATIVE_INFINITY;

/** The player has pressed a button that leads somewhere. */
export function lookForward(): void {
  pressedAt = now();
}

/** What was to open is still to come. A player who asked for it hears so, once; what the game opens by itself stays silent. */
export function tellToCome(): void {
  if (now() - pressedAt > PATIENCE) return;
  pressedAt = Number.NEGATIVE_INFINITY;
  dispatchEvent(BaseEvent.NTF_SHOW_PROMPT, { text: '该功能暂未开放，敬请期待！' });
}
