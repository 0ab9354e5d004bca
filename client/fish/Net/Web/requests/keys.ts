import { AccountModel } from '#main/Models/AccountModel';
import type { Keys } from '#main/Net/Web/request';
import { PlatformUtil } from '#main/Util/PlatformUtil';
import type { KKRECORDWEBDATA } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { isIn } from '../../../Models/whereabouts.ts';

type Value = Keys[string];

/** Sends the argument as a parameter with this name. */
export const value =
  (key: string) =>
  (data: string | number): Keys => ({ [key]: data });

/** Sends fields of the argument as parameters with the same names. */
export const fields =
  <N extends string>(...names: N[]) =>
  (data: { [P in N]: Value }): Keys =>
    Object.fromEntries(names.map(name => [name, data[name]]));

/** Sends fields of the argument with other names: parameter → field. */
export const renamed =
  <const M extends Record<string, string>>(names: M) =>
  (data: { [P in M[keyof M]]: Value }): Keys =>
    Object.fromEntries(Object.entries(names).map(([key, name]) => [key, data[name as M[keyof M]]]));

/** Combines the parameters of several functions. */
export const joined =
  <D>(...parts: ((data: D) => Keys)[]) =>
  (data: D): Keys =>
    Object.assign({}, ...parts.map(part => part(data)));

export const safety = (): Keys => ({ safetytoken: AccountModel.safetyToken });

export const verification = (): Keys => ({ verifytoken: AccountModel.verifyToken });
export const device = (): Keys => ({ deviceId: PlatformUtil.getDeviceId() });

export const activity = renamed({ activityid: 'activeId' });
export const recordPage = ({ nPage }: KKRECORDWEBDATA): Keys => ({ page: nPage });

/** Tells the server where gift packs are shown, because rooms have other packs than the hall. */
export function giftPlace(_notify?: boolean | null): Keys {
  if (!isIn('game')) return { position: 1 };
  return { position: 10, roomid: GameModel.getMyRoomId() };
}
