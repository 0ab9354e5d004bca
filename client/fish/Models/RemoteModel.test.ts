/*
 * Checks when a lost connection leads to a login offer, with the session's answer mocked, and how
 * the first purchase flags are set and read.
 */
import { expect, test, vi } from 'vitest';
import { ENUM_SELF_LOCATION } from '#main/Core/BaseDef';
import { BaseModel } from '#main/Models/BaseModel';
import { hear } from '#main/testing';
import { session } from '../Net/Socket/Session.ts';
import { RemoteModel } from './RemoteModel.ts';

test.each([
  ['hall', true, 0],
  ['hall', false, 1],
  ['game', false, 0],
] as const)('in the %s, with a connection (%s), a new login is offered %i times', (place, connected, offers) => {
  const heard = hear('VIEW_SHOW_LOGIN_TIP');
  BaseModel.myLocation = ENUM_SELF_LOCATION[place];
  vi.spyOn(session, 'getConnected').mockReturnValue(connected);
  expect(RemoteModel.checkOnline()).toBe(connected);
  expect(heard).toHaveLength(offers);
});

test('a first purchase gives twice as much while its flag is set', () => {
  // The flags have indexes 0 to 11. At −1 and 12 the model finds undefined instead of 0 and writes
  // nothing, so only index 3 changes.
  for (const index of [-1, 3, 12]) RemoteModel.changeBeanDoubleOpportunityByIndex(index);
  expect([-1, 2, 3, 12].map(RemoteModel.getBeanDoubleOpportunityByIndex)).toEqual([false, false, true, false]);
});
