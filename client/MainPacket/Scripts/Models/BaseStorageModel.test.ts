/*
 * Runs the stored player data against two in-memory maps, one for the plain store and one for the
 * credential store, so that a test can see which of them holds a value. A model reads the store
 * while it is constructed, so tests fill the maps first and then create a model. Creating another
 * one on the same maps stands for a restart or a second window.
 */
import { beforeEach, expect, test } from 'vitest';
import { install, memoryTexts } from '#platform';
import { KKACCOUNTINFO } from '../Core/BaseDef.ts';
import { BaseStorageModel } from './BaseStorageModel.ts';

/**
 * The module exports only an instance, so its class is taken from there to create more models.
 */
const Model = BaseStorageModel.constructor as new () => typeof BaseStorageModel;

let stored: Map<string, string>;
let secrets: Map<string, string>;

beforeEach(() => {
  stored = new Map();
  secrets = new Map();
  install({ store: memoryTexts(stored), credentials: { ...memoryTexts(secrets), settled: done => done() } });
});

const account = (userId: number, password = `secret${userId}`) =>
  Object.assign(new KKACCOUNTINFO(), { userId, userName: `name${userId}`, password });
const ids = (model: typeof BaseStorageModel) => model.getRecordAccountInfo().map(a => a.userId);
/**
 * Joins all plain values, so one search for `secret` shows whether any password or token is among
 * them.
 */
const shelf = () => [...stored.values()].join();
const safe = () => [...secrets.values()].sort();

test('on a new device, default values are stored', () => {
  const model = new Model();
  expect(Object.fromEntries(stored)).toMatchObject({
    HAS_AGREE_PROVISION: 'false',
    RECORD_ACCOUNT_INFO: '[]',
    RECORD_LOGIN_TYPE: '-1',
    KEY_DEVICES_GUEST_LOGIN_RECORD: '-1',
  });
  expect(model.hasRecordLogin()).toBe(false);
});

// A save puts the account first and reverses the others. Saving 3 turns 2, 1 into 3, 1, 2. Saving
// 4 finds three others, drops the second of them, which is 1, and reverses 3, 2 to give 4, 2, 3.
// Saving 2 again drops nobody, because its own old entry isn't counted.
test('the three last accounts are remembered in order, and a password is deleted with its account', () => {
  const model = new Model();
  const orders = [1, 2, 3, 4, 2].map(id => {
    model.saveRecordAccountInfo(account(id));
    return ids(model).join('');
  });
  expect(orders).toEqual(['1', '21', '312', '423', '234']);
  expect(safe()).toEqual(['secret2', 'secret3', 'secret4']);
  expect(shelf()).not.toContain('secret');
  expect(new Model().getAccountInfoById(4)).toEqual(account(4));

  // The recorded login belongs to account 2, so it survives the removal of account 3 and is
  // cleared, password included, with account 2.
  model.setRecordLogin('name2', 'secret2');
  model.removeRecordAccountInfo(3);
  expect(model.hasRecordLogin()).toBe(true);
  model.removeRecordAccountInfo(2);
  expect([model.hasRecordLogin(), ids(model), safe()]).toEqual([false, [4], ['secret4']]);
});

// Both models cache an empty list at first. This works only because saving and removing reload the
// stored list before they change it.
test('two windows keep the accounts of both', () => {
  const [first, second] = [new Model(), new Model()];
  first.saveRecordAccountInfo(account(1));
  second.saveRecordAccountInfo(account(2));
  expect(new Model().getRecordAccountInfo()).toEqual([account(2), account(1)]);
  first.removeRecordAccountInfo(1);
  expect(new Model().getRecordAccountInfo()).toEqual([account(2)]);
});

test('plain-text passwords of earlier versions are moved to the credential store and still work', () => {
  stored.set('RECORD_USER_NAME', '"name7"');
  stored.set('RECORD_USER_PASS', '"secret7"');
  stored.set('RECORD_ACCOUNT_INFO', JSON.stringify([account(7), account(8)]));
  stored.set('WECHAT_VERIFY_LOGIN', '"secretToken"');
  // The first model moves the secrets, and the second has to find them in the credential store
  // alone.
  for (const model of [new Model(), new Model()]) {
    expect([model.getRecordUserName(), model.getRecordPassword(), model.weChatVerifyToken]).toEqual([
      'name7',
      'secret7',
      'secretToken',
    ]);
    expect(model.getRecordAccountInfo()).toEqual([account(7), account(8)]);
    expect(shelf()).not.toContain('secret');
  }
});

// The first text can't be parsed, the second counts as no value, and the third is a string where
// an object, number or boolean is expected.
test.each(['{"broken', 'null', '"text"'])('the damaged value %s is replaced by the default', text => {
  for (const key of ['KEY_DEVELOP_INFO', 'RECORD_ACCOUNT_INFO', 'AGREE_PRO_VERSION', 'KEY_IS_RESTART']) stored.set(key, text);
  const model = new Model();
  expect([model.developInfo.host, ids(model), model.agreeProVersion, model.bRestart]).toEqual(['', [], 0, false]);
  expect(stored.get('AGREE_PRO_VERSION')).toBe('0');
});

// Arrays and objects have the same `typeof`, so these texts get past the first check. An object is
// then replaced by an empty list, and a list loses the entries without a numeric id and a name.
test.each([
  ['[null]', []],
  ['{"userId":7}', []],
  [JSON.stringify([5, account(7, ''), {}]), [7]],
])('with the stored accounts %s, damaged entries are dropped and new accounts can be stored', (text, sound) => {
  stored.set('RECORD_ACCOUNT_INFO', text);
  new Model().saveRecordAccountInfo(account(1));
  expect(ids(new Model())).toEqual([1, ...sound]);
});
