import { MoneyUtil } from '#main/Util/MoneyUtil';
import { NOBLE_LEVELS, type NobleLevel } from '../Core/Def/nobility.ts';

const benefits = ({ autoFire }: NobleLevel): string[] => [
  '1、商城购买游戏豆',
  autoFire < 0 ? '2、自动开炮永久免费使用' : `2、自动开炮免费使用${autoFire / 60}分钟/天`,
  '3、捕鱼获得捕鱼积分',
  '4、救济金领取金额提升至',
  '5、签到领取奖励提升至双倍',
  '6、礼金奖励',
  '7、商城购买贝壳',
];

/** Returns the value of each benefit. Two benefits have no value. */
const figuresOf = ({ beans, score, relief, gift, shells }: NobleLevel): string[] => [
  String(beans),
  '',
  `+${score}%`,
  MoneyUtil.getCalculateMoney(relief),
  '',
  `+${gift}%`,
  String(shells),
];

class NobleLevels {
  private readonly _maxLevel = NOBLE_LEVELS.length;
  private readonly _nobilityExp = NOBLE_LEVELS.map(level => level.exp);
  private _noblilityAutoFireTime: number[] = [];
  private _nobilityDesc: string[][] = [];
  private _nobilityData: string[][] = [];

  init(): void {
    this._noblilityAutoFireTime = NOBLE_LEVELS.map(level => level.autoFire);
    this._nobilityDesc = NOBLE_LEVELS.map(benefits);
    this._nobilityData = NOBLE_LEVELS.map(figuresOf);
  }

  getMaxNobilityLevel = (): number => this._maxLevel;
  /** The benefits of a level. This method counts levels from 0, and all others count them from 1. */
  getNobilityInfoByLevel = (index: number): { desc?: string[]; data?: string[] } => ({
    desc: this._nobilityDesc[index],
    data: this._nobilityData[index],
  });
  getNobilitData = (level: number): string[] | undefined => this._nobilityData[level - 1];
  getNeedExpByLevel = (level: number): number => this._nobilityExp[level - 1] ?? -1;
  getLevelByExp = (exp: number): number => this._nobilityExp.filter(least => exp >= least).length;
  getAutoFireTimeByLevel = (level: number): number => this._noblilityAutoFireTime[level - 1] ?? -1;
}

export const NobilityConfig = new NobleLevels();
