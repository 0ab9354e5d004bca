import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import { isFailed } from '../failures.ts';
import { type PlayerCard, type RankAwards, type Ranking, RankType, type WarheadPool } from './types.ts';

/** Handles responses about rankings. */
export const ParseWebMsgRank = {
  getRankingListInfo(answer: Heard<Ranking>) {
    if (isFailed('getRankingListInfo', answer)) return;
    HallModel.rankListAwardType = answer.types ?? [];
    if (!answer.data) return;
    const ranking = { types: HallModel.rankListAwardType, data: answer.data };
    if ([RankType.WORLD_BOSS_AWARD_RANK, RankType.WORLD_BOSS_DAMAGE_RANK].includes(answer.data.type))
      dispatchEvent(AppEvent.EVT_UPDATE_WORLD_BOSS_RANK_INFO, ranking);
    else dispatchEvent(AppEvent.VIEW_OPEN_RANK_LIST_DIALOG, ranking);
  },
  getOtherUserInfo(answer: Heard<PlayerCard>) {
    const { user_info } = answer;
    if (!isFailed('getOtherUserInfo', answer) && user_info) dispatchEvent(AppEvent.NTF_CREATE_OTHER_INFO, { user_info });
  },
  getRankAwardInfo(answer: Heard<RankAwards>) {
    if (!isFailed('getRankAwardInfo', answer) && answer.data)
      dispatchEvent(AppEvent.VIEW_OPEN_RANK_LIST_AWARD_DIALOG, answer.data);
  },
  warheadPoolInfo(answer: Heard<WarheadPool>) {
    if (!isFailed('warheadPoolInfo', answer) && answer.pool != null)
      dispatchEvent(AppEvent.NTF_UPDATE_WARHEAD_POOL_NUM, answer.pool);
  },
} satisfies Answers;
