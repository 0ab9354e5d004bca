import { view } from '#engine';
import Strip from '../../prefab/common/prefab_horn';

/** The strip of news, below what hangs at the top edge. */
export const Horn = () => Strip({ x: view.width / 2, y: 628 });
