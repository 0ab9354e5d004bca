/*
 * Talks to a Game object directly, without a network. Web requests go through call and messages
 * through plug; enter joins the two by signing in on the web and sending the session over a new
 * connection. For a complete client, transports offers the same game as scripted HTTP and sockets.
 */
import { ProtocolDef as ID } from '#fish/Net/Socket/ProtocolDef';
import { encodeBase64url, parseJson, rot47 } from '#platform/codecs';
import { type ServerLine, scriptedHttp, scriptedSocket } from '#platform/scripted';
import type { Game } from './game.ts';
import type { Connection } from './net/links.ts';

/** A simple client for tests and tools. */

export type Keys = Record<string, string | number>;

const form = (keys: Keys) => Object.entries(keys).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);

/** Sends an encoded web request and returns the decoded response. */
export function call(game: Game, verb: 'GET' | 'POST', path: string, keys: Keys = {}): any {
  const text = form(keys).join('&');
  const reply =
    verb === 'GET'
      ? game.http(`/__enc${path}`, verb, `k=${encodeBase64url(text)}`, '')
      : game.http(`/__enc${path}`, verb, '', rot47(text));
  // Applying rot47 twice gives the original text, so the same function encodes requests and
  // decodes replies.
  return parseJson(rot47(reply.text));
}

export interface Frame {
  kind: 'reply' | 'push';
  id: number;
  data: any;
}

/** Opens a connection that records all messages. */
export function plug(game: Game) {
  const frames: Frame[] = [];
  // This must exist before connect is called, because the callbacks use it. Its own methods need
  // link only later, when they are called.
  const line = {
    frames,
    open: true,
    send: (id: number, data: object = {}) => link.receive(`${id}${JSON.stringify(data)}`),
    /** The latest message of a kind and base id. */
    last: (kind: Frame['kind'], id: number) => frames.findLast(frame => frame.kind === kind && frame.id === id)?.data,
    close: () => link.close(),
  };
  const link = game.connect(
    text => {
      // A message is the id directly followed by a JSON object, as in 12{"a":1}, so the first
      // brace ends the id.
      const at = text.indexOf('{');
      const id = Number(text.slice(0, at));
      // The MSGID_NTF bit marks a push. The mask keeps the lowest 25 bits, so last can search by
      // the base id.
      frames.push({ kind: id & ID.MSGID_NTF ? 'push' : 'reply', id: id & 0x1ffffff, data: parseJson(text.slice(at)) });
    },
    () => {
      line.open = false;
    },
  );
  return line;
}

/** Signs in a guest and opens a connection. */
export function enter(game: Game, device = 'device') {
  const answer = call(game, 'POST', '/app/login/guest', { deviceId: device });
  const who = { userid: answer.user_info.user_id, session: answer.session };
  const line = plug(game);
  line.send(ID.MSGID_LOGIN, who);
  return { who, line, answer, user: game.world.accounts.get(who.userid)!.user };
}

/** Connects the client to this game without a network. */
export const transports = (game: Game, latency = 0) => ({
  http: scriptedHttp(({ method, url, body }) => {
    const { pathname, search } = new URL(url);
    const reply = game.http(pathname, method, search.slice(1), body ?? '');
    return reply.refused ? 'error' : reply;
  }),
  socket: scriptedSocket({
    open: line => void lines.set(line, game.connect(line.send, line.close)),
    message: (line, text) => lines.get(line)?.receive(text),
    close: line => lines.get(line)?.close(),
    latency,
  }),
});
/**
 * The handlers above run only after the module has loaded, so they can use this later constant.
 * The weak keys don't keep a line in memory that nothing else holds.
 */
const lines = new WeakMap<ServerLine, Connection>();
