import { existsSync, readFileSync } from 'node:fs';
import { type Formation, formationFile } from '#fish/Core/Def/tides';
import type { FishRow, GameData, Path, Skin } from './data.ts';

/** Folders with the client's data files. The server reads the same files. */
const ROOTS = ['../../../client/resources/', '../../../generated/resources/'].map(path => new URL(path, import.meta.url));

const files = new Map<string, unknown>();

export function read<T>(path: string): T {
  if (!files.has(path)) {
    const file = ROOTS.map(root => new URL(`${path}.json`, root)).find(one => existsSync(one));
    if (!file) throw new Error(`${path}.json is missing: npm run assets generates it`);
    files.set(path, JSON.parse(readFileSync(file, 'utf8')));
  }
  return files.get(path) as T;
}

const Type = { frost: 1, pierce: 3, rate: 4, shadow: 5, fate: 6, charge: 8, sides: 9, alchemy: 10 } as const;

interface Attribute {
  attr_type: number;
  attr_param: number | [number, number][];
  attr_once_consume: number;
}

interface Turrets {
  batterys: { battery_id: number; battery_attr: number[] }[];
  attributes: Attribute[];
}

function skin(battery: number): Skin {
  const { batterys, attributes } = read<Turrets>('common/dataVORN/fishBattery');
  const own = (batterys.find(one => one.battery_id === battery)?.battery_attr ?? []).map(index => attributes[index]!);
  const param = (...types: number[]) => own.find(one => types.includes(one.attr_type))?.attr_param;
  const value = (...types: number[]) => Number(param(...types) ?? 0);
  const alchemy = param(Type.alchemy);
  return {
    cost: own.reduce((product, one) => product * one.attr_once_consume, 1),
    shadows: value(Type.shadow),
    sides: value(Type.sides),
    pierces: value(Type.pierce),
    rate: value(Type.rate, Type.charge),
    trick: { fate: value(Type.fate) > 0, frost: value(Type.frost), ...(Array.isArray(alchemy) && { alchemy }) },
  };
}

export const gameFiles: GameData = {
  fish: type => read<Record<number, FishRow>>('common/dataVORN/fish')[type],
  path: id => read<Path>(`game/dataVORN/path/path${id}`),
  formation: type => {
    const file = formationFile(type);
    return file ? read<Formation>(file) : {};
  },
  skin,
};
