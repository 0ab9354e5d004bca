import { type Prefab, timers } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';

/** Milliseconds until a part that failed to load is requested again. */
const PAUSE = 3000;

/** Loads a part that the room needs for the whole visit. If that fails, it tries again, as long as `wanted` returns true. */
export function loadNeeded(path: string, wanted: () => boolean, arrived: (prefab: Prefab) => void): void {
  const tryAgain = (): void => {
    if (wanted()) loadNeeded(path, wanted, arrived);
  };
  const take = (prefab: Prefab): void => {
    if (wanted()) arrived(prefab);
  };
  CommonUtil.loadPrefab(path, take, false, () => timers.after(PAUSE, tryAgain));
}
