import { Model } from '#main/Models/Model';
import type { Ranking } from '../../Net/Web/rank/types.ts';
import type { Amounts } from '../../Net/Web/types.ts';
import type { BossWheels } from '../../Net/Web/worldBoss/types.ts';
import { withFields } from '../fields.ts';

/** The day's rankings, and the world boss's with his draw. */
export class HallRankings extends withFields(Model, () => ({
  /** Kinds of rankings with an award to take. */
  rankListAwardType: [] as number[],
  worldBossDlgDetail: null as BossWheels | null,
})) {
  /** The last draw of the world boss: `w` awards, `f` totals. */
  worldBossAward: { w: Amounts; f: Amounts } | null = null;
  worldBossRankInfo: Partial<Ranking> | null = null;

  isHaveAwardRankList = (type: number): boolean => this.rankListAwardType.includes(type);
}
