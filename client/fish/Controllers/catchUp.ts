import { Ticket, timers } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { isUnanswered, line, UNANSWERED } from '#main/Net/Web/unanswered';
import type { Heard } from '#main/Net/wire';
import { renewRedDots } from '../Common/redDots.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { NewPlayerGuideModel } from '../Models/NewPlayerGuideModel.ts';
import { isIn } from '../Models/whereabouts.ts';
import { WebManager } from '../Net/Web/WebManager.ts';

/** ms between a failure and the next look whether the line is back. */
const PAUSE = 1000;

/**
 * How often anything else may fail while the player's own record comes. Then it is not the line: the server lacks it. By now
 * all that was under way when the trouble began has been answered or given up, too.
 */
const TRIES = 5;

/** ms after midnight on this phone by which it is midnight for the server, too. */
const DAY_SETTLED = 10_000;

function renewModels(): void {
  const { renewDeliveries, renewProps, renewFirstPurchases, renewOffers, renewGuides } = WebManager.getInstance();
  for (const renew of [renewDeliveries, renewProps, renewFirstPurchases, renewOffers]) renew();
  if (NewPlayerGuideModel.isMissing) renewGuides();
}
function renewViews(): void {
  renewRedDots();
  dispatchEvent(AppEvent.WEB_GET_GIFT_PACK_LIST, true);
  dispatchEvent(AppEvent.NTF_CAUGHT_UP);
}
/** What is asked after trouble with the line, once the player's record has come: each step when the one before is answered. */
const STEPS = [renewModels, renewViews];

/** Each failure begins anew, also one of what is asked here. */
const attempts = new Ticket();
type Attempt = ReturnType<typeof attempts.next>;
/** Attempts that got the player's record, since the line is held. */
let tries = 0;
/** The last of them goes on without what fails. */
let lacks = false;

/** An answer was lost or unreadable: the server may have done what was asked. */
export function onRequestFailed(answer: Heard): void {
  if (!isUnanswered(answer)) return;
  if (tries === TRIES) lacks = true;
  else catchUp(answer, PAUSE);
}

/** What the server said while there was no link is lost, too. */
export function onLinkBack(): void {
  release();
  catchUp(UNANSWERED.lost, 0);
}

/** Claims, offers and prizes change at midnight, and no push tells of it. */
export function onNewDay(): void {
  timers.after(DAY_SETTLED, () => {
    if (!isIn('start')) WebManager.together(renewModels, () => WebManager.together(renewViews, () => {}));
  });
}

function catchUp(failure: Heard, pause: number): void {
  const mine = attempts.next();
  // after a login, this waits until the hall is there
  const isEarly = isIn('start');
  if (!isEarly) line.held = failure;
  timers.after(pause, () => {
    if (!mine.current) return;
    if (isEarly) catchUp(failure, PAUSE);
    else WebManager.together(WebManager.getInstance().renewPlayer, () => begin(mine));
  });
}

function begin(mine: Attempt): void {
  if (!mine.current) return;
  tries++;
  goOn(mine, STEPS);
}

function goOn(mine: Attempt, [step, ...further]: typeof STEPS): void {
  if (!mine.current) return;
  if (step) WebManager.together(step, () => goOn(mine, further));
  else {
    const isWhole = !lacks;
    release();
    dispatchEvent(AppEvent.NTF_CATCHING_UP_ENDED, isWhole);
  }
}

function release(): void {
  line.held = null;
  tries = 0;
  lacks = false;
}

/** Another login begins with what the server says. */
export function forgetTrouble(): void {
  attempts.next();
  release();
}
