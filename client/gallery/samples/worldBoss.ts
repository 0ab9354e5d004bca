import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKWORLDBOSSPANELINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { RankType } from '#fish/Net/Web/rank/types';
import { WorldBossAwardRankList, WorldBossDamageRankList, type WorldBossRankList } from '#fish/View/Game/WorldBoss/rankLists';
import { WorldBossBgAction } from '#fish/View/Game/WorldBoss/WorldBossBgAction';
import { WorldBossBingo } from '#fish/View/Game/WorldBoss/WorldBossBingo';
import { WorldBossCrit } from '#fish/View/Game/WorldBoss/WorldBossCrit';
import { WorldBossDamage } from '#fish/View/Game/WorldBoss/WorldBossDamage';
import { WorldBossDamageBingo } from '#fish/View/Game/WorldBoss/WorldBossDamageBingo';
import { WorldBossDrawDlg } from '#fish/View/Game/WorldBoss/WorldBossDrawDlg';
import { WorldBossStoneBingo } from '#fish/View/Game/WorldBoss/WorldBossStoneBingo';
import { AccountModel } from '#main/Models/AccountModel';
import type { Samples } from '../main.ts';

const NICKS = ['浪里小白龙', '爱吃鱼的猫', '阿海今天也在', '夜航船', '椰子糖', '老李钓鱼', '泡泡茶壶', '蓝鲸晚安'];
const damageAt = (i: number): number => Math.round(3_456_789 / (i + 1));

const ranking = (page: new () => WorldBossRankList, type: RankType) => (node: Node) =>
  GameConfig.init(() => {
    const list = NICKS.map((nick, i) => {
      const value = damageAt(i);
      return { rank: i + 1, userid: i, nick, avatarurl: '', value, change: 0, award: { b: Math.floor(value / 50) } };
    });
    node.get(page)!.updateView({ data: { type, rank: 4, list } });
  });

const samples: Record<string, (node: Node) => void> = {
  SeaTemple: node => node.get(WorldBossBgAction)!.playLoop(),
  hsjl_time() {
    GameModel.worldBossTime = { countdown: 58 };
  },
  world_boss_panel() {
    AccountModel.myUserInfo.nick = NICKS[1];
    GameModel.worldBossInfo = Object.assign(new KKWORLDBOSSPANELINFO(), {
      damage: damageAt(1),
      myRank: 2,
      stone: 2,
      bossState: 2,
      bossHP: [0, 60, 100].map(left => [100, left]),
      otherRank: NICKS.map((nick, i) => ({ userId: i, nick, rank: i + 1, damage: damageAt(i) })),
    });
  },
  world_boss_crit: node => node.get(WorldBossCrit)!.setNum(25_000),
  world_boss_damage_label: node => node.get(WorldBossDamage)!.setDamage(1000),
  world_boss_damage: node => node.get(WorldBossDamageBingo)!.setDamage(1_234_567),
  world_boss_stone_award: node => node.get(WorldBossStoneBingo)!.initAwardNum(135_000),
  hs_Bingo: node => node.get(WorldBossBingo)!.updateNum(10_000_000),
  world_boss_rank_award_list: ranking(WorldBossAwardRankList, RankType.WORLD_BOSS_AWARD_RANK),
  world_boss_rank_damage_list: ranking(WorldBossDamageRankList, RankType.WORLD_BOSS_DAMAGE_RANK),
  game_world_boss_draw_dlg(node) {
    const multi = [1000, 3, 10, 5, 100, 2, 20, 8];
    HallModel.worldBossDlgDetail = { multi, base: multi.map((_, i) => ({ [i % 3 ? 'b' : 'o']: i % 3 ? 2000 * i : 2 })) };
    GameConfig.init(() => node.get(WorldBossDrawDlg)!.fillPlaces());
  },
};

export default Object.fromEntries(
  Object.entries(samples).map(([name, sample]) => [`game/prefabVORN/worldBoss/prefab_${name}`, sample]),
) satisfies Samples;
