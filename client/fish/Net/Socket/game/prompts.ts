import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Pushed } from '#main/Net/wire';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { TablePrompt, TablePrompts } from './types.ts';

/** Announcements by type. All other types are special fish with their own banner. */
const announce: Record<number, (entry: TablePrompt) => void> = {
  0: ({ boss }) => {
    if (boss && 'type' in boss) dispatchEvent(AppEvent.NTF_BOSS_COMING, boss);
  },
  1: () => dispatchEvent(AppEvent.NTF_FISHTIDE_COMING),
  2: () => dispatchEvent(AppEvent.NTF_TASK_COMING),
  3: ({ ban }) => {
    if (!ban) return;
    GameModel.isMoratorium = true;
    dispatchEvent(AppEvent.NTF_OPEN_FISH_MORATORIUM, ban);
  },
  4: () => dispatchEvent(AppEvent.NTF_MUTI_FISH_COMING),
  5: ({ time = 0 }) => dispatchEvent(AppEvent.NTF_SHOW_TEAM_ROOM_LEAVE_WARNING, time),
  6: ({ refresh }) => {
    GameModel.showBossTime = refresh ?? null;
    dispatchEvent(AppEvent.NTF_OPEN_BOSS_COME_TIME);
    dispatchEvent(AppEvent.EVT_UPDATE_BOSS_COME_TIME);
  },
  14: ({ boss }) => {
    GameModel.worldBossTime = boss && 'countdown' in boss ? boss : null;
    dispatchEvent(AppEvent.NTF_OPEN_WORLD_BOSS_COME_TIME);
    dispatchEvent(AppEvent.EVT_UPDATE_WORLD_BOSS_COME_TIME);
  },
};

/** Announces a boss, a wave of fish, a task or a pause for skills. */
export function onBossComing({ prompt }: Pushed<TablePrompts>): void {
  for (const entry of prompt ?? []) {
    if (announce[entry.type]) announce[entry.type](entry);
    else dispatchEvent(AppEvent.NTF_SHOW_SPE_FISH_COMING, entry.type);
  }
}
