import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import { KKTASKINFO } from '#fish/Core/AppDef';
import { AppEvent } from '#fish/Core/AppEvent';
import { GameModel } from '#fish/Models/GameModel';
import { RoomTopTask } from '#fish/View/Game/Task/RoomTopTask';
import { RoomTopTaskAwardItem } from '#fish/View/Game/Task/RoomTopTaskAwardItem';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { Samples } from '../main.ts';

const task =
  (more: Partial<KKTASKINFO>, then: (bar: RoomTopTask) => void = () => {}) =>
  (node: Node): void =>
    GameConfig.init(() => {
      const award = { o: 4, ac: 1 };
      const info = { id: 1, desc: '捕获小丑鱼12只', icon: 'fish121', schedule: 7, target: 12, award, ...more };
      GameModel.topTaskInfo = Object.assign(new KKTASKINFO(), info);
      node.scale = 2;
      const bar = node.get(RoomTopTask)!;
      bar.updateView();
      then(bar);
    });

export default {
  'game/prefabVORN/roomTopTask/prefab_room_top_task': {
    running: task({}),
    award: task({ desc: '使用任意弹头', icon: 'fish0', award: { o: 6, fc: 1, unknown: 2 } }, bar => bar.onClick()),
    done: task({ status: 3 }),
    taken: task({ status: 3 }, () => dispatchEvent(AppEvent.NTF_GET_AWARD_TOP_TASK)),
  },
  'game/prefabVORN/roomTopTask/prefab_room_top_task_award_item': node =>
    node.get(RoomTopTaskAwardItem)!.refreshView('common/iconVORN/icon_shell_vorn', 4),
} satisfies Samples;
