/*
 * Turns the programme's rows into what a player sees, namely the two lists, the pop-ups of the day
 * and the pushed messages about new awards. Recorded deeds enter through catchUp or, for guests,
 * rankGuests, which feed them to the templates of running visits. The number of claimable awards
 * is then compared with `told` in the visit's standing. Building a list writes to that standing
 * too, so a list request influences which messages are pushed afterwards.
 */
import { ENUM_ACTIVE_TYPE, ENUM_MESSAGE } from '#fish/Core/Def/activity';
import { STYPE_TAG } from '#fish/Core/Def/goods';
import { ENYM_INNER_TYPE } from '#fish/Core/Def/hall';
import type { ActivityNews } from '#fish/Net/Socket/game/types';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import type { ActivityList, CarnivalList, ListedPage, PopUps } from '#fish/Net/Web/activities/types';
import { isAskedForName } from '../account/realname.ts';
import { DAY, daysBetween, secondsUntil, steadyTime } from '../dates.ts';
import { type Answer, type Requests, refuse, request } from '../net/requests.ts';
import { linkTo, PICTURE_GIFT } from '../shop/gifts.ts';
import { daily } from '../store/kept.ts';
import type { User, World } from '../world.ts';
import { Phase, type Template, type Visit } from './activity.ts';
import { pendingOfGuests, takeDeeds } from './deeds.ts';
import { joinedAt } from './periods.ts';
import type { Activity } from './programme/index.ts';
import { REAL_NAME_PAGE } from './programme/notices.ts';
import { collection } from './templates/collection.ts';
import { duel } from './templates/duel.ts';
import { fund } from './templates/fund.ts';
import { luckyNumber } from './templates/luckyNumber.ts';
import { mystery } from './templates/mystery.ts';
import { nafu } from './templates/nafu.ts';
import { messageType, plain } from './templates/plain.ts';
import { rank } from './templates/ranks.ts';
import { sevenDays } from './templates/sevenDays.ts';
import { shells } from './templates/shells.ts';
import { tasks } from './templates/tasks.ts';
import { welcome } from './templates/welcome.ts';
import { wish } from './templates/wish.ts';
import { isOfKind, type OfKind, standingOf, visitsOf } from './visits.ts';

/** The lists of activities, with the number of awards, and the pop-ups. */

export const TEMPLATES: { [K in Activity['kind']]: Template<OfKind<K>> } = {
  plain,
  tasks,
  collection,
  rank,
  sevenDays,
  fund,
  welcome,
  luckyNumber,
  shells,
  nafu,
  wish,
  duel,
  mystery,
};
/**
 * The cast is needed because TypeScript can't connect the kind of a row with the row type of its
 * template. The mapped type of TEMPLATES guarantees that they match.
 */
const templateOf = ({ row }: Visit) => TEMPLATES[row.kind] as Template<Activity>;
const waitingIn = (visit: Visit): number => templateOf(visit).waiting?.(visit) ?? 0;

/** Type of the message that also contains the number of new awards. */
const WITH_AMOUNT = 2;

/**
 * `popUps` goes from due to shown with the first request. The state "ordered" comes from the
 * developer command and also works on a player's first day.
 */
export const today = daily('activityDay', () => ({ came: false, popUps: 'due' as 'due' | 'shown' | 'ordered' }));

/** Passes on what a player has done since the last time. */
export function catchUp(world: World, user: User): void {
  // The first call of the day adds 1 to `days`, later calls add 0, because `came` is set right
  // afterwards. takeDeeds empties the player's store, so these deeds are handed out once, and
  // visits that aren't running now don't get them later.
  const deeds = { days: Number(!today(user).came), ...takeDeeds(world, user) };
  today(user).came = true;
  for (const visit of visitsOf(world, user)) if (visit.phase === Phase.running) templateOf(visit).play?.(visit, deeds);
}

/** Guests only take part in rankings. */
export function rankGuests(world: World): void {
  // Guests bypass catchUp, so no `days` are counted for them.
  for (const [guest, deeds] of pendingOfGuests(world))
    for (const visit of visitsOf(world, guest))
      if (visit.phase === Phase.running && isOfKind(visit, 'rank')) rank.play!(visit, deeds);
  // Without this, the next tick would add the same deeds to the rankings again.
  pendingOfGuests(world).clear();
}

/**
 * Announces the difference, not the total: with 3 awards waiting and 1 told, the message says 2
 * and `told` becomes 3. After a claim the difference can be negative, and nothing is sent.
 */
export function tellOfAwards(world: World, user: User): void {
  for (const visit of visitsOf(world, user)) {
    const standing = standingOf(visit);
    const more = waitingIn(visit) - standing.told;
    if (more <= 0) continue;
    standing.told += more;
    const news: ActivityNews = { type: WITH_AMOUNT, activityid_list: [visit.row.id], quantity_list: [more] };
    // A visit that has not been in a list yet gets no message. Its awards still count as told, and
    // the list will show their number.
    if (standing.listed) world.wire.push(user.id, ProtocolDef.MSGID_SMALL_GAME_QX_ACTIVITY_UPDATE, news);
  }
}

/**
 * Building a page has a side effect: the awards shown in it count as told, so tellOfAwards only
 * reports what is added later.
 */
function pageOf(visit: Visit): ListedPage {
  const { world, row, phase, end } = visit;
  const standing = Object.assign(standingOf(visit), { told: waitingIn(visit), listed: true });
  // A fund is not marked as over when its run has ended.
  const isOver = phase === Phase.ended && row.kind !== 'fund';
  // The countdown includes the days in `after`: with `after: 3`, a run that ended a day ago still
  // shows two days.
  return {
    id: row.id,
    title: row.title,
    type: row.kind === 'plain' ? messageType(row) : ENUM_MESSAGE.LUA,
    template: templateOf(visit).page,
    status: Number(standing.read),
    quantity: standing.told,
    tag: isOver ? STYPE_TAG.kOVER : (row.tag ?? STYPE_TAG.kNONE),
    countdown: secondsUntil(world, end + (row.after ?? 0) * DAY),
    audit: 0,
    level: 0,
  };
}

/**
 * Rows without `carnival` count as false, and templates without `spent` stay listed.
 */
const listed = (world: World, user: User, carnival: boolean): Visit[] =>
  visitsOf(world, user).filter(visit => !!visit.row.carnival === carnival && !templateOf(visit).spent?.(visit));

/** Seconds until the carnival ends for a player. Undefined if there is nothing left to show. */
export function carnivalLeft(world: World, user: User): number | undefined {
  // Players can have several carnival visits with different ends, and the latest one counts.
  // Without the check for an empty list, Math.max would return -Infinity.
  const visits = listed(world, user, true);
  return visits.length ? secondsUntil(world, Math.max(...visits.map(({ end }) => end))) : undefined;
}

/** The pop-ups of a day. There are none on a player's first day, because there is a tutorial. */
function popUps(world: World, user: User): PopUps['data'] {
  const isFirstDay = daysBetween(joinedAt(world, user), steadyTime(world)) < 1;
  // The state must be read before it is overwritten. It becomes "shown" even if the answer is
  // empty, so a first day without pop-ups doesn't produce them at the next request.
  const { popUps: state } = today(user);
  today(user).popUps = 'shown';
  if (state === 'shown' || (isFirstDay && state === 'due')) return [];
  const gift = listed(world, user, true).some(visit => visit.row.kind === 'welcome' && waitingIn(visit));
  // Takes the first unread activity, so several unread ones don't all open at once.
  const news = listed(world, user, false).find(
    visit => visit.row.popUp && visit.phase === Phase.running && !standingOf(visit).read,
  );
  // The order of the links matters. Entries whose condition fails are falsy and are removed below.
  const links = [
    { link: ENYM_INNER_TYPE.kInnerTypeSign, value: 0 },
    news && { link: ENYM_INNER_TYPE.kInnerTypeActive, value: ENUM_ACTIVE_TYPE.active, param: news.row.id },
    isAskedForName(world, user) && { link: ENYM_INNER_TYPE.kInnerTypeRealNameAward, value: REAL_NAME_PAGE },
    // the carnival comes last, because it closes when its gift is claimed; an offer is only shown if there is no news
    gift ? { link: ENYM_INNER_TYPE.kInnerTypeNewPlayer, value: 1 } : !news && linkTo(world, user, PICTURE_GIFT),
  ];
  // `param: 0` is a default that the spread can replace: the link to activity 302 gets param 302,
  // the one for signing in keeps 0.
  return links.flatMap(link => (link ? [{ inlink: { param: 0, ...link } }] : []));
}

export const lists: Requests = {
  'GET /smallgame/activity/list': request({}, (world, { user }): ActivityList => {
    // All pages are built before they are divided, so notices are marked as listed too.
    const pages = listed(world, user, false).map(pageOf);
    const isNotice = ({ type }: ListedPage) => type === ENUM_MESSAGE.MESSAGE_CUSTOM;
    return { activitys: pages.filter(page => !isNotice(page)), notices: pages.filter(isNotice) };
  }),
  'GET /smallgame/activity/beginerlist': request({}, (world, { user }): Answer<CarnivalList> => {
    const pages = listed(world, user, true).map(pageOf);
    if (!pages.length) return refuse(1, '新手活动已结束');
    // The welcome gift has its own field in the answer and is left out of the list. If it has been
    // spent, the field is undefined.
    const gifts = pages.find(({ template }) => template === welcome.page);
    // clients show the list in reverse order
    return { activitys: pages.filter(page => page !== gifts).reverse(), welcome: gifts };
  }),
  'GET /smallgame/popup/showlist': request({}, (world, { user }): PopUps => ({ data: popUps(world, user) })),
};
