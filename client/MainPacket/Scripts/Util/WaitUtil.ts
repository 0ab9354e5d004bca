import type { Prefab } from '#engine';
import { LOGIN_PREFAB } from '../Core/BaseRes.ts';
import { CommonUtil } from './CommonUtil.ts';

/** Keeps the prefab of the waiting layer, from which each scene creates its own. */
export const WaitUtil = {
  waitLayer: null as Prefab | null,

  init(): void {
    WaitUtil.waitLayer = null;
    CommonUtil.loadPrefab(LOGIN_PREFAB.WAITING_LAYER, prefab => {
      WaitUtil.waitLayer = prefab;
    });
  },
};
