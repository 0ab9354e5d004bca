/** Everything that is loaded by path: scenes, prefabs and data. Building blocks of prefabs (`kit/`) are imported instead. */
export const modules = import.meta.glob(['./**/*.tsx', './**/*.json', './**/*.figure.ts', '!./**/*.test.tsx', '!./kit/**']);
