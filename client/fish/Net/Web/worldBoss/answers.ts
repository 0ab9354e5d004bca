import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Heard } from '#main/Net/wire';
import { prompt } from '../../../Common/prompt.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import type { Offered } from '../types.ts';
import type { BossDraw, BossWheels } from './types.ts';

export const ParseWebMsgWorldBoss = {
  getWorldBossAwardConfig({ code, reason, multi = [], base = [] }: Heard<BossWheels>) {
    if (code) return prompt(reason ?? '');
    HallModel.worldBossDlgDetail = { multi, base };
    dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_AWARD_DLG);
  },

  getWorldBossAwardInfo({ code, reason, pot, award = {}, final = {} }: Heard<BossDraw>) {
    if (!code && pot) {
      const draw: BossDraw & Offered = { pot, award, final };
      dispatchEvent(AppEvent.NTF_WORLD_BOSS_AWARD_INDEX, draw);
      if (!draw.taken) HallModel.afterGetAwardDealInGame(award, final);
      return;
    }
    if (reason) prompt(reason);
    dispatchEvent(AppEvent.NTF_WORLD_BOSS_AWARD_FAILED);
  },
} satisfies Answers;
