import type { EventName, Events } from '#main/Event/EventTable';
import type { MainLayer } from '../../MainLayer.ts';

type Routes = { [K in EventName]?: (room: MainLayer, data: Events[K]) => void };

/** The events of the room and what each leads to. */
export const routes: Routes = {
  NTF_SHOW_GAME_FIRE_GUIDE: room => {
    if (!room.fireGuideLayer) return;
    room.fireGuideLayer.active = true;
    room.guide.refreshView?.();
  },
  NTF_HIDE_GAME_FIRE_GUIDE: room => {
    if (room.fireGuideLayer) room.fireGuideLayer.active = false;
  },
};
