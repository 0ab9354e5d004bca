/*
 * Fires with too few chips, or not at all, and checks which requests and notices follow. The
 * player sits down with given chips, multiple and power, a call of the field's fire method decides
 * what is affordable, and a recorder collects the events in order. The idle tests instead let the
 * clock run for almost ten minutes.
 */
import { expect, test } from 'vitest';
import { advance } from '#engine/testing';
import { GameModel } from '#fish/Models/GameModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { hear } from '#main/testing';
import { sitDown, step } from '../support/fieldAlone.ts';

const AIM = { x: 640, y: 500 };
/**
 * The list includes the shot itself, so an exact comparison also proves that no bullet was sent
 * along with a switch.
 */
const ASKS = ['REQ_SWITCH_BARREL', 'REQ_SWITCH_POWER', 'REQ_BANKRUPT_MSG', 'EVT_INNER_LINK', 'REQ_SHOT_BULLET'] as const;

// A shot costs the multiple times the power. With 250 chips, 100 × 3 is too much, but 100 × 2 is
// affordable; with 50, not even 100 × 1 is.
test.each([
  ['the highest multiple that is affordable', 1500, 2000, 1, [['REQ_SWITCH_BARREL', 1000]], 'imgHint'],
  ['less power at the lowest multiple', 250, 100, 3, [['REQ_SWITCH_POWER', 2]], 'imgHintPow'],
  [
    'the lowest multiple and less power',
    250,
    500,
    3,
    [
      ['REQ_SWITCH_BARREL', 100],
      ['REQ_SWITCH_POWER', 2],
    ],
    'imgHintPow',
  ],
  ['one last shot with the lowest power', 100, 100, 3, [['REQ_SWITCH_POWER', 1]], 'imgHintPow'],
  ['nothing, and is reported as bankrupt', 50, 100, 3, [['REQ_BANKRUPT_MSG', true]], null],
] as const)('a player without enough chips can still fire: %s', async (_, chips, multiple, power, asked, hint) => {
  const { field } = await sitDown({ chips, multiple, power });
  const heard = hear(...ASKS);
  field._fire([AIM]);
  expect(heard).toEqual(asked);
  const shown = () => (['imgHint', 'imgHintPow'] as const).filter(name => field[name].active);
  expect(shown()).toEqual(hint ? [hint] : []);
  // About two seconds at 45 steps per second, after which the hint must be gone.
  step(91);
  expect(shown()).toEqual([]);
});

test('a player without money stops firing and gets an offer for the daily pack, unless there is relief', async () => {
  const { field } = await sitDown({ chips: 50 });
  const heard = hear(...ASKS, 'NTF_AUTO_FIRE');
  GameModel.isAutoFire = true;
  field._fire([AIM]);
  expect([heard.map(([name]) => name), GameModel.isAutoFire]).toEqual([['NTF_AUTO_FIRE', 'REQ_BANKRUPT_MSG'], false]);
  // Empties the array in place, because the recorder goes on writing into this same one.
  heard.length = 0;
  ViewModel.isShowBankruptIcon = true;
  field._fire([AIM]);
  // The shot before this line opens the offer and the one after it doesn't, so exactly one event
  // is expected.
  GameModel.isHaveRelief = true;
  field._fire([AIM]);
  expect(heard).toEqual([['EVT_INNER_LINK', { nInnerType: 20, nFstLevel: 4, nSndLevel: 14 }]]);
  // a player who has chips again asks the server to remove the sign
  heard.length = 0;
  ViewModel.myCurShowChip = 1000;
  field._fire([AIM]);
  expect(heard[0]).toEqual(['REQ_BANKRUPT_MSG', false]);
});

test('an idle player sees a countdown of half a minute, until the next shot', async () => {
  const { field } = await sitDown();
  const heard = hear('NTF_SHOW_TIME_PROMPT', 'NTF_CLOSE_TIME_PROMPT');
  advance(570_000);
  expect(heard).toEqual([]);
  advance(15_000);
  const seconds = heard.map(([, bar]) => bar?.time);
  // One event per second, counting down from 30 without gaps.
  expect(seconds).toEqual(Array.from({ length: seconds.length }, (_, i) => 30 - i));
  expect(seconds.at(-1)).toBeGreaterThanOrEqual(15);
  expect(seconds.length).toBeLessThanOrEqual(16);
  heard.length = 0;
  field._fire([AIM]);
  step(45);
  expect(heard).toEqual([['NTF_CLOSE_TIME_PROMPT', null]]);
});

test('the countdown can start again after it has ended', async () => {
  await sitDown();
  const heard = hear('NTF_SHOW_TIME_PROMPT', 'NTF_CLOSE_TIME_PROMPT');
  advance(600_500);
  const count = heard.length;
  // The test calls the end of the countdown itself; from here the idle time counts from zero
  // again.
  heard.at(-1)![1].endCallBack();
  advance(569_000);
  expect(heard.length).toBe(count);
  advance(2000);
  expect(heard.at(-1)![1].time).toBeGreaterThan(28);
});
