import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { GameModel } from '#fish/Models/GameModel';
import { GameLotteryItem } from '#fish/View/Game/FunctionItem/GameLotteryItem';
import { PointLotteryLayer } from '#fish/View/Game/PointLottery/PointLotteryLayer';
import { PointLotteryTip } from '#fish/View/Game/PointLottery/PointLotteryTip';
import type { Samples } from '../main.ts';

const award = ['whs', 'b', 'ac', 'o', 'b', 'ec', 'whb', 'b', 'sc', 'st'].map((key, i) => ({
  [key]: key === 'b' ? 15_000 * i : i + 1,
}));
const detail = ['青铜', '白银', '黄金', '白金', '钻石'].map((name, i) => ({ type: i + 1, name, award, score: 2000 * 5 ** i }));
const golds = (sch: number) => Object.assign(GameModel.pointLotteryInfo, { score: 23_400, sch, canAward: sch === 5, detail });

const lottery = (fish: number) => (node: Node) => GameConfig.init(() => (node.get(PointLotteryLayer)!.oInfo = golds(fish)));
const tip = (type: 1 | 2) => (node: Node) => {
  golds(5);
  node.get(PointLotteryTip)!.oInfo = { type, index: 0, func: null };
};
const drawer = (fish: number) => (node: Node) => {
  golds(fish);
  node.get(GameLotteryItem)!.refreshView();
  node.get(GameLotteryItem)!.showBg();
};

export default {
  'game/prefabVORN/pointLottery/prefab_game_lottery_item': { filling: drawer(3), ready: drawer(5) },
  'game/prefabVORN/pointLottery/prefab_point_lottery_layer': { filling: lottery(3), ready: lottery(5) },
  'game/prefabVORN/pointLottery/prefab_point_lottery_tip_dlg': { near: tip(1), lower: tip(2) },
} satisfies Samples;
