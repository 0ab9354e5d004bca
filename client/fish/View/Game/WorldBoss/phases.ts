export enum WorldBossState {
  kUnknow = 0,
  kMove = 1,
  kViolent = 2,
  kWeak = 3,
}

/** Size of the sea god in each phase after the first. */
export const SIZES: Record<number, number> = { [WorldBossState.kViolent]: 1.25, [WorldBossState.kWeak]: 1.35 };

export const bossPrefab = (name: string): string => `game/prefabVORN/worldBoss/prefab_${name}`;
