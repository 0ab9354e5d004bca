import { GameConfig } from '../../../Config/GameConfig.ts';

/** Types of attributes that change the bullets of a turret skin during the speed skill. */
const ATTRIBUTE = { pierce: 3, rapid: 4, blast: 7, charge: 8 } as const;

/** The first attribute of one of these types, with its value. */
function skinAttribute(skin: number, ...kinds: number[]): { kind: number; value: number } | null {
  for (const index of GameConfig.getTurretSkinDataByType(skin)?.battery_attr ?? []) {
    const attribute = GameConfig.turretSkillInfo[index];
    if (attribute && kinds.includes(attribute.attr_type))
      return { kind: attribute.attr_type, value: Number(attribute.attr_param) };
  }
  return null;
}

/** Seconds between two shots during the speed skill. */
export const skillInterval = (skin: number): number =>
  GameConfig.bulletDelTime / (1 + (skinAttribute(skin, ATTRIBUTE.rapid, ATTRIBUTE.charge)?.value ?? 0));

export interface Charge {
  speed: number;
  aoe: number;
  penetration: number;
}

/** The properties of a skin's bullets. */
export function chargeOf(skin: number, speedSkill: boolean): Charge {
  const row = GameConfig.getTurretSkinDataByType(skin);
  const speed = row?.bullet_speed ?? GameConfig.bulletSpeed;
  if (!speedSkill) return { speed, aoe: 0, penetration: 0 };
  const extra = skinAttribute(skin, ATTRIBUTE.blast, ATTRIBUTE.pierce);
  return {
    speed: speed * (row?.attached_bullet_speed || 1),
    aoe: extra?.kind === ATTRIBUTE.blast ? extra.value : 0,
    penetration: extra?.kind === ATTRIBUTE.pierce ? extra.value : 0,
  };
}
