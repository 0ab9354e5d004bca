/*
 * Lets a player enter where a prize goes, on a web page opened from a link that holds the user,
 * the order and a key. The order's kind of delivery picks a form, which names the fields, reads
 * what the order already holds and turns typed values into order data. A visit without posted data
 * draws the stored values. Posted data for an open order is checked, a phone number is registered
 * as a top-up, and the order becomes accepted; orders.ts counts the time to delivery from that
 * moment.
 */
import { Delivery, OrderStatus } from '#fish/Net/Web/exchange/types';
import { digest, matches } from '../account/secrets.ts';
import { escaped, type Page, page } from '../net/pages.ts';
import { isPhone, isWhole } from './address.ts';
import { claimKey, ordersOf, type PrizeOrder } from './orders.ts';
import { topUp, whyNoTopUp } from './topUps.ts';

/** The page on which a player enters the address for a prize and sees its status. */

type Values = Record<string, string>;

/**
 * The keys of fields name the inputs, the posted values and the entries that read returns. They
 * must agree, or stored values would not show up in the form.
 */
interface Form {
  /** Fields of the form: names and captions. */
  fields: Values;
  read(order: PrizeOrder): Values | undefined;
  /** Checks the values of the form and returns what the order needs, or false if they are invalid. */
  check(values: Values): Partial<PrizeOrder> | false;
}

/**
 * Props and gift cards have no entry, so claimPage answers a link to such an order with the page
 * for invalid links.
 */
const FORMS: Partial<Record<Delivery, Form>> = {
  [Delivery.credit]: {
    fields: { mobile: '充值手机号' },
    read: ({ phone = '' }) => ({ mobile: phone }),
    check: ({ mobile }) => isPhone(mobile) && { phone: mobile },
  },
  [Delivery.parcel]: {
    fields: { name: '收货人', mobile: '手机号', other: '所在地区', address: '详细地址' },
    read: ({ address }) => address && { ...address },
    check: ({ name, mobile, other, address }) =>
      isWhole({ name, mobile, other, address }) && { address: { name, mobile, other, address } },
  },
  [Delivery.cash]: {
    fields: { account: '支付宝账号', name: '真实姓名' },
    read: ({ payee }) => payee,
    // A dot doesn't match a line break, so each text must be a single line of 1 to 60 characters.
    check: ({ account, name }) => [account, name].every(text => /^.{1,60}$/.test(text)) && { payee: { account, name } },
  },
};

const TROUBLE = '订单遇到了问题，请联系游戏客服。';
const NEWS: Record<OrderStatus, string> = {
  [OrderStatus.incomplete]: '请填写领取信息，我们会尽快为您发放。',
  [OrderStatus.accepted]: '领取信息已收到，发放前仍可修改。',
  [OrderStatus.underWay]: '奖品已发出，正在路上。',
  [OrderStatus.done]: '奖品已送达，祝您游戏愉快！',
  [OrderStatus.undeliverable]: '奖品未能送达，请核对信息后重新提交。',
  [OrderStatus.failed]: TROUBLE,
  [OrderStatus.stopped]: TROUBLE,
};
/**
 * An accepted order stays editable until it is under way. After that, posted values are ignored
 * and the fields are plain text.
 */
const OPEN = [OrderStatus.incomplete, OrderStatus.accepted, OrderStatus.undeliverable];

/**
 * On low screens, two fields share a row. If their number is odd, as with the single field for
 * phone credit, the last one takes the rest of its row.
 */
const STYLE = `<style>
  body { display: grid; align-content: center; background: linear-gradient(#35b9f1, #0a2f66) fixed }
  main { width: min(620px, 90vw); padding: 2vh 16px }
  h1 { width: fit-content; margin: 0 auto -22px; padding: 0 44px; position: relative; color: #fff; letter-spacing: 3px; background: linear-gradient(#ff8f74, #f8453f 45%, #c2202e); border: 4px solid #ffc93c; border-radius: 18px; box-shadow: 0 0 0 3px #0b2447 }
  form { display: grid; grid-template-columns: auto 1fr; gap: 8px 14px; margin: 0; padding: 30px 24px 14px; color: #17386b; background: #f4fbff; border: 6px solid #ffc93c; border-radius: 26px; box-shadow: 0 0 0 3px #0b2447, 0 8px 18px #04102c80 }
  form > h2, form > p, button { grid-column: 1 / -1; margin: 0; text-align: center }
  h2 { font-size: 22px }
  input { width: auto; min-width: 0; font-size: 16px; border: 2px solid #7fb8de; border-radius: 12px }
  output { padding: 6px 10px; overflow-wrap: anywhere; background: #dceefa; border-radius: 12px }
  button { justify-self: center; padding: 6px 56px; font-size: 20px; background: linear-gradient(#fff08a, #ffc928 45%, #ff9d0a); border: 3px solid #0b2447; border-radius: 18px }
  @media (max-height: 480px) {
    main { width: min(680px, 80vw) } form { grid-template-columns: auto 1fr auto 1fr } :is(input, output):last-of-type:nth-of-type(odd) { grid-column: 2 / -1 }
  }
  .wrong { color: #de2b34 } .small { color: #5b7ba6; font-size: 13px }
</style>`;

/** A field of the form. Finished orders show normal text, because a disabled input field would cut off long values. */
function field(name: string, value: string, open: boolean): string {
  if (!open) return `<output id="${name}">${escaped(value)}</output>`;
  const keys = name === 'mobile' ? ' inputmode="numeric" maxlength="11"' : '';
  return `<input id="${name}" name="${name}" value="${escaped(value)}"${keys} required>`;
}

function draw(order: PrizeOrder, { fields }: Form, values: Values, wrong?: string): string {
  const open = OPEN.includes(order.status);
  const inputs = Object.entries(fields).map(
    ([name, caption]) => `<label for="${name}">${caption}</label>${field(name, values[name] ?? '', open)}`,
  );
  const news = wrong ? `<p class="wrong">${wrong}</p>` : `<p>${NEWS[order.status]}</p>`;
  return page(
    '领取奖品',
    `${STYLE}<form method="post"><h2>${escaped(order.name)}</h2>${news}${inputs.join('')}${open ? '<button>提 交</button>' : ''}` +
      `<p class="small">订单号 ${order.id} · 本地服务器不会真的充值或发货</p></form>`,
  );
}

export const claimPage: Page = (world, query, posted) => {
  const player = world.accounts.get(query.get('user') ?? '');
  const order = player?.session ? ordersOf(world, player.user).find(({ id }) => id === query.get('order')) : undefined;
  const form = order && FORMS[order.delivery];
  // Every failure leads to the same page, so the answer doesn't tell which part of the link was
  // wrong.
  if (!player || !order || !form || !matches(query.get('key') ?? '', digest(claimKey(player, order))))
    return page('链接已失效', `${STYLE}<form><p>请回到游戏，从兑换记录重新打开。</p></form>`);

  if (posted && OPEN.includes(order.status)) {
    // Only the fields of this form are taken, so other posted names can't get into the order. A
    // missing field becomes an empty text.
    const typed = Object.fromEntries(Object.keys(form.fields).map(name => [name, posted.get(name)?.trim() ?? '']));
    // a form that is sent again must not delay the prize, or use up the phone number's credit of another day
    const known = form.read(order);
    const isRepeated = Object.entries(typed).every(([name, value]) => value === known?.[name]);
    // The status matters here: an undeliverable order can be sent again with the same values, and
    // must then become accepted again.
    if (isRepeated && order.status === OrderStatus.accepted) return draw(order, form, typed);
    const details = form.check(typed);
    if (!details) return draw(order, form, typed, '请检查填写的信息是否完整、正确。');
    const { phone } = details;
    // The order exists already, so its id is passed along; counter.ts asks the same question
    // before there is an order.
    const toppedUp = phone && whyNoTopUp(world, phone, order.name, order.id);
    if (toppedUp) return draw(order, form, typed, toppedUp);
    // This runs while the order still holds its former number, because the assignment below writes
    // the new one.
    if (phone) topUp(world, order, phone);
    // A changed form restarts the waiting time: if it is sent 20 hours after the first one, the
    // prize leaves 24 hours after the change.
    Object.assign(order, details, { status: OrderStatus.accepted, accepted: world.time() });
  }
  return draw(order, form, form.read(order) ?? {});
};
