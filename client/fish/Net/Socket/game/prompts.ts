import { dispatchEvent } from '#main/Event/EventWrapper';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';

/** What the table announces, by type; any other type is a special fish with its banner. */
const announce: Record<number, (entry: any) => void> = {
  0: ({ boss }) => dispatchEvent(AppEvent.NTF_BOSS_COMING, boss),
  1: () => dispatchEvent(AppEvent.NTF_FISHTIDE_COMING),
  2: () => dispatchEvent(AppEvent.NTF_TASK_COMING),
  3: ({ ban }) => {
    GameModel.isMoratorium = true;
    dispatchEvent(AppEvent.NTF_OPEN_FISH_MORATORIUM, ban);
  },
  4: () => dispatchEvent(AppEvent.NTF_MUTI_FISH_COMING),
  5: ({ time }) => dispatchEvent(AppEvent.NTF_SHOW_TEAM_ROOM_LEAVE_WARNING, time),
  6: ({ refresh }) => {
    GameModel.showBossTime = refresh;
    dispatchEvent(AppEvent.NTF_OPEN_BOSS_COME_TIME);
    dispatchEvent(AppEvent.EVT_UPDATE_BOSS_COME_TIME);
  },
  14: ({ boss }) => {
    GameModel.worldBossTime = boss;
    dispatchEvent(AppEvent.NTF_OPEN_WORLD_BOSS_COME_TIME);
    dispatchEvent(AppEvent.EVT_UPDATE_WORLD_BOSS_COME_TIME);
  },
};

/** A boss, a tide, a task or a ban is on its way. */
export function onBossComing({ prompt }: { prompt?: { type: number }[] }): void {
  for (const entry of prompt ?? []) {
    if (announce[entry.type]) announce[entry.type](entry);
    else dispatchEvent(AppEvent.NTF_SHOW_SPE_FISH_COMING, entry.type);
  }
}
