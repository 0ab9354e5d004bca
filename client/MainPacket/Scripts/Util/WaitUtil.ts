import type { Prefab } from '#engine';
import { CommonUtil } from './CommonUtil.ts';

/** Loaded once; every scene's host makes its own layer from it. */
export const WaitUtil = {
  waitLayer: null as Prefab | null,

  init(): void {
    WaitUtil.waitLayer = null;
    CommonUtil.loadPrefab('start/prefabVORN/prefab_waitingLayer', prefab => {
      WaitUtil.waitLayer = prefab;
    });
  },
};
