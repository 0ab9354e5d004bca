import { existsSync, readFileSync } from 'node:fs';
import type { FishRow, GameData, Path, Skin } from './data.ts';

/** The files that the client plays with, written by hand or generated; the server keeps no copy. */
const ROOTS = ['../../client/resources/', '../../generated/resources/'].map(path => new URL(path, import.meta.url));

function read(path: string) {
  const file = ROOTS.map(root => new URL(`${path}.json`, root)).find(one => existsSync(one));
  if (!file) throw new Error(`${path}.json is missing: npm run assets generates it`);
  return JSON.parse(readFileSync(file, 'utf8'));
}

const Attribute = { pierce: 3, rate: 4, shadow: 5, charge: 8, sides: 9 } as const;

interface Attributes {
  attr_type: number;
  attr_param: number;
  attr_once_consume: number;
}

export function readGameData(): GameData {
  const fish: Record<number, FishRow> = read('common/dataVORN/fish');
  const turrets: { batterys: { battery_id: number; battery_attr: number[] }[]; attributes: Attributes[] } =
    read('common/dataVORN/fishBattery');
  const formations = [1, 2].map(n => read(`common/dataVORN/fishArray_${n}`) as Record<string, number[]>);
  const paths = new Map<number, Path>();

  return {
    fish: type => fish[type],
    path(id) {
      if (!paths.has(id)) paths.set(id, read(`game/dataVORN/path/path${id}`));
      return paths.get(id);
    },
    formation: kind => formations[kind === 4 ? 0 : 1]!,
    skin(battery): Skin {
      const own = turrets.batterys.find(one => one.battery_id === battery)?.battery_attr ?? [];
      const attributes = own.map(index => turrets.attributes[index]!);
      const value = (...types: number[]) => attributes.find(one => types.includes(one.attr_type))?.attr_param ?? 0;
      return {
        cost: attributes.reduce((product, one) => product * one.attr_once_consume, 1),
        shadows: value(Attribute.shadow),
        sides: value(Attribute.sides),
        pierces: value(Attribute.pierce),
        rate: value(Attribute.rate, Attribute.charge),
      };
    },
  };
}
