/*
 * Guards the table of message ids: a base id combined with any of the three direction flags must
 * give a number used nowhere else.
 */
import { expect, test } from 'vitest';
import { ProtocolDef } from './ProtocolDef.ts';

test('each message id is used for only one message and direction', () => {
  const { MSGID_REQ, MSGID_ACK, MSGID_NTF } = ProtocolDef;
  // Leaves out the direction flags themselves and the names with `BASE_`, which aren't checked as
  // messages.
  const messages = Object.entries(ProtocolDef).filter(([name]) => /^MSGID_(?!REQ$|ACK$|NTF$|BASE_)/.test(name));
  const ids = messages.flatMap(([, base]) => [MSGID_REQ, MSGID_ACK, MSGID_NTF].map(direction => Number(base) | direction));
  expect(ids.filter((id, i) => ids.indexOf(id) !== i)).toEqual([]);
});
