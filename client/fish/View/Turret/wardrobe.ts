import { DAY, HOUR } from '#main/Util/DateUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_BATTERY_STATUS, ENUM_GMAE_EXCHANGE_TURRET_FLAG, type KKCHANGETURRETINFO } from '../../Core/AppDef.ts';

const FOR_GOOD = -1;
const { have, noHave, experCard } = ENUM_GMAE_EXCHANGE_TURRET_FLAG;

export const levelOf = ({ type }: KKCHANGETURRETINFO): number => Number(GameConfig.getBatteryLevelByBatteryType(type));

const isOwned = ({ tag, status }: KKCHANGETURRETINFO): boolean =>
  tag === 1 && (status === ENUM_BATTERY_STATUS.using || status === ENUM_BATTERY_STATUS.needUse);

/** The turrets on each tab. */
export const sortIntoTabs = (turrets: KKCHANGETURRETINFO[]): Record<ENUM_GMAE_EXCHANGE_TURRET_FLAG, KKCHANGETURRETINFO[]> => ({
  [have]: turrets.filter(isOwned),
  [noHave]: turrets.filter(({ tag }) => tag === 0),
  [experCard]: turrets.filter(({ packs }) => packs.length).sort((a, b) => levelOf(a) - levelOf(b)),
});

export function validityText(ms: number): string {
  if (ms === FOR_GOOD) return '永久';
  if (ms < HOUR) return '1小时';
  const days = Math.floor(ms / DAY);
  const hours = Math.floor((ms % DAY) / HOUR);
  return `${days ? `${days}天` : ''}${hours ? `${hours}小时` : ''}`;
}

/** The duration of a turret after a card was used. The days of the card are added to the remaining time. */
export function validityAfter(turret: KKCHANGETURRETINFO, days: number): number {
  const held = isOwned(turret) ? turret.remain : 0;
  return days <= 0 || held === FOR_GOOD ? FOR_GOOD : held + days * DAY;
}
