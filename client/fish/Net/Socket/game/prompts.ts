/*
 * Turns the announcements of a table into events for the views. `onBossComing` goes through the
 * list in order and looks up each type in `announce`. Some entries also store data in the game
 * model first, because their events carry none.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Pushed } from '#main/Net/wire';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { PromptType, type TablePrompt, type TablePrompts } from './types.ts';

/** Announcements by type. All other types are special fish with their own banner. */
const announce: { [T in PromptType]?: (entry: TablePrompt) => void } = {
  [PromptType.boss]: ({ boss }) => {
    // The field `boss` comes in two forms. Only the one with a `type` announces a boss; the one
    // with a `countdown` belongs to `seaGodTime` below.
    if (boss && 'type' in boss) dispatchEvent(AppEvent.NTF_BOSS_COMING, boss);
  },
  [PromptType.tide]: () => dispatchEvent(AppEvent.NTF_FISHTIDE_COMING),
  [PromptType.task]: () => dispatchEvent(AppEvent.NTF_TASK_COMING),
  [PromptType.ban]: ({ ban }) => {
    // Without details there is nothing to show, so the pause is not started either.
    if (!ban) return;
    GameModel.isMoratorium = true;
    dispatchEvent(AppEvent.NTF_OPEN_FISH_MORATORIUM, ban);
  },
  [PromptType.multiplied]: () => dispatchEvent(AppEvent.NTF_MUTI_FISH_COMING),
  [PromptType.teamEnd]: ({ time = 0 }) => dispatchEvent(AppEvent.NTF_SHOW_TEAM_ROOM_LEAVE_WARNING, time),
  [PromptType.bossTime]: ({ refresh }) => {
    // Both events are sent without data, so the time has to be stored before them. A missing time
    // clears the old one.
    GameModel.showBossTime = refresh ?? null;
    dispatchEvent(AppEvent.NTF_OPEN_BOSS_COME_TIME);
    dispatchEvent(AppEvent.EVT_UPDATE_BOSS_COME_TIME);
  },
  [PromptType.seaGodTime]: ({ boss }) => {
    GameModel.worldBossTime = boss && 'countdown' in boss ? boss : null;
    dispatchEvent(AppEvent.NTF_OPEN_WORLD_BOSS_COME_TIME);
    dispatchEvent(AppEvent.EVT_UPDATE_WORLD_BOSS_COME_TIME);
  },
};

/** Announces a boss, a wave of fish, a task or a pause for skills. */
export function onBossComing({ prompt }: Pushed<TablePrompts>): void {
  for (const entry of prompt ?? []) {
    const tell = announce[entry.type];
    if (tell) tell(entry);
    else dispatchEvent(AppEvent.NTF_SHOW_SPE_FISH_COMING, entry.type);
  }
}
