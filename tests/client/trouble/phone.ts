import { Button, type Node, type Point, scene } from '#engine';
import { after } from '#engine/testing';
import { ActiveShieldLayer } from '#fish/Common/ActiveShieldLayer';
import { HallModel } from '#fish/Models/HallModel';
import { RemoteModel } from '#fish/Models/RemoteModel';
import { ProtocolDef } from '#fish/Net/Socket/ProtocolDef';
import { BaseDialog } from '#main/Common/BaseDialog';
import { WaitingLayer } from '#main/Common/WaitingLayer';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { DialogHost } from '#main/Mediators/DialogHost';
import { AccountModel } from '#main/Models/AccountModel';
import { settings } from '#platform';
import { PROPS, total } from '#server/account/money';
import { call, type Keys } from '#server/caller';
import { GUIDES } from '#server/hall/hall';
import type { Fault } from '#server/net/faults';
import { own } from '../shop/customer.ts';
import { spoil } from '../support/backstage.ts';
import { button } from '../support/player.ts';
import { startVisitor, type Visitor } from '../support/visitor.ts';
import { answers } from '../whole/stranger/sight.ts';

/** A phone that is handed from player to player, and all that goes over its line. */

export type Ready = (me: Visitor, who: Keys) => unknown;

const CURRENCIES = ['c', 'b', 'd', 'o', 's', 'g', 'e', 'ec'];
const OTHERS = [...PROPS.keys()].filter(key => !CURRENCIES.includes(key));

const centre = (node: Node): Point => {
  const { x, y, width, height } = node.worldBox();
  return { x: x + width / 2, y: y + height / 2 };
};
const isIn = (node: Node | null, outer: Node): boolean => !!node && (node === outer || isIn(node.parent, outer));

export async function startPhone() {
  const me = await startVisitor({ multiple: 10_000 });
  const { game, dev } = me;
  const { world } = game;
  me.dev = (name, args) => dev(name, { user: me.id, ...args });
  let people = 0;

  const line = {
    /** Requests that the client has sent, and those that moved money or props. */
    asked: [] as string[],
    acted: [] as string[],
    /** Dialogs that were opened. */
    opened: [] as string[],
    /** After its answer nothing comes through any more. */
    lastWord: '',
  };
  const possessions = (): string => JSON.stringify([...PROPS.keys()].map(key => total(me.record, key)));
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
  /** A message's trouble is the link's: whatever is lost, the link is lost with it. */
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
        const fault = world.faults.paths.get(name);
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
  const { createDialogByPath } = DialogHost.prototype;
  DialogHost.prototype.createDialogByPath = function (path, ...rest) {
    line.opened.push(path.split('/').at(-1)!);
    createDialogByPath.call(this, path, ...rest);
  };

  const named = (name: string, node: Node = scene.root): Node | undefined =>
    !node.active ? undefined : node.name === name ? node : node.children.map(child => named(name, child)).find(Boolean);
  const dialogs = () => me.all(BaseDialog).filter(({ node }) => node.live);

  const phone = {
    me,
    line,
    dialogs,
    covers: () => [...me.all(WaitingLayer), ...me.all(ActiveShieldLayer)].filter(({ node }) => node.live),

    /** Somebody rich logs in whom the server has not seen before. */
    async handOver(ready?: Ready): Promise<void> {
      settings.account = `player${++people}`;
      const { user_info, session } = call(game, 'POST', '/app/login/xiaomi', { miuId: settings.account, miSession: 'before' });
      const { user } = world.accounts.get(user_info.user_id)!;
      Object.assign(user, { exp: 1e9, power: 3, multiple: 10_000 });
      user.marks['registerGift'] = 1;
      for (const [guide] of GUIDES) user.marks[`guide${guide}`] = 9;
      Object.assign(me, { id: user.id, record: user });
      own(me, { b: 5e7, d: 50_000, o: 50_000, ec: 2_000_000 });
      ready?.(me, { userid: user.id, session });
      dispatchEvent('EVT_SCENE_CHANGE', 'start');
      await me.until(() => scene.name === 'start');
      await me.until(() => scene.name === 'hall' && HallModel.roomList.length, 20);
      me.pass(2000);
    },

    /** What a caption or a name means just now: a button that a finger reaches before anything else. */
    reach(what: string): Node | undefined {
      const node = /^\w+$/.test(what) && named(what);
      if (node || !me.texts().includes(what)) return node || undefined;
      const free = me.all(Button).filter(({ node }) => node.live && me.texts(node).includes(what) && answers(node, centre(node)));
      return free.at(-1)?.node ?? button(what);
    },
    /** A finger beside another one: on the nearest button that can be tapped, too. */
    beside(target: Node): Point | undefined {
      const at = centre(target);
      const far = (one: Point): number => Math.hypot(one.x - at.x, one.y - at.y);
      const others = me.all(Button).filter(({ node }) => node.live && !isIn(target, node) && !isIn(node, target));
      return others
        .filter(({ node }) => answers(node, centre(node)))
        .map(({ node }) => centre(node))
        .sort((a, b) => far(a) - far(b))[0];
    },
    /** By a tap, or by the link of a poster, as `@14/1/101`. What ends with … is only waited for. */
    async go(step: string): Promise<void> {
      if (step.startsWith('@')) {
        const [nInnerType, nFstLevel, nSndLevel] = step.slice(1).split('/').map(Number);
        dispatchEvent('EVT_INNER_LINK', { nInnerType: nInnerType!, nFstLevel: nFstLevel!, nSndLevel });
        return me.wait(2);
      }
      if (step.endsWith('…')) return me.see(step.slice(0, -1));
      await phone.find(step);
      me.press(phone.reach(step)!);
    },
    /** A table takes longer to come to rest. */
    async find(what: string): Promise<void> {
      await me.until(() => phone.reach(what), 10, what);
      await me.wait(scene.name === 'game' ? 1.5 : 0.6);
    },
    /** Out of all dialogs, by the back key and by taps beside them. */
    async leaveAll(): Promise<boolean> {
      for (let i = 0; i < 10 && dialogs().length; i++) {
        await me.wait(0.6);
        if (i % 3 < 2) await me.back();
        else me.press({ x: 640, y: 20 });
      }
      if (scene.name === 'game') await me.leave();
      return !dialogs().length;
    },

    purse: () => CURRENCIES.map(key => [key, total(me.record, key)] as const),
    /** Every amount that he can read. */
    amounts: (): number[] =>
      [...me.texts(), ...me.amounts()].flatMap(text =>
        [...text.matchAll(/(\d[\d,]*(?:\.\d+)?)(万|亿)?/g)].map(([, digits, unit]) =>
          Math.round(Number(digits!.replaceAll(',', '')) * (unit ? { 万: 1e4, 亿: 1e8 }[unit]! : 1)),
        ),
      ),
    /** What is shown otherwise than the server has it. */
    stale(withProps: boolean): string[] {
      const who = { userid: me.id, session: AccountModel.session };
      const { user_info, exchange_card, noble_info } = call(game, 'GET', '/smallgame/refresh', who);
      const bought = Object.keys(call(game, 'GET', '/app/pay/product/times', who)).filter(key => key.startsWith('dou'));
      const { myUserInfo: mine } = AccountModel;
      const fields = (['bean', 'coin', 'conch', 'chip', 'multiple', 'power'] as const).map(key => [
        key,
        user_info[key],
        mine[key],
      ]);
      const all = [
        ...fields,
        ['exchange_card', exchange_card, mine.exchange_card],
        ['noble', noble_info.l, HallModel.getMyNobleLevel()],
        ['first purchases', bought.length, RemoteModel.getBeanDoubleOpportunity().filter(flag => !flag).length],
        ...(withProps ? OTHERS : []).map(key => [key, total(me.record, key), HallModel.getMyPropNum(key)]),
      ];
      return all.flatMap(([name, server, client]) => (server === client ? [] : `${name} ${client} for ${server}`));
    },
  };
  return phone;
}
export type Phone = Awaited<ReturnType<typeof startPhone>>;
export type Kind = Fault['kind'];
