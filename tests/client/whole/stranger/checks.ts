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

/** Milliseconds. Spinner and shield give up by themselves after 20 s; one that comes near that has been forgotten. */
const LONGEST_COVER = 18_000;
const COVERS = [WaitingLayer, ActiveShieldLayer, ReconnectLayer];

/** Answers whether a cover is up, and fails when one stays although the server can be heard. */
export function watchCovers(): (deafUntil: number) => boolean {
  let since = 0;
  return deafUntil => {
    const cover = active().find(node => COVERS.some(type => node.get<Component>(type)));
    since = cover ? since || now() : 0;
    if (cover && now() - Math.max(since, deafUntil + 3000) > LONGEST_COVER) throw new Error(`${cover.name} stays`);
    return !!cover;
  };
}

/** Texts that no player should ever read: the traces of a missing value. */
const SLIP = /undefined|NaN|Infinity|\bnull\b|\[object|\{\d\}|%[sd]\b|Invalid Date/;

export const checkTexts = (): void => expect(texts().filter(text => SLIP.test(text))).toEqual([]);

/** Compares the balances that the bare hall shows with the server's, without a refresh first. A phone without a link can't know them, nor one whose session has been taken over. */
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

/** By how much the bare hall may differ from the smallest so far: offers, notices and beating red dots come and go. */
const LEEWAY: Record<string, number> = { nodes: 50, listeners: 10, timers: 4, schedules: 8, updates: 25, actions: 8 };

/** Watches the bare hall: nothing that has ended still takes part in anything, and nothing piles up. */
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
