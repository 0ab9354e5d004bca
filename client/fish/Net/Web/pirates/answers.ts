import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { ENUM_PIRTRE_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { PirateRanking } from '../../Socket/pirates/types.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';

/** Handles the pirate ranking of the day. */
export const ParseWebMsgPirates = {
  snedGetTreasureRankList(answer: Heard<PirateRanking>) {
    if (isFailed('snedGetTreasureRankList', answer)) return;
    const { list = [], award = [], rank = 0, scores = [0, 0] } = answer;
    GameModel.treasureRankList = { list, award, rank, scores };
    dispatchEvent(AppEvent.VIEW_OPEN_PIRATE_TREASURE_DLG, ENUM_PIRTRE_TYPE.rank);
  },
} satisfies Answers;
