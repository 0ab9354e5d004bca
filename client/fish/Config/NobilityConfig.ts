interface NobleLevel {
  exp: number;
  /** Seconds of free auto fire per day. −1 means unlimited. */
  autoFire: number;
  /** Bonus for beans in percent, fishing score, relief beans, gift money, bonus for shells in percent. */
  figures: [beans: string, score: string, relief: string, gift: string, shells: string];
}

const LEVELS: NobleLevel[] = [
  { exp: 100, autoFire: 1800, figures: ['2', '+1%', '8000', '+5%', '10'] },
  { exp: 1000, autoFire: 3600, figures: ['3', '+2%', '1万', '+10%', '20'] },
  { exp: 5000, autoFire: 5400, figures: ['5', '+3%', '1.5万', '+15%', '30'] },
  { exp: 20000, autoFire: 7200, figures: ['10', '+4%', '2万', '+20%', '40'] },
  { exp: 50000, autoFire: 18000, figures: ['15', '+5%', '3万', '+25%', '50'] },
  { exp: 100000, autoFire: -1, figures: ['20', '+6%', '5万', '+30%', '60'] },
  { exp: 500000, autoFire: -1, figures: ['25', '+7%', '10万', '+35%', '70'] },
  { exp: 1000000, autoFire: -1, figures: ['30', '+8%', '20万', '+40%', '80'] },
];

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
const figuresOf = ({ figures: [beans, score, relief, gift, shells] }: NobleLevel): string[] => [
  beans,
  '',
  score,
  relief,
  '',
  gift,
  shells,
];

class NobleLevels {
  private readonly _maxLevel = LEVELS.length;
  private readonly _nobilityExp = LEVELS.map(level => level.exp);
  private _noblilityAutoFireTime: number[] = [];
  private _nobilityDesc: string[][] = [];
  private _nobilityData: string[][] = [];

  init(): void {
    this._noblilityAutoFireTime = LEVELS.map(level => level.autoFire);
    this._nobilityDesc = LEVELS.map(benefits);
    this._nobilityData = LEVELS.map(figuresOf);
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
