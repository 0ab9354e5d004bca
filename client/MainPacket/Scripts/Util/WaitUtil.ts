import type { Prefab } from '#engine';
import { LOGIN_PREFAB } from '../Core/BaseRes.ts';
import { CommonUtil } from './CommonUtil.ts';

/** Loaded once; every scene's host makes its own layer from it. */
export const WaitUtil = {
  waitLayer: null as Prefab | null,

  init(): void {
    WaitUtil.waitLayer = null;
    CommonUtil.loadPrefab(LOGIN_PREFAB.WAITING_LAYER, prefab => {
      WaitUtil.waitLayer = prefab;
    });
  },
};
