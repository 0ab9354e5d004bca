import { CommonUtil } from '../../Util/CommonUtil.ts';

type Source = object | null | undefined;

const field = (from: Source, key: string): unknown => (from as Record<string, unknown> | null | undefined)?.[key];

/** Copies the fields that exist in `record`. Missing ones keep their default. */
export function fill<T extends object>(record: T, source: Source): T {
  for (const key of Object.keys(record)) CommonUtil.safeAssignment(record, key, field(source, key));
  return record;
}

/** Reads fields of a response. If one is missing or has another type, the default is returned. */
export const CommonParser = {
  /** @unused */
  parseAny(from: Source, key: string, otherwise: any = {}): any {
    const value = field(from, key);
    return value === undefined ? otherwise : value;
  },
  parseNumber(from: Source, key: string, otherwise = 0): number {
    const value = field(from, key);
    return typeof value === 'number' ? value : otherwise;
  },
  /** @unused */
  parseBoolean(from: Source, key: string, otherwise = false): boolean {
    const value = field(from, key);
    return typeof value === 'boolean' ? value : otherwise;
  },
  parseString(from: Source, key: string, otherwise = ''): string {
    const value = field(from, key);
    return typeof value === 'string' ? value : otherwise;
  },
};
