import { expect } from 'vitest';
import { Component, Node, now, scene } from '#engine';
import { registries } from '#engine/loop';
import { find, texts } from '#engine/testing';
import { ActiveShieldLayer } from '#fish/Common/ActiveShieldLayer';
import { ReconnectLayer } from '#fish/Common/ReconnectLayer';
import { WaitingLayer } from '#main/Common/WaitingLayer';
import { AccountModel } from '#main/Models/AccountModel';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { call } from '#server/caller';
import type { Game } from '#server/game';
import { active } from './sight.ts';

/** Maximum time in ms for a waiting symbol. It would disappear after 20 s by itself, so a longer time means that it was forgotten. */
const LONGEST_COVER = 18_000;
const COVERS = [WaitingLayer, ActiveShieldLayer, ReconnectLayer];

/** Returns whether the screen is blocked. Fails if that lasts too long although the server answers. */
export function watchCovers(): (deafUntil: number) => boolean {
  let since = 0;
  return deafUntil => {
    const cover = active().find(node => COVERS.some(type => node.get<Component>(type)));
    since = cover ? since || now() : 0;
    if (cover && now() - Math.max(since, deafUntil + 3000) > LONGEST_COVER) throw new Error(`${cover.name} stays`);
    return !!cover;
  };
}

/** Texts that must never be visible, because they come from missing values. */
const SLIP = /undefined|NaN|Infinity|\bnull\b|\[object|\{\d\}|%[sd]\b|Invalid Date/;

export const checkTexts = (): void => expect(texts().filter(text => SLIP.test(text))).toEqual([]);

/** Checks that the money in the hall matches the server. Skipped without a connection or after a login elsewhere. */
export function checkMoney(game: Game): void {
  const { myId: userid, session } = AccountModel;
  if (!game.world.links.has(userid)) return;
  if (call(game, 'GET', '/smallgame/moneyupdate', { userid, session }).code !== 0) return;
  const { bean, coin, conch, exchange_card, multiple, noble } = game.world.user(userid)!;
  const { nobleInfo, ...shown } = AccountModel.myUserInfo;
  expect({ ...shown, noble: nobleInfo?.level }).toMatchObject({ bean, coin, conch, exchange_card, multiple, noble: noble.l });
  expect(texts(find('topList')!)).toEqual(expect.arrayContaining([bean, exchange_card].map(MoneyUtil.getCalculateMoney)));
}

const count = (node: Node): number => node.children.reduce((sum, child) => sum + count(child), 1);
const isDead = (member: unknown): boolean =>
  member instanceof Component ? !member.node.valid : member instanceof Node && !member.valid;

/** Allowed differences from the smallest hall so far, because offers, notices and red dots change. */
const LEEWAY: Record<string, number> = { nodes: 50, listeners: 10, timers: 4, schedules: 8, updates: 25, actions: 8 };

/** Checks that nothing remains in the hall after dialogs were closed, and that nothing grows. */
export function watchGrowth(): () => void {
  const least: Record<string, number> = {};
  return () => {
    for (const [name, members] of registries) {
      const dead = [...members.keys()].filter(isDead).map(member => member!.constructor.name);
      expect(dead, `destroyed, and still among the ${name}`).toEqual([]);
    }
    for (const [name, leeway] of Object.entries(LEEWAY)) {
      const size = name === 'nodes' ? count(scene.root) : registries.get(name)!.size;
      least[name] = Math.min(least[name] ?? size, size);
      expect(size - least[name], `more ${name}`).toBeLessThanOrEqual(leeway);
    }
  };
}
