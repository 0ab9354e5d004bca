import { FACES } from '#main/Config/Faces';
import type { Amounts } from '../awards.ts';
import { sendMail } from '../services/mail.ts';
import type { User } from '../types.ts';
import type { Account, World } from '../world.ts';

/** The multiple that every turret starts with. */
export const FIRST_MULTIPLE = 50;
const FIRST_MONEY = { bean: 20_000, conch: 20 };
const FIRST_PROPS: Amounts = { ac: 5, sc: 5, fc: 5, cc: 5, ei1: 3, ei3: 3 };

const NICK_STARTS = ['快乐', '海边', '追浪', '迷糊', '阳光', '深蓝', '勇敢', '爱笑'];
const NICK_ENDS = ['渔夫', '小章鱼', '船长', '海星', '水手', '小丑鱼', '海龟', '贝壳'];

const pick = <T>(world: World, list: T[]): T => list[Math.floor(world.random() * list.length)];

export function createPlayer(world: World): Account {
  const id = world.saved.nextId++;
  const user: User = {
    id,
    nick: pick(world, NICK_STARTS) + pick(world, NICK_ENDS),
    gender: 1,
    avatar: pick(world, FACES),
    avatarurl: '',
    exp: 0,
    ...FIRST_MONEY,
    coin: 0,
    chip: 0,
    score: 0,
    gold: 0,
    exchange_card: 0,
    multiple: FIRST_MULTIPLE,
    power: 1,
    battery: 1,
    noble: { l: 0, s: 0, v: 0, cd: 0 },
    props: { ...FIRST_PROPS },
    daily: { day: world.today(), counts: {} },
    marks: {},
  };
  const account: Account = {
    user,
    keys: [],
    session: '',
    access: '',
    nameTime: 0,
    mobileTime: 0,
    emailTime: 0,
    trial: { used: 0, since: world.now() },
    week: { name: '', points: 0, claimed: [] },
    mails: [],
  };
  world.saved.accounts[id] = account;
  sendMail(world, account, {
    title: '欢迎来到WexoKapro',
    content: '船已备好，大海就在眼前！先到渔村港湾练练手，炮台倍率越高，能去的海域越深。\n附上一点心意，祝您满载而归。',
    award: { b: 2000, ac: 2 },
  });
  return account;
}

export const findPlayer = (world: World, test: (player: Account) => unknown) => Object.values(world.saved.accounts).find(test);

/** The fields of a player that the login and every refresh carry. */
export function userInfo(world: World, user: User, access?: string) {
  const { id, nick, gender, exp, avatar, bean, coin, chip, conch, score, gold, multiple, power } = user;
  user.avatarurl = `//${world.host}:${world.port}/${avatar}.jpg`;
  return {
    nick,
    gender,
    exp,
    avatarurl: user.avatarurl,
    avatar,
    face: avatar,
    bean,
    coin,
    access_token: access ?? '',
    chip,
    conch,
    appid: 19,
    score,
    gold,
    user_id: id,
    multiple,
    power,
    tamsuid: id,
  };
}
