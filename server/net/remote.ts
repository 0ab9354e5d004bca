import { decodeBase64url, encodeBase64url, xor } from '#platform/codecs';
import type { Feature } from '../feature.ts';
import { BAD_INPUT, openRequest, type Requests } from './requests.ts';

/** The client uses the same key to encode names and values. */
export const EXCHANGE_KEY = 'SeaShell';

/** Remote settings of the client. */
const VARIABLES: Record<string, string> = {
  support_versions: '',
  force_realname_level: '0',
  force_realname_sdk: '0',
  wechat_login: '1',
  __privacy_version: '1',
};
const VERSION = 1;
const UNCHANGED = 1;

function namesIn(vars: string): string[] | undefined {
  try {
    return xor(decodeBase64url(vars), EXCHANGE_KEY).split('|');
  } catch {
    return undefined;
  }
}

const requests: Requests = {
  'POST /remoteconfig': openRequest({ version: 'int', vars: 'text' }, (_world, { version, vars }) => {
    if (version === VERSION) return { code: UNCHANGED };
    const names = namesIn(vars);
    if (!names) return BAD_INPUT;
    const found = names.filter(name => Object.hasOwn(VARIABLES, name)).map(name => ({ name, value: VARIABLES[name] }));
    return { version: VERSION, data: encodeBase64url(xor(JSON.stringify(found), EXCHANGE_KEY)) };
  }),

  'POST /smallgame/mark/point': openRequest({}, () => ({})),
  'POST /smallgame/reportmessage': openRequest({ message: 'text' }, (world, { message }) => {
    world.log(`A client reports: ${JSON.stringify(message.slice(0, 200))}`);
    return {};
  }),
};

export const remote: Feature = { name: 'Remote variables', requests };
