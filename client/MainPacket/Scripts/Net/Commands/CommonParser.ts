import { CommonUtil } from '../../Util/CommonUtil.ts';

type Source = object | null | undefined;

const field = (from: Source, key: string): unknown => (from as Record<string, unknown> | null | undefined)?.[key];

/** Takes over the fields that the record knows; what is missing keeps the record's default. */
export function fill<T extends object>(record: T, source: Source): T {
  for (const key of Object.keys(record)) CommonUtil.safeAssignment(record, key, field(source, key));
  return record;
}

/** Fields of an answer; what is missing or of another type gives the default. */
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
