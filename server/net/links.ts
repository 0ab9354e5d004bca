import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { parseJson } from '#platform/codecs';
import type { MessageHandler, Wire, World } from '../world.ts';
import { checkSession } from './requests.ts';

/** A client that sends nothing for this time is disconnected. Normally, it sends something every few seconds. */
const SILENCE = 20_000;

/** Changes by these frequent messages are stored a little later. All other messages are stored before they are answered. */
const GATHERED = new Set<number>([
  ID.MSGID_FISH_GAME_SHOT_BULLET,
  ID.MSGID_FISH_GAME_HIT_FISH,
  ID.MSGID_FISH_GAME_REPORT_FISH,
  ID.MSGID_FISH_GAME_LOCK_FISH,
  ID.MSGID_FISH_GAME_MOVE_BARREL,
]);

/** A signed-in connection. */
export interface Link {
  userId: number;
  /** Hash of the session. */
  session: string;
  heard: number;
  /** Time of the last update for this player. */
  ticked: number;
  send(text: string): void;
  /** Closes the connection. */
  drop(): void;
  watchesWishes?: boolean;
}

/** The transport calls these functions. */
export interface Connection {
  receive(text: string): void;
  /** Call this when the connection was closed. */
  close(): void;
}

const frame = (id: number, data: object) => `${id}${JSON.stringify(data)}`;

export function createWire(world: World): Wire {
  const send = (userId: number, id: number, data: object) => {
    const link = world.links.get(userId);
    if (!link || world.now() < world.faults.mutedUntil) return;
    const text = frame(id, data);
    world.store.afterwards(() => link.send(text));
  };
  return {
    reply: (userId, baseId, data) => send(userId, baseId | ID.MSGID_ACK, data),
    push: (userId, baseId, data) => send(userId, baseId | ID.MSGID_NTF, data),
  };
}

/** Parses a message. Returns undefined if it is invalid. */
function readFrame(text: string): { id: number; data: Record<string, unknown> } | undefined {
  const [, digits, json] = text.match(/^(\d{1,9})(\{.*)$/s) ?? [];
  if (!json) return undefined;
  try {
    return { id: Number(digits), data: parseJson(json) };
  } catch {
    return undefined;
  }
}

/** Adds a new connection. Its first message must be a login. `end` closes the connection. */
export function connect(
  world: World,
  handlers: Record<number, MessageHandler>,
  send: (text: string) => void,
  end: () => void,
): Connection {
  let link: Link | undefined;
  let ended = world.now() < world.faults.blockedUntil;
  if (ended) end();

  function leave(): void {
    if (link && world.links.get(link.userId) === link) {
      world.links.delete(link.userId);
      world.rooms.disconnected(link.userId);
    }
  }
  function drop(): void {
    if (ended) return;
    ended = true;
    leave();
    end();
  }

  function login({ userid, session }: Record<string, unknown>): void {
    const player = checkSession(world, userid, session);
    if (!player) {
      send(frame(ID.MSGID_LOGIN | ID.MSGID_ACK, { result_id: -1 }));
      return drop();
    }
    const older = world.links.get(player.user.id);
    // The same session means that the client has reconnected, so there is nobody to inform.
    if (older && older.session !== player.session) older.send(frame(ID.MSGID_REPEAT | ID.MSGID_NTF, {}));
    older?.drop();
    link = { userId: player.user.id, session: player.session, heard: world.now(), ticked: world.now(), send, drop };
    world.links.set(link.userId, link);
    world.lastPlayer = link.userId;
    world.wire.reply(link.userId, ID.MSGID_LOGIN, { result_id: 0 });
    world.happen('login', { user: world.user(link.userId)! });
  }

  function take(id: number, data: Record<string, unknown>): void {
    if (!link) {
      if (id === ID.MSGID_LOGIN) login(data);
      return;
    }
    link.heard = world.now();
    if (id === ID.MSGID_HOLD) return world.wire.reply(link.userId, id, {});
    const handler = handlers[id];
    if (!handler) return world.wire.reply(link.userId, id, { result_id: -1, message: '未知的请求' });
    const { userId } = link;
    if (GATHERED.has(id)) handler(userId, data);
    else world.store.atomically(() => handler(userId, data));
  }

  return {
    /** Handles a message. Errors don't affect other messages. */
    receive(text) {
      const message = ended ? undefined : readFrame(text);
      if (!message) return;
      try {
        take(message.id, message.data);
      } catch (error) {
        world.log(`Message ${message.id} failed: ${(error as Error).stack}`);
        send(frame(message.id | ID.MSGID_ACK, { result_id: -1, message: '服务器开小差啦，请稍后再试' }));
      }
    },
    close() {
      if (ended) return;
      ended = true;
      leave();
    },
  };
}

export function dropSilent(world: World): void {
  for (const link of [...world.links.values()]) if (world.now() - link.heard > SILENCE) link.drop();
}
