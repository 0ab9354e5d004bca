// Icons of features that the player has just unlocked.
import { icon } from '../draw/icons.ts';
import { anvil } from '../draw/props.ts';
import { disc } from '../draw/svg.ts';
import { each, pic, recipes } from '../recipe.ts';

/**
 * Returns a function, so that these entries can be called just like the anvil's.
 */
const sign = (name: string) => () => icon(name, 68, 68, 112);
/**
 * The keys become part of the file names: pow gives funcUnlock_flag_pow_icon. Renaming a key
 * renames its picture.
 */
const SIGNS = { mul: () => anvil(68, 68, 54), pow: sign('fire'), daily_task: sign('clipboard'), emoji: sign('red-heart') };

export default recipes(
  each(Object.entries(SIGNS), ([name, draw]) => [
    `common/funcUnlockGuideVORN/funcUnlock_flag_${name}_icon`,
    pic(136, 136, () => disc(68, 68, 66, 'url(#glowY)') + draw()),
  ]),
);
