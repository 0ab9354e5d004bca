/*
 * Builds gallery samples for the prize pool lists, the jackpot views and the point lottery. The
 * lottery samples first write score, stage and prizes into the shared GameModel.pointLotteryInfo
 * and then hand over or refresh the view. The prize pool lists also read from GameModel, while the
 * jackpot views get their amounts as arguments.
 */
import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { GameModel } from '#fish/Models/GameModel';
import { GameLotteryItem } from '#fish/View/Game/FunctionItem/GameLotteryItem';
import { PointLotteryLayer } from '#fish/View/Game/PointLottery/PointLotteryLayer';
import { PointLotteryTip } from '#fish/View/Game/PointLottery/PointLotteryTip';
import { PrizePoolBinggo } from '#fish/View/PrizePool/PrizePoolBinggo';
import { PrizePoolFirst } from '#fish/View/PrizePool/PrizePoolFirst';
import { PrizePoolMyList, PrizePoolWinList } from '#fish/View/PrizePool/tables';
import type { Samples } from '../main.ts';

/**
 * Entries with the key `b` get 15,000 times their index, here 15,000, 60,000 and 105,000; the
 * others get index + 1. A `b` in first place would be worth 0.
 */
const award = ['whs', 'b', 'ac', 'o', 'b', 'ec', 'whb', 'b', 'sc', 'st'].map((key, i) => ({
  [key]: key === 'b' ? 15_000 * i : i + 1,
}));
/**
 * Scores grow fivefold: 2000, 10,000, 50,000, 250,000 and 1,250,000. The score of 23,400 set in
 * `golds` falls between the second and third. The five entries share one award array.
 */
const detail = ['青铜', '白银', '黄金', '白金', '钻石'].map((name, i) => ({ type: i + 1, name, award, score: 2000 * 5 ** i }));
/**
 * Changes the model's object in place and returns that same object, so views given it and views
 * reading GameModel see the same values. `canAward` is true only for `sch` 5.
 */
const golds = (sch: number) => Object.assign(GameModel.pointLotteryInfo, { score: 23_400, sch, canAward: sch === 5, detail });

const lottery = (fish: number) => (node: Node) => GameConfig.init(() => (node.get(PointLotteryLayer)!.oInfo = golds(fish)));
const tip = (type: 1 | 2) => (node: Node) => {
  golds(5);
  node.get(PointLotteryTip)!.oInfo = { type, index: 0, func: null };
};
/**
 * The model is filled before refreshView, and the background is shown after the view has been
 * refreshed.
 */
const drawer = (fish: number) => (node: Node) => {
  golds(fish);
  node.get(GameLotteryItem)!.refreshView();
  node.get(GameLotteryItem)!.showBg();
};

/**
 * Serves both list prefabs: it fills both model fields with one array, then refreshes whichever of
 * the two list components the node has. A node with neither throws.
 */
function records(node: Node): void {
  const win = { userid: 1, nick: '爱吃鱼的猫', fname: '黄金魔鬼鱼', fscore: 100, ftype: 502, multi: 2500, prate: 0.025 };
  // Levels run 1 to 3 as the amounts fall, and each win is 4321 older than the one before, so the
  // newest comes first.
  const wins = [12_500_000, 2_000_000, 500_000].map((pchip, i) => ({
    ...win,
    pchip,
    plevel: i + 1,
    time: 1_790_000_000 - 4321 * i,
  }));
  GameModel.prizeWinList = GameModel.myPrizeWinRecord = wins;
  (node.get(PrizePoolWinList) ?? node.get(PrizePoolMyList))!.refresh();
}
const prize = (amount: number) => (node: Node) => node.get(PrizePoolBinggo)!.updateView(amount);

export default {
  'prefab/prize_pool/prefab_prize_pool_winner_list': records,
  'prefab/prize_pool/prefab_prize_pool_my_list': records,
  'game/prefabVORN/prefab_jackpot_top': node => node.get(PrizePoolFirst)!.updateView(1, 12_500_000, '', '爱吃鱼的猫', ''),
  'game/prefabVORN/prefab_jackpot_med': prize(2_000_000),
  'game/prefabVORN/prefab_jeckpot_Equal': prize(500_000),
  'game/prefabVORN/pointLottery/prefab_game_lottery_item': { filling: drawer(3), ready: drawer(5) },
  'game/prefabVORN/pointLottery/prefab_point_lottery_layer': { filling: lottery(3), ready: lottery(5) },
  'game/prefabVORN/pointLottery/prefab_point_lottery_tip_dlg': { near: tip(1), lower: tip(2) },
} satisfies Samples;
