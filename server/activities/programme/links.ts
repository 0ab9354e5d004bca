/*
 * Destinations that activity pages and tasks can link to, each a place in the hall with a value.
 */
import { ENYM_INNER_TYPE } from '#fish/Core/Def/hall';

export const TO_SEA = { link: ENYM_INNER_TYPE.kInnerTypeGame, value: 0 };
export const TO_LUCK_DRAW = { link: ENYM_INNER_TYPE.kInnerTypeRoulette, value: 0 };
export const TO_REAL_NAME = { link: ENYM_INNER_TYPE.kInnerTypeRealName, value: 0 };
export const TO_SEA_GOD = { link: ENYM_INNER_TYPE.kInnerTypeWorldBoss, value: 0 };
