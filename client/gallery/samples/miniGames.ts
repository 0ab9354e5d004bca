/*
 * Shows the fortune cat, thief elves and mid-autumn riddle views. The cat and elves samples ignore
 * the node and only store the game's state in GameModel under the player's own seat. The others
 * call the view component directly with its result or question.
 */
import { now } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKFORTUNECATINFO, KKMIDAUTUMNINFO, KKTHIEFELVESINFO } from '#fish/Core/AppDef';
import { GameModel } from '#fish/Models/GameModel';
import { MidAutumn } from '#fish/View/Active/ActiveMidAutumn/MidAutumn';
import { MidAutumnBingo } from '#fish/View/Active/ActiveMidAutumn/MidAutumnBingo';
import { ThiefElvesAward } from '#fish/View/Game/ThiefElves/ThiefElvesAward';
import type { Samples } from '../main.ts';

/**
 * The info is stored under `myRealSeat`, the seat GameModel holds at that moment. It describes 2
 * of 5 counts, with the next sum twice the current one.
 */
function cat(): void {
  const game = Object.assign(new KKFORTUNECATINFO(), { nowMoney: 3_600_000, nextMoney: 7_200_000, curCount: 2, totalCount: 5 });
  GameModel.setFortuneCatInfo(GameModel.myRealSeat, game);
}

function elves(): void {
  const giftList = [1, 2, 3, 6].map(id => ({ id, blood: 2, num: 8, award: { c: 100 }, value: 100 }));
  GameModel.setThiefEvlesInfo(GameModel.myRealSeat, Object.assign(new KKTHIEFELVESINFO(), { giftList, nowTime: 9000, mul: 500 }));
}

/**
 * `begun` is missing here on purpose of timing: the guess sample adds it with now() when it runs,
 * whereas a value in this constant would be fixed when the module loads.
 */
const RIDDLE = { reconnection: true, question: '一口咬掉牛尾巴。（打一字）', answerList: ['午', '告', '吉', '舌'] };
const AT = 'game/prefabVORN/';

export default {
  [`${AT}prefab_fortune_cat_dlg`]: cat,
  [`${AT}prefab_fortuneCat_tip`]: cat,
  [`${AT}thiefElves/prefab_game_thief_elves_layer`]: elves,
  'game/prefabVORN/thiefElves/prefab_thief_evles_award_item': node =>
    GameConfig.init(() => node.get(ThiefElvesAward)!.refresh({ c: 32_400, sr: 4, cbp: 1 }, false)),
  'game/prefabVORN/prefab_moonday_result_bingo': node =>
    node.get(MidAutumnBingo)!.init({ right: true, level: 1, award: 800_000 }),
  'prefab/active/ActiveMidAutumn/prefab_active_midautumn_guess': node =>
    node.get(MidAutumn)!.init(Object.assign(new KKMIDAUTUMNINFO(), RIDDLE, { begun: now() })),
} satisfies Samples;
