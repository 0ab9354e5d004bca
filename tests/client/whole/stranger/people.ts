import type { settings } from '#platform';

export interface Person {
  name: string;
  logins?: typeof settings.logins;
  minor?: boolean;
  /** Names of things that this person often taps. */
  likes?: RegExp;
  /** Names of things that this person rarely taps. */
  shuns?: RegExp;
  /** Developer commands before each start. */
  server?: Order[];
  account?: Order[];
}
type Order = [command: string, args?: Record<string, string | number>];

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
  { name: 'rich', likes: /knapsack|pack 背包/, server: [['activity-start', { id: 'all' }]], account: rich },
  { name: 'guest', likes: /head |升级账号|账号安全|security/, shuns: /wechat/, logins: 'guests', account: settled },
  {
    name: 'poor',
    likes: /room_1 |skill|auto/i,
    server: [['activity-start', { id: 'all' }]],
    account: [
      ['multiple', { multiple: 90 }],
      ['money', { key: 'o', amount: 5000 }],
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
];
