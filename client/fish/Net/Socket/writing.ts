import type { KKUSERINFO } from '#main/Core/BaseDef';
import { AccountModel } from '#main/Models/AccountModel';
import { GameModel } from '../../Models/GameModel.ts';

export const isMe = (userId: number): boolean => userId === AccountModel.myId;

/** Updates numbers of a record. Missing or damaged ones are ignored, so that they can't delete what a player owns. */
export function write<T extends object>(record: T | null | undefined, numbers: { [K in keyof T]?: unknown }): void {
  if (!record) return;
  for (const [key, number] of Object.entries(numbers)) if (Number.isFinite(number)) Object.assign(record, { [key]: number });
}

/** Updates the player's totals, both in the account and at the table. */
export function writeMine(totals: { [K in keyof KKUSERINFO]?: unknown }): void {
  write(GameModel.userList.get(AccountModel.myId)?.userInfo, totals);
  write(AccountModel.myUserInfo, totals);
}

/** Updates a player's total of chips. */
export function setChips(userId: number, chip: number | undefined): void {
  write(GameModel.userList.get(userId)?.userInfo, { chip });
  if (isMe(userId)) write(AccountModel.myUserInfo, { chip });
}
