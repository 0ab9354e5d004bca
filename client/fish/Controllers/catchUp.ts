import { Ticket, timers } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { isUnanswered, line, UNANSWERED } from '#main/Net/Web/unanswered';
import type { Heard } from '#main/Net/wire';
import { renewRedDots } from '../Common/redDots.ts';
import { AppEvent } from '../Core/AppEvent.ts';
import { NewPlayerGuideModel } from '../Models/NewPlayerGuideModel.ts';
import { isIn } from '../Models/whereabouts.ts';
import { WebManager } from '../Net/Web/WebManager.ts';

/** ms between a failure and the next attempt. */
const PAUSE = 1000;

/**
 * If the player's record has loaded this many times, but another request still fails, then the network is not the reason. The
 * game continues without that data. By then, all requests from the time of the failure have ended, too.
 */
const TRIES = 5;

/** ms to wait at midnight, because the countdown can end a few seconds early. Then it starts again for the rest of the day. */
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
/**
 * What is requested after network problems, when the player's record has loaded. Each step waits for the responses to the
 * previous one.
 */
const STEPS = [renewModels, renewViews];

/** Every failure starts a new attempt, even if the failed request was part of an attempt. */
const attempts = new Ticket();
type Attempt = ReturnType<typeof attempts.next>;
/** Number of attempts that got the player's record since the requests were put on hold. */
let tries = 0;
/** True in the last attempt, which continues without the requests that fail. */
let lacks = false;
let dayTimer: number | null = null;

/** Called when a response was lost or unreadable. The server may have executed the request. */
export function onRequestFailed(answer: Heard): void {
  if (!isUnanswered(answer)) return;
  if (tries === TRIES) lacks = true;
  else catchUp(answer, PAUSE);
}

/** Called after a reconnection. Messages that the server sent in the meantime are lost. */
export function onLinkBack(): void {
  release();
  catchUp(UNANSWERED.lost, 0);
}

/** Updates awards, offers and prizes. They change at midnight on the server, which doesn't announce it. */
export function onNewDay(): void {
  timers.stop(dayTimer);
  dayTimer = timers.after(DAY_SETTLED, () => {
    if (!isIn('start')) WebManager.together(renewModels, () => WebManager.together(renewViews, () => {}));
  });
}

function catchUp(failure: Heard, pause: number): void {
  const mine = attempts.next();
  // during a login, wait until the hall is open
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

/** Called at a login, because that loads everything anyway. */
export function forgetTrouble(): void {
  attempts.next();
  release();
}
