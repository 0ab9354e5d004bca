import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { log } from '#platform';
import { ENUM_PIRTRE_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { PirateRanking } from '../../Socket/pirates/types.ts';
import type { Answers } from '../answers.ts';

/** Handles the pirate ranking of the day. */
export const ParseWebMsgPirates = {
  snedGetTreasureRankList({ code, list = [], award = [], rank = 0, scores = [0, 0] }: Heard<PirateRanking>) {
    if (code) return log(`pirate ranking: code ${code}`);
    GameModel.treasureRankList = { list, award, rank, scores };
    dispatchEvent(AppEvent.VIEW_OPEN_PIRATE_TREASURE_DLG, ENUM_PIRTRE_TYPE.rank);
  },
} satisfies Answers;
