/*
 * Describes the plain pages that only show something: a poster with a link for name verification,
 * and three texts. They store no tasks or prizes; their `when` decides how long a page counts as
 * the same run. The guide starts a new run on the first of each month, the others keep a single
 * one for 36,500 days.
 */
import { isAskedForName } from '../../account/realname.ts';
import { always, monthly } from '../periods.ts';
import { DAYS } from './carnival.ts';
import type { Activity } from './index.ts';
import { TO_REAL_NAME } from './links.ts';

/** The page with the award for a verified name. */
export const REAL_NAME_PAGE = 904;

/**
 * `onlyFor` limits the first page to the users for whom `isAskedForName` holds. The guide
 * describes other activities in fixed words, such as the two that alternate every two weeks, so it
 * must be edited when their dates or titles change; only the number of days for newcomers is
 * filled in.
 */
export const NOTICES: Activity[] = [
  {
    id: REAL_NAME_PAGE,
    kind: 'plain',
    title: '实名认证',
    when: always,
    onlyFor: isAskedForName,
    shows: { poster: 'realName', link: TO_REAL_NAME },
  },
  {
    id: 901,
    kind: 'plain',
    title: '活动指南',
    when: monthly,
    shows: {
      notice: {
        title: '本月活动指南',
        head: [{ title: '亲爱的船长：', body: '新一轮活动已经开始，祝您满载而归！' }],
        body: [
          {
            title: '每周都有',
            body: '“每周挑战”“周周乐”和“捕鱼达人榜”每周一0点开始新的一期。“每周挑战”和“周周乐”的奖励请在周日结束前领取，“捕鱼达人榜”的奖励通过邮件发放。',
          },
          {
            title: '轮流登场',
            body: '“美食盛宴”和“幸运数字”各开放两周，轮流登场。周年庆典会限时返场，节日期间还有特别活动。',
          },
          {
            title: '新船长专享',
            body: `注册后的${DAYS}天内，可以从大厅的“七日福利”领取七天登录礼物，完成七日任务还能赢得永久炮台。`,
          },
        ],
      },
    },
  },
  {
    id: 902,
    kind: 'plain',
    title: '防骗提醒',
    when: always,
    shows: {
      notice: {
        title: '谨防诈骗，保护账号安全',
        head: [{ title: '亲爱的船长：' }],
        body: [
          {
            body: '官方人员不会以任何理由向您索要密码或验证码，也不会通过私人渠道通知中奖。所有活动奖励都在游戏内领取，或通过游戏邮件发放。',
          },
          {
            title: '请勿私下交易',
            body: '游戏豆和道具仅供游戏内使用。买卖账号、代充和私下交易都不受保护，还可能导致账号被冻结。',
          },
          { title: '遇到问题', body: '请在“设置”中打开反馈页面告诉我们。' },
        ],
      },
    },
  },
  {
    id: 903,
    kind: 'plain',
    title: '健康游戏',
    when: always,
    shows: {
      notice: {
        title: '健康游戏倡议',
        head: [{ body: '大海一直都在，休息好了再出发。' }],
        body: [
          { title: '合理安排时间', body: '连续游戏一小时后，请起身活动，看看远处。' },
          { title: '理性消费', body: '本游戏仅供休闲娱乐。请量力而行，也可以为自己设定每日上限，或暂停游戏一段时间。' },
        ],
      },
    },
  },
];
