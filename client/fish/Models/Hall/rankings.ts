import { Model } from '#main/Models/Model';
import type { Ranking } from '../../Net/Web/rank/types.ts';
import type { Amounts } from '../../Net/Web/types.ts';
import type { BossWheels } from '../../Net/Web/worldBoss/types.ts';
import { withFields } from '../fields.ts';

/** The daily rankings, and the ranking and the draw of the sea god. */
export class HallRankings extends withFields(Model, () => ({
  /** Types of rankings with an available award. */
  rankListAwardType: [] as number[],
  worldBossDlgDetail: null as BossWheels | null,
})) {
  /** The last draw of the sea god: `w` contains the awards, `f` the new totals. */
  worldBossAward: { w: Amounts; f: Amounts } | null = null;
  worldBossRankInfo: Partial<Ranking> | null = null;

  isHaveAwardRankList = (type: number): boolean => this.rankListAwardType.includes(type);
}
