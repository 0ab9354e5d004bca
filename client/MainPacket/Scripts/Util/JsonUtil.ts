/*
 * Reads and writes JSON, where missing text gives an empty object and null gives an empty text.
 */
import { parseJson, toJson } from '#platform';

export const JsonUtil = {
  parse: (text?: string | null): any => (text ? parseJson(text) : {}),
  stringify: (value?: unknown): string => (value == null ? '' : toJson(value)),
};
