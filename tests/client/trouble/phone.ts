import { Button, EditBox, type Node, type Point, scene } from '#engine';
import { type } from '#engine/testing';
import { ActiveShieldLayer } from '#fish/Common/ActiveShieldLayer';
import { HallModel } from '#fish/Models/HallModel';
import { RemoteModel } from '#fish/Models/RemoteModel';
import { BaseDialog } from '#main/Common/BaseDialog';
import { WaitingLayer } from '#main/Common/WaitingLayer';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { PROPS, total } from '#server/account/money';
import { call } from '#server/caller';
import { own } from '../shop/customer.ts';
import { button } from '../support/player.ts';
import { startVisitor } from '../support/visitor.ts';
import { answers, spotOf, within } from '../whole/stranger/sight.ts';
import type { Ready } from './has.ts';
import { watchLine } from './line.ts';

const CURRENCIES = ['c', 'b', 'd', 'o', 's', 'g', 'e', 'ec'];
const OTHERS = [...PROPS.keys()].filter(key => !CURRENCIES.includes(key));

const centre = (node: Node): Point => {
  const { x, y, width, height } = node.worldBox();
  return { x: x + width / 2, y: y + height / 2 };
};
const isIn = (node: Node | null, outer: Node): boolean => !!node && (node === outer || isIn(node.parent, outer));

/** Starts a rich player with a new phone and a new server, so that tests don't affect each other. */
export async function startPhone(ready?: Ready, latency?: number) {
  let line!: ReturnType<typeof watchLine>;
  const me = await startVisitor({
    multiple: 10_000,
    latency,
    ready(player) {
      own(player, { b: 5e7, d: 50_000, o: 50_000, ec: 2_000_000 });
      ready?.(player);
      line = watchLine(player);
    },
  });
  const { game } = me;

  const named = (name: string, node: Node = scene.root): Node | undefined =>
    !node.active ? undefined : node.name === name ? node : node.children.map(child => named(name, child)).find(Boolean);
  const dialogs = () => me.all(BaseDialog).filter(({ node }) => node.live);

  const phone = {
    me,
    line,
    dialogs,
    covers: () => [...me.all(WaitingLayer), ...me.all(ActiveShieldLayer)].filter(({ node }) => node.live),

    /** The node with this name or caption. If there are several, it prefers a button that can be tapped. */
    reach(what: string): Node | undefined {
      const node = /^\w+$/.test(what) && named(what);
      if (node || !me.texts().includes(what)) return node || undefined;
      const free = me.all(Button).filter(({ node }) => node.live && me.texts(node).includes(what) && answers(node, centre(node)));
      return free.at(-1)?.node ?? button(what);
    },
    press: (node: Node) => me.press(spotOf(node) ?? node),
    /** Position for a second finger: the nearest other button. */
    beside(target: Node): Point | undefined {
      const at = centre(target);
      const far = (one: Point): number => Math.hypot(one.x - at.x, one.y - at.y);
      const others = me.all(Button).filter(({ node }) => node.live && !isIn(target, node) && !isIn(node, target));
      return others
        .filter(({ node }) => answers(node, centre(node)))
        .map(({ node }) => centre(node))
        .sort((a, b) => far(a) - far(b))[0];
    },
    /**
     * Performs one step: a tap on a caption or name, a link such as `@14/1/101`, or typing as `hint=text`.
     * If a text ends with …, it only waits for it.
     */
    async go(step: string): Promise<void> {
      if (step.startsWith('@')) {
        const [nInnerType, nFstLevel, nSndLevel] = step.slice(1).split('/').map(Number);
        dispatchEvent('EVT_INNER_LINK', { nInnerType: nInnerType!, nFstLevel: nFstLevel!, nSndLevel });
        return me.wait(2);
      }
      if (step.endsWith('…')) return me.see(step.slice(0, -1));
      const [hint, text] = step.split('=');
      if (text) {
        const field = () => me.all(EditBox).find(({ placeholder }) => placeholder === hint);
        await me.until(field, 10, hint);
        return type(field()!, text);
      }
      await phone.find(step);
      phone.press(phone.reach(step)!);
    },
    /** Waits until something is visible and doesn't move any more. */
    async find(what: string): Promise<void> {
      await me.until(() => phone.reach(what), 10, what);
      await me.wait(scene.name === 'game' ? 1.5 : 0.6);
    },
    /** Closes all dialogs with the back key and taps outside, then leaves the table. Returns false if a dialog can't be closed. */
    async leaveAll(): Promise<boolean> {
      for (let i = 0; i < 10 && dialogs().length; i++) {
        await me.wait(0.6);
        // the back key doesn't close this one
        const shells = named('prefab_shell_draw');
        if (shells) phone.press(named('close', shells)!);
        else if (i % 3 < 2) await me.back();
        else me.press({ x: 640, y: 20 });
      }
      if (scene.name === 'game') await me.leave();
      // the menu of the hall is still open
      if (within('set')) me.press('selectBtn');
      return !dialogs().length;
    },

    purse: () => CURRENCIES.map(key => [key, total(me.record, key)] as const),
    /** All amounts on the screen. */
    amounts: (): number[] =>
      [...me.texts(), ...me.amounts()].flatMap(text =>
        [...text.matchAll(/(\d[\d,]*(?:\.\d+)?)(万|亿)?/g)].map(([, digits, unit]) =>
          Math.round(Number(digits!.replaceAll(',', '')) * (unit ? { 万: 1e4, 亿: 1e8 }[unit]! : 1)),
        ),
      ),
    /** All values that differ between the client and the server. */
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
