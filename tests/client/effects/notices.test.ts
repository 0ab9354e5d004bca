import { describe, expect, it } from 'vitest';
import { Armature, instantiate, Node, Prefab, RichText, scene } from '#engine';
import { advance, find, tap, texts } from '#engine/testing';
import { FISH } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { ViewModel } from '#fish/Models/ViewModel';
import { FishMoratorium } from '#fish/View/Game/Binggo/FishMoratorium';
import { FoCardComing } from '#fish/View/Game/Binggo/FoCardComing';
import { hear } from '#main/testing';
import BossTime from '#res/game/prefabVORN/prefab_boss_show_time_panel';
import { playOver } from '../support/effectsAlone.ts';
import { idOf } from '../support/seating.ts';

const figure = (node: Node): Armature | null => node.get(Armature) ?? node.children.map(figure).find(Boolean) ?? null;
type Over = Awaited<ReturnType<typeof playOver>>;

describe('banners', () => {
  it.each<[string, (over: Over) => void, string, string[]]>([
    [
      'a boss',
      o => o.layer.onBossComing({ type: FISH.OCTOPUS_CAPTAIN, multi: 300 }),
      'music/boss_come',
      ['Ani_boss_start', 'Ani_boss_loop'],
    ],
    ['a wave of fish', o => o.layer.onFishTideComing(), 'music/tide_come', ['Ani_arrays_start', 'Ani_arrays_loop']],
    ['fish with multipliers', o => o.layer.onMutiFishComing(), 'music/fish_muti_coming', ['Ani_rate_start', 'Ani_rate_loop']],
    ['a timed task', o => o.layer.onLimitTimeTaskComing(), 'music/fish_task_start', ['Ani_task_start', 'Ani_task_start_end']],
    ['a completed timed task', o => o.layer.showLimitTimeOver(), 'music/fish_task_over', ['Ani_task_end']],
    ['a missed timed task', o => o.layer.showLimitTimeFail(), 'music/fish_task_fail', ['Ani_task_fail']],
  ])('%s', async (_, announce, sound, animations) => {
    const over = await playOver();
    announce(over);
    advance(60);
    const banner = over.shown('prefab_boss_coming')[0];
    const seen = new Set<string>();
    for (let i = 0; i < 450 && banner.valid; i++) {
      seen.add(figure(banner)!.current);
      advance(1000 / 45);
    }
    expect([...seen]).toEqual(animations);
    expect(banner.valid).toBe(false);
    expect(over.sounds[0]).toBe(sound);
  });

  it('two at the same time don’t overlap, and the next one has its normal position', async () => {
    const { layer, shown } = await playOver();
    layer.onFishTideComing();
    layer.onSpFishComing(9);
    advance(200);
    const [tide, bomb] = [...shown('prefab_boss_coming'), ...shown('prefab_fish_coming')];
    expect(Math.abs(tide.y - bomb.y)).toBeGreaterThan(110 * tide.scale);
    expect(Math.min(tide.y, bomb.y)).toBeGreaterThan(480);
    advance(5000);
    layer.onFishTideComing();
    advance(200);
    expect(shown('prefab_boss_coming').map(banner => banner.scale)).toEqual([1]);
  });
  it('the banner of a boss shows its drops, with a question mark for unknown ones', async () => {
    const { layer, node } = await playOver();
    layer.onBossComing({ type: FISH.OCTOPUS_CAPTAIN, multi: 300, fall: { o: 5, c: 0, zz9: 1 } });
    advance(60);
    expect(find('icons', node)!.children).toHaveLength(2);
    expect(find('icons', node)!.active).toBe(true);
  });
  it('the countdown to a task has a sound for each second', async () => {
    const { layer, sounds } = await playOver();
    layer.onLimitTimeTaskComing();
    advance(3100);
    expect(sounds).toEqual(['music/fish_task_start', 'music/fish_task_three']);
    advance(2000);
    expect(sounds.slice(2)).toEqual(['music/fish_task_two', 'music/fish_task_one']);
  });
  it.each([
    [6, 0],
    [7, 1],
    [13, 1],
    [14, 0],
  ])('are only shown for known special fish: kind %i', async (kind, count) => {
    const { layer, shown } = await playOver();
    layer.onSpFishComing(kind);
    advance(100);
    expect(shown('prefab_fish_coming')).toHaveLength(count);
    advance(3700);
    expect(shown('prefab_fish_coming')).toHaveLength(0);
  });
});

describe('countdowns', () => {
  it('the countdown to a boss shows minutes and seconds, then closes', async () => {
    await playOver();
    const heard = hear('NFT_CLOSE_BOSS_COME_TIME');
    GameModel.showBossTime = { type: FISH.LIGHTNING, time: GameModel.passTime / 100 + 595 };
    const panel = scene.root.add(instantiate(new Prefab('', BossTime)));
    advance(50);
    expect(texts(panel)).toEqual(['雷电降临', '00:59']);
    advance(350);
    expect(texts(panel)[1]).toBe('00:59');
    advance(58_000);
    expect(texts(panel)[1]).toBe('00:01');
    expect(heard).toHaveLength(0);
    advance(2000);
    expect(heard).toHaveLength(1);
  });
  it('there is no countdown for a boss that should already be there', async () => {
    await playOver();
    const heard = hear('NFT_CLOSE_BOSS_COME_TIME');
    GameModel.showBossTime = { type: FISH.LIGHTNING, time: GameModel.passTime / 100 - 10 };
    scene.root.add(BossTime());
    advance(40);
    expect(heard).toHaveLength(1);
  });
  it('the fishing ban counts from 20 to 1, then ends; stopping it early raises no event', async () => {
    await playOver();
    const heard = hear('NTF_CLOSE_FISH_MORATORIUM');
    const countdown = scene.root.add(new Node()).addComponent(new FishMoratorium());
    countdown.timeLabel = countdown.node.addComponent(new RichText());
    const shown = (): string => texts(countdown.node)[0].replace(/<.*?>/g, '');
    GameModel.isMoratorium = true;
    countdown.nTime = 20;
    advance(400);
    expect(shown()).toBe('20秒后禁渔期');
    advance(19_000);
    expect(shown()).toBe('1秒后禁渔期');
    advance(1000);
    expect([heard.length, GameModel.isMoratorium]).toEqual([1, false]);
    countdown.nTime = 5;
    countdown.stopTime();
    advance(9000);
    expect(heard).toHaveLength(1);
  });
});

it.each([
  [7, '007'],
  [0, '000'],
  [1234, '234'],
  [990, '990'],
])('a drop of %i tickets stops the wheels at %s', async (count, digits) => {
  const { layer, shown } = await playOver();
  layer.showFoCardComeing({ num: count, player: 0 });
  advance(4000);
  const wheels = shown('prefab_TreasureDraw_bingo')[0].get(FoCardComing)!.wheelList;
  // the first wheel stops last, so it may still be turning
  expect(
    wheels
      .slice(1)
      .map(wheel => wheel._curNum)
      .join(''),
  ).toBe(digits.slice(1));
  advance(650);
  expect(wheels.map(wheel => wheel._curNum).join('')).toBe(digits);
  advance(500);
  expect(shown('prefab_TreasureDraw_bingo')).toEqual([]);
});

describe('at the seats', () => {
  it('multipliers of lucky bets are stacked in front of the turret', async () => {
    const { layer, node } = await playOver();
    const labels = () => node.children.filter(child => !child.name && child.z === 4);
    for (let i = 0; i < 3; i++) {
      layer.onFatalStart(0, 0, i + 2);
      advance(300);
    }
    expect(labels().map(label => Math.round(label.y))).toEqual([330, 275, 220]);
    advance(2000);
    expect(labels()).toEqual([]);
  });
  it('a second skill replaces the badge of the first one and has its own duration', async () => {
    const { layer, shown } = await playOver();
    layer.playSkillState(1, 0);
    advance(3000);
    layer.playSkillState(1, 3);
    advance(3000);
    expect(shown('prefab_skill_state_effect')).toHaveLength(1);
    advance(1100);
    expect(shown('prefab_skill_state_effect')).toHaveLength(0);
  });
  it('two launches at the same time cause one flash', async () => {
    const { layer, shown } = await playOver();
    layer.showWarheadBlinkAction();
    layer.showWarheadBlinkAction();
    advance(100);
    expect(shown('prefab_warhead_bomb_light')).toHaveLength(1);
    advance(1100);
    expect(shown('prefab_warhead_bomb_light')).toHaveLength(0);
  });
  it.each([
    ['both are there', 'ei1', [0, 1, 2, 3], 1],
    ['the target has left', 'ei1', [0, 1], 0],
    ['the emoji is unknown', 'ei9', [0, 1, 2, 3], 0],
  ])('an emoji only flies if both players are there and it is known: %s', async (_, key, players, count) => {
    const { layer, node } = await playOver({ players });
    const before = node.children.length;
    layer.shwoEmojiAction({ uId: idOf(0), tId: idOf(2), key, num: 1 });
    advance(100);
    expect(node.children.length - before).toBe(count);
    advance(3500);
    expect(node.children).toHaveLength(before);
  });
});

describe('a player without money', () => {
  const signs = () => find('addChildNode')!.children.map(child => child.name);
  const SIGN = 'prefab_pochan_cannon';
  const BUTTON = 'prefab_ReliefMoney';

  it('gets one sign and one relief', async () => {
    const { layer } = await playOver();
    const heard = hear('EVT_INNER_LINK');
    layer.fishCreateAlmsBtn({ a: 500 });
    layer.fishCreateAlmsBtn({ a: 500 });
    advance(1000);
    expect(signs().sort()).toEqual([BUTTON, SIGN]);
    expect(ViewModel.isShowBankruptIcon).toBe(true);
    expect(heard).toEqual([]);
  });
  it('gets an offer for the daily pack if there is no relief left', async () => {
    const { layer } = await playOver();
    const heard = hear('EVT_INNER_LINK');
    layer.fishCreateAlmsBtn({ a: 0 });
    advance(1000);
    expect(signs()).toEqual([SIGN]);
    expect(heard).toEqual([['EVT_INNER_LINK', { nInnerType: 20, nFstLevel: 4, nSndLevel: 14 }]]);
  });
  it('gets the relief with a tap', async () => {
    const { layer } = await playOver();
    const heard = hear('REQ_GET_AMLS', 'DELETE_AMLS_PREFAB');
    layer.fishCreateAlmsBtn({ a: 500 });
    advance(1000);
    tap(find('getAwardBtn')!);
    expect(heard.map(([name]) => name)).toEqual(['REQ_GET_AMLS', 'DELETE_AMLS_PREFAB']);
  });

  it.each<[string, (over: Over) => void]>([
    ['the server reports new money', o => o.layer.deleteBrokeIcon({ u: idOf(0) })],
    ['the player leaves or has to take a break', o => o.layer.delPlayerBrokenIcon(0)],
    ['the room is cleared', o => o.layer.onClear()],
  ])('loses the sign and the relief when %s, even if they are still loading', async (_, end) => {
    for (const wait of [0, 1000]) {
      const over = await playOver();
      over.layer.fishCreateAlmsBtn({ a: 500 });
      advance(wait);
      end(over);
      advance(1000);
      expect(signs()).toEqual([]);
      expect(ViewModel.isShowBankruptIcon).toBe(false);
    }
  });
  it('can request the relief again after the room was built again', async () => {
    const { layer } = await playOver();
    layer.fishCreateAlmsBtn({ a: 500 });
    GameModel.isHaveRelief = true;
    advance(1000);
    layer.onClear();
    layer.refreshView();
    expect([GameModel.isHaveRelief, layer.relief.amslPrefab]).toEqual([false, null]);
    layer.fishCreateAlmsBtn({ a: 500 });
    advance(1000);
    expect(signs().sort()).toEqual([BUTTON, SIGN]);
  });
  it('does not affect the signs of other players', async () => {
    const { layer } = await playOver();
    layer.fishPlayBorke({ u: idOf(0) });
    layer.fishPlayBorke({ u: idOf(2) });
    layer.fishPlayBorke({ u: 999 });
    advance(1000);
    expect(signs()).toEqual([SIGN]);
    ViewModel.isShowBankruptIcon = true;
    layer.deleteBrokeIcon({ u: idOf(2) });
    expect([signs(), ViewModel.isShowBankruptIcon]).toEqual([[], true]);
  });
});

it('gets nothing that was still loading when the room was cleared', async () => {
  const { layer, node } = await playOver();
  const before = node.children.length;
  layer.onFishTideComing();
  layer.createMoney(0, { x: 700, y: 420 }, 500, 1005);
  layer.playSummonAction(0, { x: 700, y: 420 });
  layer.onClear();
  advance(300);
  expect(node.children).toHaveLength(before);
});
