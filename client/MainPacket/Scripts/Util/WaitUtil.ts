import type { Prefab } from '#engine';
import { CommonUtil } from './CommonUtil.ts';

export const WAITING_LAYER = 'start/prefabVORN/prefab_waitingLayer';

/** Keeps the prefab of the waiting layer, from which each scene creates its own. */
export const WaitUtil = {
  waitLayer: null as Prefab | null,

  init(): void {
    WaitUtil.waitLayer = null;
    CommonUtil.loadPrefab(WAITING_LAYER, prefab => {
      WaitUtil.waitLayer = prefab;
    });
  },
};
