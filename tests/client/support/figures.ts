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
 * Opens a dialog by itself, as its event would, and reads it line by line. A figure is tied to its caption or picture
 * by where both stand, so a test of this kind gives every field another number: then nothing can be swapped unseen.
 */

/** A dialog, the way to open it, and the lines that must be read on it. */
export type Reading = [what: string, open: () => Promise<Node>, lines: string[]];

/** Sets up a noble who owns another number of each thing, and has bought only some of the bean packs. */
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
  handOver(dialog, row.init, row, data);
  return dialog;
}

interface Mark {
  text: string;
  x: number;
  y: number;
}

/** Pictures that say something: money, props, arrows, a noble's double gift, levels and the words of a riddle. */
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

/** The middles of texts in one line lie at most so far apart in height. */
const LINE = 14;

/** The lines of a dialog from its top, each read from the left, with pictures as <name>. */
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

/** Each wanted line must be there as a whole; … at its start or end stands for whatever else is on it. */
export async function expectLines(open: Reading[1], wanted: string[]): Promise<void> {
  const dialog = await open();
  await until(() => !resources.busy);
  advance(1200);
  const parts = wanted.map(line => `| ${line} |`.replace('| …', '').replace('… |', ''));
  expect(linesOf(dialog)).toEqual(expect.arrayContaining(parts.map(part => expect.stringContaining(part))));
}
