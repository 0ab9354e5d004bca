import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import { parseJson, rot47 } from '#platform/codecs';
import { surroundings } from '#platform/surroundings';
import type { Seen } from './witness.ts';

/** Socket messages that pay for something. */
const PURCHASES = [
  ProtocolDef.MSGID_FISH_GAME_UNLOCK_MULTIPLE,
  ProtocolDef.MSGID_FISH_GAME_PIRATE_SHIP,
  ProtocolDef.MSGID_FISH_GAME_TREASURE_MAP,
];
/** Socket messages that pay or claim something. */
const DEEDS = [ProtocolDef.MSGID_SMALL_GAME_QX_TASK_AWARD, ProtocolDef.MSGID_FISH_GAME_ALMS_HELP, ...PURCHASES];
/** Messages that lead to another room. */
const WAYS = [
  ProtocolDef.MSGID_SMALL_GAME_QX_SIGN_UP,
  ProtocolDef.MSGID_SMALL_GAME_QX_QUIT,
  ProtocolDef.MSGID_SMALL_GAME_QX_PRIVATE_LIST,
  ProtocolDef.MSGID_SMALL_GAME_QX_CREATE_TEAM,
  ProtocolDef.MSGID_SMALL_GAME_QX_JOIN_TEAM,
];
/** The first step of these only opens a dialog. */
const OPENS = '{"a":0}';
/** These can be sent again, because the server pays for a verified name only once. */
const REPEATABLE = /real-name.auth|welfare.event.reward/;
const baseOf = (text: string): number => Number.parseInt(text, 10) & ~(ProtocolDef.MSGID_ACK | ProtocolDef.MSGID_NTF);

/** The account that a phone opens without a password. `isLeft` is set when the player knows that it has one now. */
export interface GuestAccount {
  id: number;
  isLeft: boolean;
}

/** Reports payments and claims that are sent again before they were answered, and guests who lose their account. */
export function watchWire(seen: Seen, guest: GuestAccount, report: (fault: string) => void): void {
  const { http, socket } = surroundings;
  /** Requests without a response. `pays` is true if the server has changed the player's money or props. */
  const waiting = new Map<string, { pays: boolean }>();

  function hear(path: string, text: string): void {
    const plain = rot47(text);
    if (!/login|upgrade.commit/.test(path) || !plain.includes('"code":0')) return;
    if (!path.endsWith('/login/guest')) {
      guest.isLeft = true;
      return;
    }
    const id: number = parseJson(plain).user_info.user_id;
    if (guest.id && guest.id !== id && !guest.isLeft) report(`the guest gets a new account ${id} instead of ${guest.id}`);
    Object.assign(guest, { id, isLeft: false });
  }

  surroundings.http = (request, answer, failed) => {
    const { pathname, search } = new URL(request.url);
    const body = rot47(request.body ?? '');
    const key = `${pathname}${search} ${body}`;
    const [earlier, mine] = [waiting.get(key), { pays: false }];
    waiting.set(key, mine);
    const end = (): void => {
      if (waiting.get(key) === mine) waiting.delete(key);
    };
    const before = seen.trades.length;
    const stop = http(
      request,
      (status, text) => {
        end();
        if (status === 200) hear(pathname, text);
        answer(status, text);
      },
      () => {
        end();
        failed();
      },
    );
    mine.pays = seen.trades.length > before;
    const what = `${pathname} ${body.replace(/session=[^&]*&?/, '')}`;
    if (mine.pays) {
      seen.deeds++;
      seen.deals.push({ what, price: seen.trades.slice(before).join() });
    }
    if (earlier?.pays && !REPEATABLE.test(pathname)) report(`sent again before the response: ${what}`);
    return () => {
      end();
      stop();
    };
  };

  surroundings.socket = (address, events) => {
    const sent = new Set<string>();
    const line = socket(address, {
      ...events,
      message(text) {
        for (const one of sent) if (baseOf(one) === baseOf(text)) sent.delete(one);
        events.message(text);
      },
    });
    return {
      close: line.close,
      send(text) {
        if (DEEDS.includes(baseOf(text)) && !text.endsWith(OPENS)) {
          if (sent.has(text)) report(`sent again before the response: ${ProtocolDef[baseOf(text)]} ${text}`);
          sent.add(text);
          seen.deeds++;
          // the server takes the price only when the message arrives
          if (PURCHASES.includes(baseOf(text))) seen.deals.push({ what: ProtocolDef[baseOf(text)]!, price: 'props' });
        }
        if (WAYS.includes(baseOf(text))) seen.deeds++;
        line.send(text);
      },
    };
  };
}
