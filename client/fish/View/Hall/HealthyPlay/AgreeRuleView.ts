/*
 * Assembles the rules as a list of entries and adds one row for each. `initView` joins the
 * agreement rules, into which two loss limits are inserted, with time rules derived from the break
 * levels in the model.
 */
import type { Node } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import type { KKRESTLEVEL } from '../../../Core/AppDef.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { hours, moneyText, stressed } from './agreements.ts';

export type RuleKind = 'title' | 'star' | 'text' | 'blank';
/**
 * A plain string is short for a row of kind `text`.
 */
type Rule = string | [kind: RuleKind, text: string];

/**
 * Laid out like the `limits` argument: `agreementRules` skips the first entry and uses the second
 * and third.
 */
const USUAL_LIMITS = [0, 80_000_000, 100_000_000];
const BLANK: Rule = ['blank', ''];

const agreementRules = ([, capAt, stopAt]: number[]): Rule[] => [
  ['title', '约定说明:'],
  '1.健康游戏约定是一个自我约束功能',
  `2.目前功能分为${stressed('[适可而止][后会有期]')}模块`,
  ['star', '适可而止'],
  `玩家可以约定${stressed('单日最大损失上限')}`,
  '玩家约定后次日可进行修改',
  '玩家约定后当日立即生效',
  ['star', '后会有期'],
  `玩家可以约定${stressed('暂时关闭捕鱼游戏')}`,
  '玩家约定后当日立即生效',
  '玩家约定后不可修改约定',
  BLANK,
  ['title', '无约定规则:'],
  `1.损失游戏豆达到${stressed(moneyText(capAt))},提示您最高允许使用1000倍炮`,
  `2.损失游戏豆达到${stressed(moneyText(stopAt))},提示您被限制无法继续游戏`,
  `3.未约定时，达到以上条件会提示您需要主动设置${stressed('适可而止')}`,
  '4.无法捕鱼期间多和家人聊聊天,放松一下',
  ['title', '约定适可而止:'],
  '1.约定后,您会被纳入监控,到达约定值时当日无法继续游戏',
  '2.约定后,系统将自动解除无约定时系统默认的限制',
];

/**
 * `rest` is in seconds. Zero only reminds the player, 3600 forces a break of 1 hour, and a
 * negative value lasts until midnight.
 */
function restClause(rest: number): string {
  if (rest === 0) return '会提示玩家注意休息';
  return rest > 0 ? `会强制玩家休息${hours(rest)}小时` : '会强制玩家休息至次日0点';
}

/**
 * The closing rules continue the numbering: after two levels they are 3 and 4.
 */
const timeRules = (levels: KKRESTLEVEL[]): Rule[] => [
  BLANK,
  ['title', '时间限制说明:'],
  ...levels.map(({ game, rest }, n) => `${n + 1}.累计游戏${hours(game)}小时，${restClause(rest)}`),
  `${levels.length + 1}. 休息状态下玩家无法进行捕鱼(弹头、射击等操作)`,
  `${levels.length + 2}. 累计游戏时长会在每日的0点进行重置`,
];

export class AgreeRuleView extends BaseDialog {
  content!: Node;
  row!: (kind: RuleKind, text: string) => Node;

  initView(limits?: number[] | null): void {
    const { level } = HallModel.antiAddiInfo.aa_rest;
    // Missing or empty limits fall back to the usual ones. Without levels the time section is left
    // out.
    this.initAgreeDes([...agreementRules(limits?.length ? limits : USUAL_LIMITS), ...(level.length ? timeRules(level) : [])]);
  }
  private initAgreeDes(rules: Rule[]): void {
    for (const rule of rules) this.content.add(typeof rule === 'string' ? this.row('text', rule) : this.row(...rule));
  }
}
