import { beforeEach, describe, expect, test } from 'vitest';
import { keys, Node, normalise, now, resources, scene, setClock } from '#engine';
import { advance, expectFault, key } from '#engine/testing';
import { BaseDialog } from '#main/Common/BaseDialog';
import { ENUM_ID_DIALOG, ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { LOGIN_PREFAB } from '#main/Core/BaseRes';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { BaseModel } from '#main/Models/BaseModel';
import { bootMain, hear } from '#main/testing';
import { PREFAB } from '../Core/AppRes.ts';
import { GameModel } from '../Models/GameModel.ts';
import { HallModel } from '../Models/HallModel.ts';
import { answerTo, askedAt } from '../Net/asked.ts';
import type { CommonMediator } from './CommonMediator.ts';
import { GameMediator } from './GameMediator.ts';
import { HallMediator } from './HallMediator.ts';

/** A dialog that records all calls. */
class Dialog extends BaseDialog {
  told: unknown[][] = [];
  private note =
    (name: string) =>
    (...args: unknown[]) =>
      void this.told.push([name, ...args]);
  selectType = this.note('selectType');
  refresh = this.note('refresh');
  refreshView = this.note('refreshView');
  initView = this.note('initView');
  updateView = this.note('updateView');
  createActiveDialog = this.note('createActiveDialog');
  upDataActiveDialog = this.note('upDataActiveDialog');
  initContent = this.note('initContent');
  setPayGoodsName = this.note('setPayGoodsName');
}

let layer: Node;

function open(Host: new () => CommonMediator, place: ENUM_SELF_LOCATION): void {
  BaseModel.myLocation = place;
  const host = new Host();
  layer = host.dialogLayer = new Node();
  const root = new Node();
  root.addComponent(host);
  root.add(layer);
  scene.show(root, ENUM_SELF_LOCATION[place]);
}
const inHall = () => open(HallMediator, ENUM_SELF_LOCATION.hall);
const inRoom = () => open(GameMediator, ENUM_SELF_LOCATION.game);

const soon = () => advance(100);
const dialogs = (path?: string) => layer.children.filter(dialog => !path || dialog.name === normalise(path));
const told = (path: string) => dialogs(path).map(dialog => dialog.get(Dialog)!.told);

beforeEach(async () => {
  bootMain();
  HallModel.reset();
  GameModel.reset();
  const load = (path: string) => async () => ({
    default: () => {
      const node = new Node();
      node.name = path;
      node.addComponent(new Dialog());
      return node;
    },
  });
  const paths = [...Object.values(PREFAB), LOGIN_PREFAB.PROMPT_BAR].map(normalise);
  resources.add({ modules: Object.fromEntries(paths.map(path => [path, load(path)])) });
  resources.release(paths);
  await resources.importAll(path => paths.includes(path));
});

describe('if a dialog is opened again,', () => {
  test('a dialog with tabs changes its tab', () => {
    inHall();
    dispatchEvent('VIEW_OPEN_DAILY_TASK_LAYER');
    soon();
    dispatchEvent('NFT_OPEN_WISH_LAYER');
    soon();
    expect(told(PREFAB.FORTUNE_LAYER)).toEqual([
      [
        ['selectType', 0],
        ['selectType', 1],
      ],
    ]);
  });

  test('other dialogs are replaced, and the new one gets the new data', () => {
    inHall();
    dispatchEvent('VIEW_OPEN_PAY_PROP_INFO', 'first' as never);
    soon();
    const [old] = dialogs();
    dispatchEvent('VIEW_OPEN_PAY_PROP_INFO', 'second' as never);
    soon();
    expect([old.valid, told(PREFAB.BUY_PROP_INFO)]).toEqual([false, [[['refresh', 'second']]]]);
  });

  test('an open list of records stays as it is', () => {
    inHall();
    for (let i = 0; i < 2; i++) {
      dispatchEvent('VIEW_OPEN_ANNUAL_MEET_RECORD', i);
      soon();
    }
    expect(told(PREFAB.ANNUAL_MEET_RECORD)).toEqual([[['initView', 0]]]);
  });

  test('the daily gift is only updated if the event requests it', () => {
    inHall();
    for (const way of [0, 2, 0]) {
      dispatchEvent('VIEW_OPEN_EVERY_DAY_GIFT', { way });
      soon();
      if (way === 2) expect(told(PREFAB.GIFTPACK_EVERY_DAY)[0].map(([name]) => name)).toEqual(['initView', 'updateView']);
    }
    expect(told(PREFAB.GIFTPACK_EVERY_DAY)[0].map(([name]) => name)).toEqual(['initView']);
  });

  test('the open carnival receives the new data', () => {
    inHall();
    dispatchEvent('VIEW_OPEN_CARNIVAL_DIALOG');
    soon();
    dispatchEvent('VIEW_OPEN_CARNIVAL_DIALOG', { nSec: 2 });
    soon();
    expect(told(PREFAB.NEW_PLAYER_CHOOSE).map(calls => calls.at(-1))).toEqual([['upDataActiveDialog', { nSec: 2 }]]);
  });
});

test('a dialog that was closed while it loaded does not open', () => {
  inRoom();
  dispatchEvent('VIEW_OPEN_ACTIVE_SHIELD_LAYER');
  dispatchEvent('NTF_SHOW_TIME_PROMPT', { text: '离开', time: 9, endCallBack: null as never });
  dispatchEvent('VIEW_CLOSE_ACTIVE_SHIELD_LAYER');
  dispatchEvent('NTF_CLOSE_TIME_PROMPT');
  soon();
  expect(dialogs()).toEqual([]);
  dispatchEvent('NTF_SHOW_TIME_PROMPT', { text: '离开', time: 9, endCallBack: null as never });
  soon();
  expect(told(PREFAB.TIME_PROMPT_BAR)).toEqual([[['refreshView', '离开', 9, null]]]);
});

test('when a purchase arrives, the choice of payment closes, but the offer stays open', () => {
  inRoom();
  dispatchEvent('VIEW_OPEN_PAY_TYPE', {} as never);
  soon();
  dispatchEvent('NTF_CLOSE_PAY_TYPE');
  soon();
  expect(dialogs(PREFAB.BEAN_INFO)).toHaveLength(1);
});

test('a dialog that can’t be loaded shows a message, and others still open', () => {
  inRoom();
  expectFault(/prefab_appoint_hint/);
  const heard = hear('NTF_WAITING_SHOW', 'NTF_WAITING_HIDE', 'NTF_SHOW_PROMPT');
  dispatchEvent('NTF_OPEN_APPOINT_DIALOG', 1);
  dispatchEvent('VIEW_OPEN_SET_DIALOG');
  soon();
  expect(heard.map(([name]) => name)).toEqual(['NTF_WAITING_SHOW', 'NTF_SHOW_PROMPT', 'NTF_WAITING_HIDE']);
  expect(
    dialogs()
      .map(({ name }) => name)
      .sort(),
  ).toEqual([normalise(PREFAB.SET_VIEW), LOGIN_PREFAB.PROMPT_BAR]);
});

describe('the queue of forced pop-ups', () => {
  const inlink = { link: 17, value: 0, param: 0 };
  test.each([
    ['closed', () => dispatchEvent('VIEW_CLOSE_SIGN_DIALOG'), 1],
    ['closed to open the nobility dialog', () => dispatchEvent('VIEW_CLOSE_SIGN_DIALOG', true), 0],
    ['closed by its own button', () => dialogs()[0].get(Dialog)!.onClose(), 1],
    ['replaced by a new one', () => dispatchEvent('VIEW_OPEN_SIGN_DIALOG', {}), 1],
  ])('after the sign-in dialog was %s, the right number of pop-ups follows', (_, end, next) => {
    inHall();
    HallModel.forcedPopList = [{ inlink }, { inlink }];
    dispatchEvent('VIEW_OPEN_SIGN_DIALOG', {});
    soon();
    const heard = hear('EVT_INNER_LINK');
    end();
    soon();
    expect(heard).toHaveLength(next);
  });
});

test('a dialog opens again if it was requested by the same tap that closed it', () => {
  inHall();
  const open = () => dispatchEvent('VIEW_OPEN_ACTIVE_DIALOG', null);
  open();
  soon();
  // on a phone, time passes while a tap is handled
  let time = now();
  setClock({ now: () => time++ });
  let asked = 0;
  keys.on(() => {
    asked = askedAt();
    dispatchEvent('VIEW_CLOSE_ACTIVE_DIALOG');
  }, layer);
  key('back');
  soon();
  answerTo(asked, open);
  soon();
  expect(dialogs(PREFAB.ACTIVE_VIEW)).toHaveLength(1);
});

test('an award that arrived in the forge is shown after the result', () => {
  inHall();
  const heard = hear('NTF_OPEN_AWARD_TASK');
  dispatchEvent('VIEW_CLOSE_FORGE_DIALOG');
  expect(heard).toEqual([]);
  GameModel.awardTaskInfoDelay = { b: 5 };
  dispatchEvent('VIEW_CLOSE_FORGE_DIALOG');
  expect([heard.length, GameModel.awardTaskInfo, GameModel.awardTaskInfoDelay]).toEqual([1, { b: 5 }, null]);
});

test('the hall opens the dialog for portraits, and leaves the other account dialogs to the login', () => {
  inHall();
  const heard = hear('NTF_SHOW_PROMPT');
  for (const id of [ENUM_ID_DIALOG.UPGRADEPROMPT, ENUM_ID_DIALOG.MODIFYUSERNAME, ENUM_ID_DIALOG.SETFACE])
    dispatchEvent('NTF_LOGIN_DIALOG', id);
  soon();
  expect(heard.map(([, { text }]) => text)).toEqual(['您当前为游客账号,请先升级账号']);
  expect(
    dialogs()
      .map(({ name }) => name)
      .sort(),
  ).toEqual([normalise(PREFAB.SET_FACE_VIEW), LOGIN_PREFAB.PROMPT_BAR]);
  dispatchEvent('NTF_LOGIN_DIALOG_REMOVE', ENUM_ID_DIALOG.SETFACE);
  soon();
  expect(dialogs(PREFAB.SET_FACE_VIEW)).toEqual([]);
});

test('the thief elves open once and fade out; their bubbles stay for 3 s', () => {
  inRoom();
  dispatchEvent('NTF_CREATE_THIEF_ELVES');
  dispatchEvent('NTF_CREATE_THIEF_ELVES');
  advance(1500);
  expect(dialogs(PREFAB.THIEFELVES)).toHaveLength(1);
  for (let i = 0; i < 6; i++) {
    dispatchEvent('NTF_CLOSE_THIEF_ELVES');
    advance(100);
  }
  expect(dialogs()).toEqual([]);
  dispatchEvent('NTF_CREATE_THIEF_ELVES_BUBBLE');
  advance(1000);
  dispatchEvent('NTF_CREATE_THIEF_ELVES_BUBBLE');
  advance(1000);
  expect(dialogs()).toHaveLength(2);
  advance(1200);
  expect(dialogs()).toHaveLength(1);
});
