import { expect } from 'vitest';
import { Component, type ComponentType, Node, now, scene } from '#engine';
import { registries } from '#engine/loop';
import { find, texts } from '#engine/testing';
import { ActiveShieldLayer } from '#fish/Common/ActiveShieldLayer';
import { ReconnectLayer } from '#fish/Common/ReconnectLayer';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { WaitingLayer } from '#main/Common/WaitingLayer';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { BaseModel } from '#main/Models/BaseModel';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { call } from '#server/caller';
import type { Game } from '#server/game';
import { placeOf } from '#server/room/world';
import { active } from './sight.ts';

/** What blocks the screen, and for how many ms at most. It would disappear later by itself, so after this time it was forgotten. */
const COVERS: [type: ComponentType<Component>, longest: number][] = [
  [WaitingLayer, 10_000],
  [ActiveShieldLayer, 18_000],
  [ReconnectLayer, 18_000],
];

/** Returns whether the screen is blocked. Reports if that lasts too long although the server answers. */
export function watchCovers(report: (fault: string) => void): (deafUntil: number) => boolean {
  let since = 0;
  let last: (typeof COVERS)[number] | undefined;
  return deafUntil => {
    const nodes = active();
    const cover = COVERS.find(([type]) => nodes.some(node => node.get(type)));
    if (cover !== last) since = now();
    last = cover;
    if (cover && now() - Math.max(since, deafUntil + 3000) > cover[1]) report(`${cover[0].name} stays`);
    return !!cover;
  };
}

/** Texts that must never be visible, because they come from missing values. */
const SLIP = /undefined|NaN|Infinity|\bnull\b|\[object|\{\d\}|%[sd]\b|Invalid Date/;

export function checkTexts(report: (fault: string) => void): void {
  const slips = texts().filter(text => SLIP.test(text));
  if (slips.length) report(`texts: ${slips.join()}`);
}

/** Describes the values that the client has got wrong. */
const wrong = (real: object, shown: object): string =>
  Object.entries(real)
    .flatMap(([key, value]) => {
      const other = shown[key as keyof typeof shown];
      return other === value ? [] : `${key} is ${value}, but the game has ${other}`;
    })
    .join(', ');

/** Props whose counts are shown on buttons: skills, emojis, rods and wishes, pieces of maps, warheads. */
const PROPS_SHOWN = ['ac', 'fc', 'sc', 'cc', 'ei1', 'ei3', 'ws', 'fl', 'sr', 'cbp', 'whe', 'whb', 'whs', 'whg', 'whd'];

/** What must always be true in a scene when no request is open. Each row returns what is wrong. */
const TRUTHS: [scene: string, name: string, find: (game: Game) => string][] = [
  [
    'hall',
    'money',
    ({ world }) => {
      const { bean, coin, conch, exchange_card, multiple, noble } = world.user(AccountModel.myId)!;
      const { nobleInfo, ...shown } = AccountModel.myUserInfo;
      return wrong({ bean, coin, conch, exchange_card, multiple, noble: noble.l }, { ...shown, noble: nobleInfo?.level });
    },
  ],
  [
    'hall',
    'money on the screen',
    ({ world }) => {
      const { bean, exchange_card } = world.user(AccountModel.myId)!;
      const shown = texts(find('topList')!);
      const missing = [bean, exchange_card].map(MoneyUtil.getCalculateMoney).filter(text => !shown.includes(text));
      return missing.length ? `${missing.join()} is not among ${shown.join()}` : '';
    },
  ],
  [
    'hall',
    'props',
    ({ world }) => {
      const { props } = world.user(AccountModel.myId)!;
      // most counts are only loaded when something shows them
      const shown = PROPS_SHOWN.map(key => [key, HallModel.getMyPropNum(key)] as const).filter(([, count]) => count);
      const real = shown.map(([key]) => [key, props[key] ?? 0]);
      return wrong(Object.fromEntries(real), Object.fromEntries(shown));
    },
  ],
  [
    'hall',
    'left the room',
    ({ world }) => {
      const at = placeOf(world.rooms.world, AccountModel.myId);
      // after a lost connection, the seat stays reserved for a while
      const room_id = at?.seat.away ? undefined : at?.table.room.id;
      return wrong({ room_id: undefined, myLocation: ENUM_SELF_LOCATION.hall }, { room_id, ...BaseModel });
    },
  ],
  [
    'game',
    'seat',
    ({ world }) => {
      const { room_id, table_id, seat_no } = world.rooms.location(AccountModel.myId) ?? GameModel.startGameInfo;
      return wrong({ room_id, table_id, seat_no }, GameModel.startGameInfo);
    },
  ],
  [
    'game',
    'left column',
    () => {
      const drawers = find('navigateLayer')!.children.map(({ name }) => name);
      return drawers.filter((name, i) => name && drawers.indexOf(name) < i).join();
    },
  ],
];

/** Reports everything that is wrong. Skipped without a connection or after a login elsewhere. */
export function checkTruths(game: Game, report: (fault: string) => void): void {
  const { myId: userid, session } = AccountModel;
  if (!game.world.links.has(userid)) return;
  if (call(game, 'GET', '/smallgame/moneyupdate', { userid, session }).code !== 0) return;
  for (const [where, name, find] of TRUTHS) {
    const fault = where === scene.name ? find(game) : '';
    if (fault) report(`${name}: ${fault}`);
  }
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
