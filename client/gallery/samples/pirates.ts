/*
 * Shows the pirate treasure dialogs, their ranking and the pirate ship result. Four prefabs share
 * one function that only fills GameModel and the player's prop counts, without touching the node.
 * The ranking stores its list first and then refreshes the view after GameConfig.init.
 */
import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { GameModel } from '#fish/Models/GameModel';
import { HallModel } from '#fish/Models/HallModel';
import { PirateShipBingo } from '#fish/View/Game/pirateTreasure/PirateShipBingo';
import { PirTreRankView } from '#fish/View/Game/pirateTreasure/PirTreRankView';
import { AccountModel } from '#main/Models/AccountModel';
import type { Samples } from '../main.ts';

function pirate(): void {
  const piraList = [
    { id: 1, name: '疾风号', rudder: 20, checked: true },
    { id: 2, name: '黑金霸王号', rudder: 100, checked: false },
  ];
  GameModel.pirateCfg = { score: 240, piraList };
  // This is the same object as the first list entry, not a copy, and it matches the entry marked
  // `checked`. Selecting another ship means changing both.
  GameModel.curSelPirateInfo = piraList[0];
  HallModel.setPlayerPropNum(AccountModel.myId, 'sr', 14);
  HallModel.setPlayerPropNum(AccountModel.myId, 'cbp', 9);
}

function ranking(node: Node): void {
  // Places 1 to 3 each have their own range and place 4 covers 4 to 10, so the player's rank 5
  // falls in the last one. The `b` awards divide evenly into 36,000, 18,000, 12,000 and 9000.
  GameModel.treasureRankList = {
    list: [{ rank: 1, userid: 1, nick: '浪里小白龙', avatarurl: '', value: 1820, change: 0 }],
    award: [1, 2, 3, 4].map(place => ({
      rank: [place, place < 4 ? place : 10],
      award: { b: 36_000 / place, o: 60 / place },
      score: 300,
    })),
    rank: 5,
    scores: [120, 300],
  };
  GameConfig.init(() => node.get(PirTreRankView)!.refreshView());
}

const AT = 'game/prefabVORN/pirateTreasure/prefab_';
export default {
  [`${AT}room_top_pirate_treasure`]: pirate,
  [`${AT}pirate_treasure_dlg`]: pirate,
  [`${AT}pirTre_call_view`]: pirate,
  [`${AT}pirTre_seek_view`]: pirate,
  [`${AT}pirTre_rank_view`]: ranking,
  'game/prefabVORN/pirateShip/prefab_hdbz': node => node.get(PirateShipBingo)!.updateView(96_400, 964),
} satisfies Samples;
