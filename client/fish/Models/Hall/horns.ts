import { Model } from '#main/Models/Model';
import { ENUM_HORN_TYPE } from '../../Core/AppDef.ts';
import type { Horn } from '../../Net/Socket/game/types.ts';
import { withFields } from '../fields.ts';

/** A message for the news strip. */
export interface HornLine {
  type: ENUM_HORN_TYPE;
  /** Seconds without a message after this one. */
  interval: number;
  content: Horn['content'];
}

/** Types of messages, starting with the most important. Each type waits until there are none of the previous types. */
const HORNS = [
  ENUM_HORN_TYPE.STOP_SERVER,
  ENUM_HORN_TYPE.SYSTEM_NOTICE,
  ENUM_HORN_TYPE.CATCH_FISH,
  ENUM_HORN_TYPE.PP_AWARD,
  ENUM_HORN_TYPE.ACTIVITY_AWARD,
];
const OLD_LINES = 10;

/** Messages that wait for the news strip. */
export class HallHorns extends withFields(Model, () => ({
  _horns: new Map(HORNS.map(type => [type, [] as HornLine[]])),
})) {
  addHorn(type: ENUM_HORN_TYPE, line: HornLine): void {
    const lines = this._horns.get(type);
    lines?.splice(0, lines.length - OLD_LINES);
    lines?.push(line);
  }
  getHorn(): HornLine | null {
    for (const type of HORNS) {
      const line = this._horns.get(type)?.shift();
      if (line) return line;
    }
    return null;
  }
}
