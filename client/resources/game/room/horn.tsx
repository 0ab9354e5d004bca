import { view } from '#engine';
import { centred, Spot } from '#fish/View/Game/Spot';
import Strip from '../../prefab/common/prefab_horn.tsx';

/** Distance from the side of the window that keeps the strip clear of the turrets. */
const CLEAR = 436;

/** The news strip, between the upper turrets. */
export const Horn = () => {
  const fit = Math.min(view.width / 1280, 1);
  const width = Math.min(view.width / fit - 2 * CLEAR, 530);
  const strip = Strip({ x: view.width / 2, y: view.height - 92 * fit, width });
  Spot.of(strip).box = centred(width * fit, 32 * fit);
  return strip;
};
