/*
 * Lets players change their gender, nickname and portrait, or take over all three from a linked
 * WeChat id. Each request checks its value, writes it to the user record and returns what was
 * stored, while a refusal leaves the record as it was.
 */
import type { QqGroup, WeChatProfile } from '#fish/Net/Web/process/types';
import { OFFERED_FACES } from '#main/Config/Faces';
import type { AvatarSet, GenderSet, NickSet } from '#main/Net/Web/Account/types';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import type { Feature } from '../feature.ts';
import { type Answer, refuse, request } from '../net/requests.ts';
import { addressAt } from '../world.ts';
import { keyOf } from './logins.ts';
import { avatarAddress, userInfo } from './players.ts';

/** Maximum width of a name: five Chinese characters or ten letters. */
const WIDEST_NICK = 10;
/**
 * Characters from U+00C0 on count double, so '海边ab' has the width 2 + 2 + 1 + 1 = 6. An emoji made
 * of two UTF-16 units counts 4.
 */
const widthOf = (nick: string) => nick.split('').reduce((sum, char) => sum + (char >= '\xC0' ? 2 : 1), 0);

/** There is no real WeChat service, so each id gets a made-up profile that is always the same. */
function vendorProfile(openId: string) {
  // Reduces the id to a number from 0 to 99. For 'ab', 'a' gives 97, then (97 * 31 + 98) % 100 =
  // 5, so the nickname is 渔友5 and the gender 1. Different ids can share a profile.
  const number = [...openId].reduce((sum, char) => (sum * 31 + char.charCodeAt(0)) % 100, 0);
  return { nick: `渔友${number}`, gender: number % 2, avatar: OFFERED_FACES[number % OFFERED_FACES.length]! };
}

/** The public profile of players. */
export const profile: Feature = {
  name: 'Profile',
  requests: {
    'POST /app/user-info/modify/gender': request({ gender: 'int' }, (_world, { user }, { gender }): Answer<GenderSet> => {
      if (gender > 2) return refuse(1, '请选择性别');
      user.gender = gender;
      return { gender };
    }),
    'POST /app/user-info/modify/nick': request({ nick: 'text' }, (_world, { user }, { nick }): Answer<NickSet> => {
      if (!nick || widthOf(nick) > WIDEST_NICK || CharsetUtil.hasSpecialChars(nick)) return refuse(1, '昵称长度或内容不符合要求');
      user.nick = nick;
      return { nick };
    }),
    'POST /app/user-info/modify/avatar': request({ avatar: 'text' }, (world, { user }, { avatar }): Answer<AvatarSet> => {
      // avatarAddress puts the stored name into a path, so only names from the list may be stored.
      if (!OFFERED_FACES.includes(avatar)) return refuse(1, '头像不存在');
      user.avatar = avatar;
      return { avatar, avatarurl: avatarAddress(world, avatar) };
    }),
    'POST /app/user/wechat/refresh-token': request(
      { openId: 'text', refreshToken: 'text' },
      (world, { user, keys }, { openId, refreshToken }): Answer<WeChatProfile> => {
        if (!refreshToken || !keys.includes(keyOf('wechat', openId))) return refuse(2, '请使用登录本账号的微信进行同步');
        // Object.assign changes the user record itself, so a nickname or portrait that the player
        // chose before is replaced.
        const { nick, gender, avatar, avatarurl } = userInfo(world, Object.assign(user, vendorProfile(openId)));
        return { userinfo: { nick, gender, avatar, avatarurl } };
      },
    ),
    'GET /smallgame/qqGroup': request({}, (world): Answer<QqGroup> => ({ qqg: addressAt(world, 'group.html') })),
  },
};
