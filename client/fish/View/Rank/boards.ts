import { type HallRanking, RankType } from '../../Net/Web/rank/types.ts';

/** `value` is the heading of the players' values. `settledBy` names the value that decides about the awards. */
interface Board {
  name: string;
  value: string;
  settledBy?: string;
}
export const BOARDS: Record<number, Board | undefined> = {
  [RankType.assets]: { name: '资产榜', value: '资产', settledBy: '总资产' },
  [RankType.score]: { name: '积分榜', value: '今日积分', settledBy: '总积分' },
  [RankType.prizePool]: { name: '奖池榜', value: '中奖金额', settledBy: '总获奖' },
  [RankType.harvest]: { name: '收获榜', value: '今日收获', settledBy: '总获得' },
  [RankType.warhead]: { name: '弹头榜', value: '中奖金额' },
} satisfies Record<HallRanking, Board>;
