import { after } from '#engine/testing';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import { DialogHost } from '#main/Mediators/DialogHost';
import { PROPS, total } from '#server/account/money';
import { takeFault } from '#server/net/faults';
import type { Newcomer } from '../support/atTable.ts';
import { spoil } from '../support/backstage.ts';

/** Names of the prefabs of all opened dialogs. */
const opened: string[] = [];
const { createDialogByPath } = DialogHost.prototype;
DialogHost.prototype.createDialogByPath = function (path, ...rest) {
  opened.push(path.split('/').at(-1)!);
  createDialogByPath.call(this, path, ...rest);
};

/** Records the requests between a client and the server, and also makes socket messages fail. */
export function watchLine({ game, record }: Newcomer) {
  const { world } = game;
  const line = {
    opened,
    /** All requests of the client, and those that changed money or props. */
    asked: [] as string[],
    acted: [] as string[],
    /** The last request that is answered. All later ones fail. */
    lastWord: '',
  };
  const possessions = (): string => JSON.stringify([...PROPS.keys()].map(key => total(record, key)));
  function note(name: string, serve: () => void): void {
    const before = possessions();
    serve();
    line.asked.push(name);
    if (possessions() !== before) line.acted.push(name);
    if (name !== line.lastWord) return;
    for (const request of Object.keys(world.requests)) {
      const path = request.split(' ')[1]!;
      if (path !== name) spoil(game, path, 'refuse', 0, Infinity);
    }
  }

  const { http, connect } = game;
  game.http = (path, ...rest) => {
    let reply!: ReturnType<typeof http>;
    note(path.replace('/__enc', ''), () => (reply = http(path, ...rest)));
    return reply;
  };
  // a socket can't lose a single message, so the whole connection is closed
  game.connect = (send, end = () => {}) => {
    let delay = 0;
    const link = connect(text => void (delay ? after(delay, () => send(text)) : send(text)), end);
    const cut = (): void => {
      link.close();
      end();
    };
    return {
      ...link,
      receive(text) {
        const name = ProtocolDef[Number.parseInt(text, 10)] ?? '';
        const fault = takeFault(world.faults, name);
        if (fault?.kind === 'refuse') {
          line.asked.push(name);
          return cut();
        }
        if (fault?.kind === 'slow') delay = fault.value;
        else if (fault) world.faults.mutedUntil = Infinity;
        note(name, () => link.receive(text));
        world.faults.mutedUntil = 0;
        if (fault && !delay) cut();
      },
    };
  };
  return line;
}
