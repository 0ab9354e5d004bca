/*
 * Fills the shared RankPage with the award ranking and three columns of title and width.
 */
import { WorldBossAwardRankList } from '#fish/View/Game/WorldBoss/rankLists';
import { RankPage } from '../../worldBoss/rankPage.tsx';

/**
 * The widths add up to 840.
 */
const COLUMNS = [
  ['排名', 130],
  ['玩家信息', 380],
  ['今日已获得奖励', 330],
] as const;

export default () => <RankPage name="prefab_world_boss_rank_award_list" page={new WorldBossAwardRankList()} columns={COLUMNS} />;
