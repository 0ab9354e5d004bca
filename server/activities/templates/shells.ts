/*
 * Lets a player pick one of three shuffled prizes per run and announces recent winners. A player's
 * progress records whether the pick was made and how far the winners were read, while the winners
 * form one list per world. Opening the page before the pick rewinds the reading position, a draw
 * appends to the list, and the record request returns what was added since the last read.
 */
import { ENUM_LUA_ACTIVE_TYPE } from '#fish/Core/Def/activity';
import type { Info, ShellDraw, ShellPage, ShellWinner } from '#fish/Net/Web/activities/types';
import type { Amounts } from '../../account/money.ts';
import { shuffled } from '../../chance.ts';
import { inSeconds } from '../../dates.ts';
import { type Answer, refuse } from '../../net/requests.ts';
import { shared } from '../../store/kept.ts';
import { Phase, type Row, type Template } from '../activity.ts';
import { about, cardOf, hand, pictureOf, progress, rulesOf } from '../visits.ts';

/** Three prizes under three shells, one pick in each run. */
export interface ShellsRow extends Row<'shells'> {
  prizes: [Amounts, Amounts, Amounts];
  posters: [open: string, done: string];
}

const REMEMBERED = 20;

/** `heard` is the number of the last winner that was shown to the player. */
const kept = progress(() => ({ drawn: false, heard: 0 }));
/**
 * `count` keeps rising while `last` is cut to the newest 20, so `count` minus `heard` still tells
 * how many winners are new.
 */
const winners = shared('shellWinners', () => ({ count: 0, last: [] as { user: number; bean: number; time: number }[] }));

export const shells: Template<ShellsRow> = {
  page: ENUM_LUA_ACTIVE_TYPE.OPEN_SHELL,
  waiting: visit => Number(visit.phase === Phase.running && !kept(visit).drawn),
  requests: {
    'GET /smallgame/activity/feedbackinfo': about('shells', {}, (visit): Info<ShellPage> => {
      const { world, row, phase } = visit;
      const own = kept(visit);
      // a new dialog shows all winners again
      if (!own.drawn) own.heard = 0;
      const [openbanner, closebanner] = row.posters.map(name => pictureOf(world, name));
      return {
        data: { status: phase, state: Number(own.drawn), openbanner, closebanner, awards: row.prizes, rulestr: rulesOf(row) },
      };
    }),
    'POST /smallgame/activity/rewardfeedback': about('shells', { option: 'int' }, (visit, { option }): Answer<ShellDraw> => {
      const { world, user, row } = visit;
      const awards = shuffled(world, row.prizes);
      // `option` counts from 1 and indexes the same shuffled array that is returned, so the client
      // can reveal all three shells. An option of 0 or 4 finds no reward and is refused.
      const reward = awards[option - 1];
      if (!reward || visit.phase !== Phase.running || kept(visit).drawn) return refuse(2, '本期不能再抽');
      kept(visit).drawn = true;
      const all = winners(world);
      all.count++;
      all.last = [...all.last, { user: user.id, bean: reward.b ?? 0, time: world.time() }].slice(-REMEMBERED);
      return { awards, ...hand(visit, reward) };
    }),
    'GET /smallgame/activity/feedbackrecord': about('shells', {}, (visit): Info<ShellWinner[]> => {
      const { world } = visit;
      const { count, last } = winners(world);
      // With `count` 25, `heard` 22 and 20 entries, the slice starts at 17 and yields the 3
      // newest. With `heard` 0 it starts at 0 and yields all 20.
      const fresh = last.slice(Math.max(0, last.length - (count - kept(visit).heard)));
      kept(visit).heard = count;
      const data = fresh.flatMap(({ user, bean, time }) => {
        const winner = world.accounts.peek(user)?.user;
        return winner ? [{ ...cardOf(world, winner), bean, timestamp: inSeconds(time) }] : [];
      });
      return { data };
    }),
  },
};
