import { Ticket, timers } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { isUnanswered, line, UNANSWERED } from '#main/Net/Web/unanswered';
import type { Heard } from '#main/Net/wire';
import { renewDailyTasks } from '../Common/entrances.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { isIn } from '../Models/whereabouts.ts';
import { WebManager } from '../Net/Web/WebManager.ts';

/** ms between a failure and the next look whether the line is back. */
const PAUSE = 1000;

/** What is asked after trouble with the line, each step when the one before is answered. */
const STEPS = [
  () => WebManager.getInstance().renewPlayer(),
  () => {
    const { renewDeliveries, renewProps, renewFirstPurchases, renewOffers } = WebManager.getInstance();
    for (const renew of [renewDeliveries, renewProps, renewFirstPurchases, renewOffers, renewDailyTasks]) renew();
  },
  () => dispatchEvent(AppEvent.NTF_CAUGHT_UP),
];

/** Each failure begins anew, also one of what is asked here. */
const attempts = new Ticket();
type Attempt = ReturnType<typeof attempts.next>;

/** An answer was lost or unreadable: the server may have done what was asked. */
export function onRequestFailed(answer: Heard): void {
  if (isUnanswered(answer)) catchUp(answer, PAUSE);
}

/** What the server said while there was no link is lost, too. */
export const onLinkBack = (): void => catchUp(UNANSWERED.lost, 0);

function catchUp(failure: Heard, pause: number): void {
  const mine = attempts.next();
  if (isIn('start')) return;
  line.held = failure;
  timers.after(pause, () => goOn(mine, STEPS));
}

function goOn(mine: Attempt, [step, ...further]: typeof STEPS): void {
  if (!mine.current) return;
  if (step) WebManager.together(step, () => goOn(mine, further));
  else line.held = null;
}

/** Another login begins with what the server says. */
export function forgetTrouble(): void {
  attempts.next();
  line.held = null;
}
