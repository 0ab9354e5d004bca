/*
 * Fills the shared RankPage with the damage ranking and four columns.
 */
import { WorldBossDamageRankList } from '#fish/View/Game/WorldBoss/rankLists';
import { RankPage } from '../../worldBoss/rankPage.tsx';

/**
 * The widths add up to 840, as in the award ranking.
 */
const COLUMNS = [
  ['排名', 130],
  ['玩家信息', 290],
  ['累计伤害', 200],
  ['奖励', 220],
] as const;

export default () => (
  <RankPage name="prefab_world_boss_rank_damage_list" page={new WorldBossDamageRankList()} columns={COLUMNS} awardAt={222} />
);
