/*
 * Puts one skill button on the screen, touches it and checks which requests, tips and messages it
 * sends. The helper seats a player with cards and returns the button; then presses or events act
 * on it, and a call of skillLocking starts a run with a total and a remaining time. A long press
 * turns on automatic use, which sends the next request when the current run ends. One second is 45
 * steps.
 */
import { expect, test } from 'vitest';
import { scene } from '#engine';
import { texts } from '#engine/testing';
import { touch } from '#engine/touch';
import { ENUM_ROOM_ID, SKILL_ID } from '#fish/Core/AppDef';
import { FishStorageModel } from '#fish/Models/FishStorageModel';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { RoleSkill } from '#fish/View/Game/Role/RoleSkill';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { hear } from '#main/testing';
import Skill from '#res/game/prefabVORN/prefab_skill';
import { sitDown, step } from '../support/fieldAlone.ts';
import { idOf } from '../support/seating.ts';

const AT = { x: 640, y: 50 };
const USES = ['REQ_LOCK_SKILL', 'REQ_FROZEN_SKILL', 'REQ_SUMMON_SKILL', 'REQ_SPEED_SKILL'] as const;

async function button(id: SKILL_ID, cards = 3, options = {}): Promise<RoleSkill> {
  // The options come last, so a test can replace the skin.
  await sitDown({ skins: [4], ...options });
  // Without this setting, a tap on the speed skill may open a tip instead of sending the request.
  FishStorageModel.setBattertSpeedTipSelect(4, true);
  HallModel.setPlayerProp(idOf(0), { ac: cards, fc: cards, cc: cards, sc: cards });
  const node = Skill();
  node.setPosition(AT.x, AT.y);
  scene.root.add(node);
  const skill = node.get(RoleSkill)!;
  skill.setSkillId(id);
  step(2);
  return skill;
}
function press(steps: number): void {
  touch.start(0, AT);
  step(steps);
  touch.end(0, AT);
}
const tap = () => press(2);
/**
 * Just over two seconds, enough to count as a long press.
 */
const LONG = 91;

test('a button shows the number of cards, or the price', async () => {
  const skill = await button(SKILL_ID.sc, 1000);
  expect(texts(skill.node)).toEqual(['狂暴', '999+']);
  dispatchEvent('NTF_UPDATE_PROP');
  // Without cards, the number disappears and the bar with the price takes its place.
  HallModel.setPlayerProp(idOf(0), { sc: 0 });
  expect([texts(skill.node), skill.boomBar.active]).toEqual([['狂暴'], true]);
});

test.each([
  [SKILL_ID.ac, 'REQ_LOCK_SKILL'],
  [SKILL_ID.fc, 'REQ_FROZEN_SKILL'],
  [SKILL_ID.cc, 'REQ_SUMMON_SKILL'],
  [SKILL_ID.sc, 'REQ_SPEED_SKILL'],
])('a tap on skill %i sends its request', async (id, request) => {
  await button(id);
  const heard = hear(...USES);
  tap();
  expect(heard).toEqual([[request, null]]);
});

const harpoon = () => ViewModel.setPlayerArms(0, 1);
const warhead = () => ViewModel.setPlayerIsEquipWarhead(0, true);
// Each row names a skill, an obstacle and the message for it. A skill that is already active
// ignores the tap silently.
test.each([
  ['the team’s game has not begun', SKILL_ID.fc, () => void (GameModel.isTeamRoom = true), '小队大于两人才可以开始捕鱼'],
  ['another skill is active', SKILL_ID.ac, (skill: RoleSkill) => skill.setEnable(false), '当前无法使用瞄准技能'],
  ['a harpoon has replaced the turret', SKILL_ID.sc, harpoon, '已装载其他武器，无法使用技能'],
  ['a warhead has replaced the turret', SKILL_ID.sc, warhead, '已装载弹头，无法使用狂暴技能'],
  ['the skill is already active', SKILL_ID.ac, (skill: RoleSkill) => skill.skillLocking(20_000, 5000), null],
])('a tap on a skill has no effect if %s', async (_, id, prepare, text) => {
  const skill = await button(id);
  prepare(skill);
  // Recording begins after the preparation, so that its own events don't count.
  const heard = hear(...USES, 'NTF_SHOW_PROMPT');
  tap();
  expect(heard).toEqual(text ? [['NTF_SHOW_PROMPT', { text }]] : []);
});

test('the price of a skill is shown before its first use', async () => {
  // Without cards, the skill has to be paid for, which is what leads to the tips.
  const skill = await button(SKILL_ID.sc, 0, { power: 2 });
  const tips = ['VIEW_OPEN_POW_USE_SKILL_TIP', 'VIEW_OPEN_BATTERY_SPEED_TIP', 'VIEW_OPEN_SKILL_COST_CONCH_TIP_LAYER'] as const;
  const heard = hear(...tips, ...USES);
  // Each tap meets the next obstacle: first the power of 2, then the tip for the skin, then the
  // price in the room for new players. Only the fourth tap reaches the request, so the order of
  // these checks matters.
  FishStorageModel.setBattertSpeedTipSelect(4, false);
  GameModel.startGameInfo.room_id = ENUM_ROOM_ID.NEW_PLAYER;
  tap();
  GameModel.myBoardInfo.canon_pow = 1;
  tap();
  FishStorageModel.setBattertSpeedTipSelect(4, true);
  tap();
  GameModel.startGameInfo.room_id = 1100;
  tap();
  expect(heard).toEqual([
    [tips[0], null],
    [tips[1], null],
    [tips[2], skill.skillId],
    ['REQ_SPEED_SKILL', null],
  ]);
});

test('a long press uses the skill repeatedly, and a short tap stops it', async () => {
  const skill = await button(SKILL_ID.ac);
  const heard = hear(...USES, 'NTF_SHOW_PROMPT');
  press(LONG);
  // a change of scene ends all skills, also inactive ones
  dispatchEvent('NTF_STOP_SKILL', { id: SKILL_ID.sc });
  // The event named another skill, so automatic use of this one must still be on.
  expect([heard.length, skill.canCelPressTip.active]).toEqual([1, true]);
  // A run with 1 s left takes 45 steps: after 40 nothing may be sent, and after 50 the next
  // request must be out.
  skill.skillLocking(20_000, 1000);
  step(40);
  expect(heard.length).toBe(1);
  step(10);
  expect(heard.length).toBe(2);
  skill.skillLocking(20_000, 1000);
  // This tap only turns automatic use off. It sends nothing itself, and the end of the run brings
  // no further request.
  tap();
  expect([heard.length, skill.canCelPressTip.active]).toEqual([2, false]);
  step(60);
  expect(heard.length).toBe(2);
});

test('a finger that slides off the button doesn’t count as a long press', async () => {
  const skill = await button(SKILL_ID.ac);
  const heard = hear(...USES);
  const away = { x: AT.x, y: AT.y + 200 };
  touch.start(0, AT);
  // The finger leaves before the time for a long press is over and stays down outside the button.
  touch.move(0, away);
  step(LONG);
  touch.end(0, away);
  expect([heard, skill.canCelPressTip.active]).toEqual([[], false]);
});

test.each([
  ['a harpoon', harpoon, () => ViewModel.clearPlayerArms()],
  ['a warhead', warhead, () => ViewModel.clearPlayerEquipWarhead()],
])('a repeated skill waits while %s has replaced the turret, because it would waste a card', async (_, equip, putAway) => {
  const skill = await button(SKILL_ID.ac);
  const heard = hear(...USES);
  press(LONG);
  // The run ends after about 23 steps, long before the 200 steps are over, so only the weapon
  // holds the next request back.
  skill.skillLocking(20_000, 500);
  equip();
  step(200);
  expect(heard.length).toBe(1);
  // Automatic use was merely waiting, so it goes on without another press.
  putAway();
  step(50);
  expect(heard.length).toBe(2);
});

test('a long press before a wave of fish is sent, so that the player reads why it has to wait, but it isn’t repeated until the wave', async () => {
  await button(SKILL_ID.ac);
  const heard = hear(...USES);
  // An endless waiting time keeps the wave from beginning until the test sets it to 0.
  GameModel.tideTime = Infinity;
  press(LONG);
  dispatchEvent('NTF_WAIT_FOR_FISH_TIDE');
  step(200);
  expect(heard.length).toBe(1);
  GameModel.tideTime = 0;
  step(50);
  expect(heard.length).toBe(2);
});

// Each row has a skill, a number of cards, a preparation and the expected message. In the third
// row both the missing cards and the warhead apply, and just one message may appear.
test.each([
  ['the skill can’t be repeated', SKILL_ID.fc, 3, () => {}, '该道具不支持自动使用'],
  ['there are no cards', SKILL_ID.ac, 0, () => {}, '道具不足，无法自动使用'],
  ['there are several reasons, of which the last is shown', SKILL_ID.ac, 0, warhead, '已装载弹头，无法使该技能'],
  ['the sign for having no money is visible', SKILL_ID.ac, 3, () => void (ViewModel.isShowBankruptIcon = true), null],
])('a long press has no effect if %s', async (_, id, cards, prepare, text) => {
  const skill = await button(id, cards);
  prepare();
  const heard = hear(...USES, 'NTF_SHOW_PROMPT');
  press(LONG);
  expect(heard).toEqual(text ? [['NTF_SHOW_PROMPT', { text }]] : []);
  expect(skill.canCelPressTip.active).toBe(false);
});

test('automatic use of a skill ends without money or cards, or if another skill prevents it', async () => {
  const skill = await button(SKILL_ID.ac);
  press(LONG);
  // the server has noticed it first
  dispatchEvent('NTF_USER_BORKE', { a: 3000 });
  expect(skill.canCelPressTip.active).toBe(false);
  // Automatic use is off after each ending, so it is turned on again to test the next one by
  // itself.
  press(LONG);
  skill.setEnable(false);
  expect(skill.canCelPressTip.active).toBe(false);
  dispatchEvent('NTF_STOP_SKILL', { id: SKILL_ID.sc });
  expect(skill.skillImgGray.node.active).toBe(false);
  press(LONG);
  skill.skillLocking(20_000, 500);
  // The cards run out during the run. The button notices it when the run ends, stops the
  // repetition and shows the price.
  HallModel.setPlayerProp(idOf(0), { ac: 0 });
  step(30);
  expect([skill.canCelPressTip.active, skill.boomBar.active]).toEqual([false, true]);
});

test('the ring shows the remaining time and pauses during a mini-game', async () => {
  const skill = await button(SKILL_ID.sc);
  skill.skillLocking(20_000, 15_000);
  expect([skill.timeImg.ratio, skill.cutDown.text]).toEqual([0.75, '15']);
  // About 9.9 s of 20 s are left, which is shown as 10 and as half a ring.
  step(45 * 5 + 5);
  expect([skill.timeImg.ratio.toFixed(1), skill.cutDown.text]).toEqual(['0.5', '10']);
  skill.skillPause();
  // Longer than the remaining time, so a countdown that wasn't paused would have ended.
  step(45 * 20);
  expect(skill.cutDown.text).toBe('10');
  GameModel.setSkillIsRunning(SKILL_ID.sc, true);
  // Clearing must also reset the flag in the model, which outlives the button.
  skill.skillClear();
  expect([skill.cutDown.node.active, GameModel.getSkillIsRunning(SKILL_ID.sc)]).toEqual([false, false]);
});

test('the freeze button shows the remaining time of the freeze and reports its end', async () => {
  const skill = await button(SKILL_ID.fc);
  const heard = hear('VIEW_SHOW_ALLSCENE_FROZEN', 'SKILL_SYSTEM_SCHEDLE_FINISH');
  // 2 s of 10 s are left, so the bar starts at 0.2 and loses 0.1 per second.
  dispatchEvent('NTF_FROZEN_SCENE_SCHEDULE', { a: 10_000, r: 2000, t: 0 });
  expect([heard.length, skill.sysProcess.progress]).toEqual([1, 0.2]);
  step(45);
  expect(skill.sysProcess.progress).toBeCloseTo(0.1, 1);
  step(55);
  expect(heard.at(-1)).toEqual(['SKILL_SYSTEM_SCHEDLE_FINISH', SKILL_ID.fc]);
  expect(skill.sysProcess.node.active).toBe(false);
});
