import { relatives } from './families.ts';
import { unpackPath } from './swimPaths.ts';

const written = import.meta.glob(['./**/*.tsx', './**/*.json', './**/*.figure.ts', '!./**/*.test.tsx', '!./kit/**']);
/** Regions and formations, which a script writes into the same layout. */
const generated = import.meta.glob('../../generated/resources/common/**/*.json');
/** Swim paths, which the build packs. */
const paths = import.meta.glob<string>('../../generated/resources/game/**/*.json', { import: 'default' });

const inLayout = (file: string): string => file.replace('../../generated/resources/', './');

/** Everything that is loaded by path: scenes, prefabs and data. Building blocks of prefabs (`kit/`) are imported instead. */
export const modules: Record<string, () => Promise<unknown>> = {
  ...relatives,
  ...written,
  ...Object.fromEntries(Object.entries(generated).map(([file, load]) => [inLayout(file), load])),
  ...Object.fromEntries(
    Object.entries(paths).map(([file, load]) => [inLayout(file), async () => ({ default: unpackPath(await load()) })]),
  ),
};
