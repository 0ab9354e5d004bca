import { expect } from 'vitest';
import { type Node, resources, Sprite } from '#engine';
import { advance, until } from '#engine/testing';
import { NobilityConfig } from '#fish/Config/NobilityConfig';
import { commerceDialogs } from '#fish/Mediators/commerce';
import { type DialogRow, type DialogTable, handOver } from '#fish/Mediators/dialog';
import { featureDialogs } from '#fish/Mediators/features';
import { hallDialogs } from '#fish/Mediators/hall';
import { roomDialogs } from '#fish/Mediators/room';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { RemoteModel } from '#fish/Models/RemoteModel';
import type { EventName, Events } from '#main/Event/EventTable';
import { AccountModel } from '#main/Models/AccountModel';
import { bootMain } from '#main/testing';
import { openPrefab } from './prefabs.ts';

/**
 * Opens a dialog and reads it line by line. Numbers belong to the caption or picture in the same line. These tests use
 * a different number for each field, so that swapped values are noticed.
 */

/** A dialog, how to open it, and the expected lines. */
export type Reading = [what: string, open: () => Promise<Node>, lines: string[]];

/** Creates a noble who owns a different number of each thing, and has bought some of the bean packs. */
export function richPlayer(): void {
  bootMain();
  for (const model of [HallModel, GameModel]) model.reset();
  NobilityConfig.init();
  RemoteModel.setBeanDoubleOpportunity([1, 0, 0, 0, 1]);
  const money = { bean: 1_234_567, coin: 4321, conch: 765, exchange_card: 98 };
  Object.assign(AccountModel.myUserInfo, money, { multiple: 1500, score: 76_543, exp: 5200, nobleInfo: { level: 3, status: 0 } });
  const props = { whb: 17, whe: 1680, pwg: 125, ws: 46, fl: 5, frb: 6, frc: 7, frs: 8, frg: 9, sr: 14, cbp: 8 };
  HallModel.setPlayerProp(AccountModel.myId, props);
}

const tables: DialogTable = { ...commerceDialogs, ...featureDialogs, ...hallDialogs, ...roomDialogs };

export async function openDialog<E extends EventName>(event: E, data?: Events[E]): Promise<Node> {
  const row = tables[event] as DialogRow;
  const dialog = await openPrefab(row.path);
  handOver(dialog, row.init, row, row.now ? row.now() : data);
  return dialog;
}

interface Mark {
  text: string;
  x: number;
  y: number;
}

/** Pictures with a meaning, such as money, props, arrows and levels. */
const TELLING = /^(icon|prop|common\/(icon|prop|task)VORN)\/|_(up|down)_vorn$|^sign\/twice$|^riddle\/word_|^upgrade_vorn_/;
const nameOf = (path: string): string => path.replace(/.*\/|_vorn$/g, '').replace(/^(icon|prop|fish_ranking_list)_/, '');

function marksIn(node: Node): Mark[] {
  if (!node.active || !node.visible || node.opacity === 0) return [];
  const { x, y, width, height } = node.worldBox();
  const texts = node.components.map(c => {
    if (c instanceof Sprite) return c.frame && TELLING.test(c.frame.name) ? `<${nameOf(c.frame.name)}>` : '';
    return 'text' in c && typeof c.text === 'string' ? c.text.replace(/<.+?>/g, '').replace(/\n/g, ' ') : '';
  });
  const own = texts.filter(Boolean).map(text => ({ text, x: x + width / 2, y: y + height / 2 }));
  return [...own, ...node.children.flatMap(marksIn)];
}

/** Maximum vertical distance between texts in the same line. */
const LINE = 14;

/** The lines of a dialog from top to bottom. Pictures are written as <name>. */
function linesOf(dialog: Node): string[] {
  const lines: Mark[][] = [];
  for (const mark of marksIn(dialog).sort((a, b) => b.y - a.y)) {
    const line = lines.at(-1);
    if (line && line[0].y - mark.y < LINE) line.push(mark);
    else lines.push([mark]);
  }
  return lines.map(line => {
    const texts = line.sort((a, b) => a.x - b.x).map(({ text }) => text);
    return `| ${texts.join(' ')} |`;
  });
}

/** Checks that all lines exist. … at the start or end of a line means any other text. */
export async function expectLines(open: Reading[1], wanted: string[]): Promise<void> {
  const dialog = await open();
  await until(() => !resources.busy);
  advance(1200);
  const parts = wanted.map(line => `| ${line} |`.replace('| …', '').replace('… |', ''));
  expect(linesOf(dialog)).toEqual(expect.arrayContaining(parts.map(part => expect.stringContaining(part))));
}
