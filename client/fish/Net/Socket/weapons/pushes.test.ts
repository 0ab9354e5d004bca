/*
 * Runs three of the push handlers against the real models, with one seated player who starts with
 * 1000 chips. `hear` collects the events that a handler dispatches, and the tests compare these
 * and the resulting chips with what is expected.
 */
import { beforeEach, expect, test } from 'vitest';
import { ENUM_SELF_LOCATION, KKFISHUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { bootMain, hear } from '#main/testing';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { onAckSwitchWarhead, onNtfFireWarhead, onNtfSunderArmor } from './pushes.ts';

const ME = 7;
/**
 * The total is kept both at the table and in the account, so the tests check that the two stay
 * equal.
 */
const chips = (): number[] => [GameModel.userList.get(ME)!.userInfo.chip, AccountModel.myUserInfo.chip];

beforeEach(() => {
  bootMain();
  GameConfig.initWarheadCfg();
  GameModel.reset();
  AccountModel.myId = ME;
  BaseModel.myLocation = ENUM_SELF_LOCATION.game;
  GameModel.userList.set(ME, Object.assign(new KKFISHUSERINFO(), { seatId: 1 }));
  GameModel.userList.get(ME)!.userInfo.chip = AccountModel.myUserInfo.chip = 1000;
});

// Type 9 has no configured name to put in the text, so nothing is shown. Code 3 also returns seat
// 1 to the turret, which is state 2.
test.each([
  [6, 2, [{ text: '白银弹头需要炮台倍率达到500才能使用' }]],
  [6, 9, []],
  [3, 2, [{ text: '弹头发射错误，请重新装载' }, { state: 2, player: 1 }]],
])('if a warhead is refused, the player is told why: code %i for type %i', (result_id, t, told) => {
  const heard = hear('NTF_SHOW_PROMPT', 'NTF_SWITH_WAR_HEAD_OR_TURRET');
  onAckSwitchWarhead({ result_id, t, limit: 500 });
  expect(heard.map(([, data]) => data)).toEqual(told);
});

// 1000 + 300 + 200 makes 1500, while an award of −50 counts as 0 and leaves 1300.
test.each([
  [200, 1500],
  [-50, 1300],
])('a blast without fish still adds its chips, and an award of %i only if it is positive', (a, total) => {
  onNtfFireWarhead({ u: ME, g: 300, a });
  expect(chips()).toEqual([total, total]);
});

// `w` holds what was won and `f` the new totals, so 100 chips lead to 1100. Stones (`sjs`) have
// their own event and don't count as a dropped prop, but `whb` does.
test.each<[Record<string, number>, string[]]>([
  [{ c: 100, sjs: 1 }, ['NTF_FISH_SUNDER_ARMOR', 'NTF_FALL_WORLD_BOSS_STONE']],
  [{ c: 100, whb: 1 }, ['NTF_FISH_SUNDER_ARMOR', 'NTF_HIT_FISH_DROP_PROP_WITHOUT_DIE']],
])('a fish with broken armour drops %j', (w, events) => {
  const heard = hear('NTF_FISH_SUNDER_ARMOR', 'NTF_FALL_WORLD_BOSS_STONE', 'NTF_HIT_FISH_DROP_PROP_WITHOUT_DIE');
  onNtfSunderArmor({ u: ME, i: 5, w, f: { ...w, c: 1100 } });
  expect([heard.map(([name]) => name), chips()]).toEqual([events, [1100, 1100]]);
});
