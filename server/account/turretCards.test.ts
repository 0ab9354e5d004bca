/*
 * Plays games through client requests and developer commands, to check what happens to turret
 * cards when the player already owns the turret. The setup adds a feature that listens to trades,
 * so a test also sees cards that were gained and used up again. The tests cover awards, the shop,
 * noble gifts and recycling.
 */
import { expect, test } from 'vitest';
import { claimGifts, spendCoins, useProps } from '../books/hall.ts';
import { openGame, Player } from '../books/player.ts';
import { DAY } from '../dates.ts';
import type { Feature } from '../feature.ts';
import { FEATURES } from '../features.ts';
import { runCommand } from '../net/dev.ts';
import { TURRETS } from '../shop/catalogue.ts';
import { give, PROPS } from './money.ts';
import { CARDS } from './turretCards.ts';
import { shellsFor } from './worth.ts';

/** A paying player on the first day of the mystery shop. If `owner` is true, the player has all turrets permanently. */
function customer(owner: boolean) {
  const cards = new Set<string>();
  const auditor: Feature = {
    name: 'Auditor',
    hears: {
      trade(_world, { change }) {
        for (const [key, amount] of Object.entries(change))
          if (amount > 0 && CARDS.some(card => card.key === key)) cards.add(key);
      },
    },
  };
  const { game, pass } = openGame(new Date(2026, 11, 24, 12), 1, { features: [...FEATURES, auditor] });
  const player = new Player(game, 'owner');
  const dev = (name: string, args: Record<string, string> = {}) =>
    runCommand(game.world, name, { user: `${player.user.id}`, ...args });
  // -1 days is `FOR_GOOD`. The Set saves repeated commands for cards that share a skin.
  if (owner)
    for (const skin of new Set(CARDS.map(({ turretType }) => turretType))) dev('turret', { skin: `${skin}`, days: '-1' });
  return { game, pass, player, dev, cards };
}

test.each([true, false])('a player with all turrets gets no more cards for them, but others do: %s', owner => {
  const { pass, player, dev, cards } = customer(owner);
  dev('multiple', { multiple: '10000' });
  for (let month = 0; month < 12; month++) player.buy('naskohd_coin998');
  for (let day = 0; day < 30; day++) {
    for (const errand of [claimGifts, spendCoins, useProps]) errand(player);
    pass(DAY);
    player.comeBack();
  }
  // The second case gives the first its meaning: if others got no cards either, the owner's empty
  // set would prove nothing.
  if (owner) expect([...cards]).toEqual([]);
  else expect(cards.size).toBeGreaterThan(10);
});

test('the shop doesn’t offer or sell a card for a turret that the player owns, or has the permanent card for', () => {
  const { game, player, dev } = customer(false);
  const offered = (): number[] => player.get('products').batterys.map(({ product_id }: { product_id: number }) => product_id);
  const { id } = TURRETS.find(({ sells }) => sells[0] === 'pr30')!;
  // `pr30` stands at 500 shells in `MONTHLY`, so the refusals below aren't due to a lack of
  // shells.
  dev('money', { key: 'o', amount: '500' });
  const before = player.has('o');
  expect(offered()).toContain(id);
  give(game.world, game.world.user(player.user.id)!, 'test', { pr0: 1 });
  const refused = () => [offered().includes(id), player.post('buybattery', { productid: id, amount: 1 }).code, player.has('o')];
  expect(refused()).toEqual([false, 7, before]);
  // Once the card is used, its count is 0, and the refusal rests on the turret itself.
  player.post('consumepack', { packtype: PROPS.get('pr0')!.product_type, amount: 1 });
  expect([player.has('pr0'), ...refused()]).toEqual([0, false, 7, before]);
});

test('nobles who already own the turret of their level see and get shells of the same value', () => {
  const { player } = customer(true);
  for (let i = 0; i < 11; i++) player.buy('naskohd_coin998');
  const { a } = player.get('noble/level/cfg').ps[5];
  // A permanent card counts as four months: 4 × 500 = 2000 shells for `pr0`, so `o` is 2200.
  expect(a).toEqual({ b: 144_000, whg: 1, o: 200 + shellsFor('pr0') });
  expect(player.post('noble/welfare/claim', { type: 0, level: 6 }).award).toEqual(a);
});

test('a permanent card can only be recycled if the player already has the turret', () => {
  const { game, player } = customer(false);
  give(game.world, game.world.user(player.user.id)!, 'test', { pr0: 2 });
  const recycle = () => player.post('recycle/prop/claim/v1', { key: 'pr0', num: 1 }).award?.whe;
  expect(recycle()).toBeUndefined();
  player.post('consumepack', { packtype: PROPS.get('pr0')!.product_type, amount: 1 });
  // The second of the two cards is still there to recycle. Its 2000 shells × 500 beans make
  // 1,000,000 beans, or 10,000 `whe` at 100 beans each.
  expect(recycle()).toBe(10_000);
});
