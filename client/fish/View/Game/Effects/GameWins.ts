/*
 * Shows the wins of two mini-games: each method builds a callback that fills the loaded panel with
 * its data, and the podium places the panel.
 */
import type { Node } from '#engine';
import type { Events } from '#main/Event/EventTable';
import { goesAfter } from '../../../Common/motions.ts';
import { FISH_MUSIC_EFFCT_AWARD } from '../../../Core/AppRes.ts';
import type { PirateShipBingo } from '../pirateTreasure/PirateShipBingo.ts';
import { isAtTop } from '../positions.ts';
import { viewOf } from '../Room/layers.ts';
import type { ThiefElvesAward } from '../ThiefElves/ThiefElvesAward.ts';
import type { EffectStage } from './EffectStage.ts';
import { IN_MIDDLE, type Podium } from './Podium.ts';

/** Duration of panels whose animation doesn't end, in seconds. */
const STAYS = 4;

/** Wins in mini-games. */
export class GameWins {
  constructor(
    private stage: EffectStage,
    private podium: Podium,
  ) {}

  /**
   * This player's win is shown in the middle, while another player's win uses the same prefab,
   * data and sound but stands at that player's seat at 0.45 of the size.
   */
  showBingoShip = (seat: number, amount: number, score: number): void => {
    const show = (node: Node): void => viewOf<PirateShipBingo>(node).updateView(amount, score);
    const effect = { show, sound: FISH_MUSIC_EFFCT_AWARD };
    if (this.stage.isMine(seat)) this.podium.celebrateInMiddle(seat, 'pirateShip/prefab_hdbz', effect);
    else this.podium.celebrateAt(seat, 'pirateShip/prefab_hdbz', { ...effect, size: 0.45, takes: IN_MIDDLE });
  };
  showThiefElvesAward = ({ player, awardList }: Events['NTF_SHOW_THIEF_ELVES_AWARD']): void => {
    // `player` is used as a seat, and the panel is told whether that seat is at the top of the
    // screen.
    const show = (node: Node): void => viewOf<ThiefElvesAward>(node).refresh(awardList, isAtTop(player));
    this.podium.celebrateAt(player, 'thiefElves/prefab_thief_evles_award_item', { show, size: 1, run: goesAfter(STAYS) });
  };
}
