import type { settings } from '#platform';

export interface Person {
  name: string;
  logins?: typeof settings.logins;
  minor?: boolean;
  /** Names of things that this person often taps. */
  likes?: RegExp;
  /** What this person often does: taps on these things one after another, and then on the last one again, or something happens. */
  habits?: Habit[];
  /** Names of things that this person rarely taps. */
  shuns?: RegExp;
  /** Developer commands before each start. */
  server?: Order[];
  account?: Order[];
}
type Order = [command: string, args?: Record<string, string | number>];
export interface Habit {
  in: 'start' | 'hall' | 'game';
  /** Developer commands before the first tap. */
  needs?: Order[];
  /** Parts of names. What can't be tapped at the moment is left out. */
  taps: RegExp[];
  /** Name of the surprise that follows. By default, it is a random one. */
  next?: string;
}

const settled: Order[] = [
  ['multiple', { multiple: 1000 }],
  ['money', { amount: 2_000_000 }],
];
const rich: Order[] = [
  ['multiple', { multiple: 10_000 }],
  ['money', { amount: 50_000_000 }],
  ['money', { key: 'd', amount: 50_000 }],
  ['money', { key: 'o', amount: 50_000 }],
  ['tickets', { amount: 2_000_000 }],
  ['backpack'],
  ['warheads'],
  ['pirates'],
];

/** The kinds of players. Each seed uses the next one. */
export const PEOPLE: Person[] = [
  {
    name: 'noble',
    likes: /exchange/,
    account: [...rich, ['noble', { exp: 20_000 }], ['power'], ['wish-win', { gid: 5 }], ['wish-win', { gid: 6 }]],
  },
  { name: 'newcomer' },
  {
    name: 'rich',
    likes: /knapsack|pack 背包/,
    server: [['activity-start', { id: 'all' }]],
    account: rich,
    habits: [
      {
        in: 'hall',
        needs: [['money', { key: 'zz', amount: 200 }]],
        taps: [/boomList.active/, /粽情端午/, /exchange_tempLate 兑/],
        next: 'taps again',
      },
      {
        in: 'hall',
        taps: [/boomList.pack/, /knapsack_view.panel 分/, /recycle_panel.max/, /recycle_panel.recycle /],
        next: 'taps again',
      },
      { in: 'hall', taps: [/luckDraw/, /luck_draw.five/] },
      { in: 'hall', taps: [/boomList.shop/, /贝 壳/, /shop_item/] },
    ],
  },
  { name: 'guest', likes: /head |升级账号|账号安全|security/, shuns: /wechat/, logins: 'guests', account: settled },
  {
    name: 'poor',
    likes: /room_1 |skill|auto/i,
    server: [['activity-start', { id: 'all' }]],
    account: [
      ['multiple', { multiple: 100 }],
      ['money', { key: 'o', amount: 5000 }],
    ],
    habits: [
      { in: 'hall', taps: [/room_1 /] },
      { in: 'game', taps: [/upGrade_item.tab/, /解锁/, /upGrade_item.tab/], next: 'fires with many taps' },
    ],
  },
  {
    name: 'on trial',
    logins: 'guests',
    server: [['realname', { level: 4 }]],
    account: [...settled, ['free-pause'], ['trial', { seconds: 170 }]],
  },
  {
    name: 'registered',
    likes: /head |账号安全|security|user_name|switch_account/,
    shuns: /wechat/,
    logins: 'accounts',
    server: [
      ['realname', { level: 1 }],
      ['new-app', { version: '1.9.0' }],
    ],
    account: rich,
  },
  { name: 'minor', logins: 'accounts', minor: true, server: [['realname', { level: 2 }]], account: settled },
  {
    name: 'gunner',
    likes: /room_\d|warhead|quick_exchange/,
    account: [...settled, ['multiple', { multiple: 10_000 }], ['money', { key: 'whb', amount: 500 }]],
  },
  { name: 'lucky', likes: /boomList.active|nafu|纳福/, server: [['activity-start', { id: 'all' }]], account: rich },
  {
    name: 'double tapper',
    server: [['activity-start', { id: 302 }]],
    account: [...settled, ['money', { key: 'whb', amount: 500 }]],
    habits: [
      { in: 'hall', taps: [/room_1 /] },
      { in: 'game', needs: [['money', { key: 'whs', amount: -1 }]], taps: [/warhead_item.tab/, /whs /], next: 'taps again' },
      { in: 'game', taps: [/warhead_item.tab/, /whs /, /quick_exchange_dlg.*check/, /quick_exchange_dlg.*yes/] },
      {
        in: 'hall',
        needs: [['activity-deed', { deed: 'coinsSpent', count: 50_000 }]],
        taps: [/boomList.active/, /周年纳福/, /纳福一次/],
        next: 'taps again',
      },
    ],
  },
  {
    name: 'restless',
    account: settled,
    habits: [
      { in: 'hall', taps: [/room_1 /] },
      { in: 'game', taps: [/selectBtn/, /btnChange/], next: 'loses the connection' },
      { in: 'game', taps: [/selectBtn/, /btnExit/, /btn_exit/] },
    ],
  },
  {
    name: 'settling guest',
    logins: 'guests',
    shuns: /wechat/,
    account: settled,
    habits: [
      { in: 'start', taps: [/游客登录/, /继续游客登录/] },
      { in: 'game', taps: [/selectBtn/, /btnExit/, /btn_exit/] },
      {
        in: 'hall',
        taps: [/player.head/, /升级账号/, /upgrage_dlg.*phone/, /real_name_dlg.*请输入/],
        next: 'loses the connection',
      },
      { in: 'hall', taps: [/stage.* 退出/, /exit_msg_dlg.*(退出|确)/] },
    ],
  },
];
