/*
 * Creates player accounts, finds them again and prepares their data for the client. New and stored
 * accounts both go through completeAccount, which lays the known fields over a full set of
 * defaults, so other code can rely on the fields that have one. Searches read the accounts first
 * and then fetch the single match through get.
 */
import { IDGENDER } from '#fish/Core/Def/hall';
import { OFFERED_FACES } from '#main/Config/Faces';
import { pick } from '../chance.ts';
import { LASTING_SHOTS } from '../room/rooms.ts';
import { shared } from '../store/kept.ts';
import type { Account, User, World } from '../world.ts';
import { sendMail } from './mails.ts';
import { type Amounts, give } from './money.ts';

/** The multiple that every turret starts with. */
export const FIRST_MULTIPLE = 50;
/**
 * The amount of b is a product, so a higher FIRST_MULTIPLE also raises what new players start
 * with.
 */
const FIRST_GOODS: Amounts = { b: LASTING_SHOTS * FIRST_MULTIPLE, o: 20, ac: 5, sc: 5, fc: 5, cc: 5, ei1: 3, ei3: 3 };

/**
 * Eight starts and eight ends give 64 nicknames, so players can share one; accounts are told apart
 * by id. The longest has five Chinese characters, which is just the width that a player may choose
 * in profile.ts.
 */
const NICK_STARTS = ['快乐', '海边', '追浪', '迷糊', '阳光', '深蓝', '勇敢', '爱笑'];
const NICK_ENDS = ['渔夫', '小章鱼', '船长', '海星', '水手', '小丑鱼', '海龟', '贝壳'];

/**
 * The next free id. It is read before it is raised, so the first player gets 100001 and the second
 * 100002.
 */
const ids = shared('ids', () => ({ next: 100001 }));

/** The address of a portrait. It is never stored, because the server's address can change. */
export const avatarAddress = (world: World, face: string): string => `//${world.host}:${world.port}/${face}.jpg`;

/** A new player record without any money. */
export const blankUser = (id: number): User => ({
  id,
  nick: '',
  gender: IDGENDER.IDGENDER_SECRET,
  avatar: '',
  exp: 0,
  bean: 0,
  coin: 0,
  chip: 0,
  conch: 0,
  score: 0,
  gold: 0,
  exchange_card: 0,
  multiple: FIRST_MULTIPLE,
  power: 1,
  battery: 1,
  noble: { l: 0, s: 0, v: 0 },
  props: {},
  daily: { day: '', counts: {} },
  marks: {},
});

/** Adds missing fields to an account from an older version. */
export const completeAccount = (stored: Partial<Omit<Account, 'user'>> & { user: Partial<User> & { id: number } }): Account => ({
  keys: [],
  session: '',
  access: '',
  nameTime: 0,
  mobileTime: 0,
  emailTime: 0,
  trial: { used: 0, since: 0 },
  mails: [],
  ...stored,
  user: { ...blankUser(stored.user.id), ...stored.user },
});

export function createPlayer(world: World): Account {
  const id = ids(world).next++;
  const nick = pick(world, NICK_STARTS) + pick(world, NICK_ENDS);
  const user = { id, nick, avatar: pick(world, OFFERED_FACES) };
  const account = world.accounts.put(id, completeAccount({ user, trial: { used: 0, since: world.time() } }));
  // This must follow put: completeAccount builds a new user object, so the local `user` is not the
  // stored record and lacks the money fields.
  give(world, world.user(id)!, 'start', FIRST_GOODS);
  sendMail(world, account, {
    title: '欢迎来到WexoKapro',
    content: '船已备好，大海就在眼前！先到渔村港湾练练手，炮台倍率越高，能去的海域越深。\n附上一点心意，祝您满载而归。',
    award: { b: 2000, ac: 2 },
  });
  return account;
}

/**
 * Returns the first match, or undefined. The test sees accounts as read-only, and the caller gets
 * the one from get, which it may change.
 */
export function findPlayer(world: World, test: (player: Readonly<Account>) => unknown): Account | undefined {
  const found = world.accounts.all().find(test);
  return found && world.accounts.get(found.user.id);
}

/** The account with this user name, phone number or email address. */
export const findByName = (world: World, name: string) =>
  name ? findPlayer(world, player => [player.name, player.mobile, player.email].includes(name)) : undefined;

/** The player's data for the login and refresh responses. */
export function userInfo(world: World, user: User, access?: string) {
  const { id, nick, gender, exp, avatar, bean, coin, chip, conch, score, gold, multiple, power } = user;
  return {
    nick,
    gender,
    exp,
    avatarurl: avatarAddress(world, avatar),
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
