import { relatives } from './families.ts';

const written = import.meta.glob(['./**/*.tsx', './**/*.json', './**/*.figure.ts', '!./**/*.test.tsx', '!./kit/**']);
/** Swim paths and regions, which a script writes into the same layout. */
const generated = import.meta.glob('../../generated/resources/**/*.json');

/** Everything that is loaded by path: scenes, prefabs and data. Building blocks of prefabs (`kit/`) are imported instead. */
export const modules: Record<string, () => Promise<unknown>> = {
  ...relatives,
  ...written,
  ...Object.fromEntries(
    Object.entries(generated).map(([file, load]) => [file.replace('../../generated/resources/', './'), load]),
  ),
};
