import { resources } from '#engine';
import { LOGIN_PREFAB } from '#main/Core/BaseRes';
import { WAITING_LAYER } from '#main/Util/WaitUtil';
import { PREFAB } from '../Core/AppRes.ts';

/** Views that report network problems. They are loaded at the start, because they can't be loaded without a network. */
export const FAILURE_VIEWS = [
  PREFAB.RECONNECT_LAYER,
  LOGIN_PREFAB.LOGIN_TIP,
  LOGIN_PREFAB.PROMPT_BAR,
  WAITING_LAYER,
  LOGIN_PREFAB.COMMON_ERROR,
  LOGIN_PREFAB.COMMONTIP,
  LOGIN_PREFAB.ACCOUNT_COMMON_TIP,
];

/** Loads these views. `done` gets the first error after all of them have been tried. */
export function loadFailureViews(done: (error: Error | null) => void): void {
  let left = FAILURE_VIEWS.length;
  let failure: Error | null = null;
  for (const path of FAILURE_VIEWS)
    resources.load(path, 'prefab', error => {
      failure ??= error;
      if (--left === 0) done(failure);
    });
}
