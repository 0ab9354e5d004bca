/*
 * Holds the code and reason that `parseFromJson` reads from an answer, beside two fields it leaves
 * alone.
 */
import { CommonParser } from '../Commands/CommonParser.ts';

/** @unused */
export class WebResult {
  code = 0;
  reason = '';
  contactUrl = '';
  obOption: unknown[] = [];

  /** @unused */
  parseFromJson(answer: object): void {
    this.code = CommonParser.parseNumber(answer, 'code');
    this.reason = CommonParser.parseString(answer, 'reason');
  }
}
