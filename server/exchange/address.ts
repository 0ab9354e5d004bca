import type { Address, PhoneRegion } from '#fish/Net/Web/exchange/types';
import { CharsetUtil } from '#main/Util/CharsetUtil';
import { read } from '../room/sea/files.ts';
import { personal } from '../store/kept.ts';

const LONGEST = 80;

/** The delivery address of a player. It is empty at first. */
export const addressOf = personal('address', (): Address => ({ name: '', mobile: '', address: '', other: '' }));

export const isPhone = CharsetUtil.isValidMobile;

export const isWhole = ({ name, mobile, address, other }: Address): boolean =>
  isPhone(mobile) && [name, address.trim(), other].every(text => text !== '' && text.length <= LONGEST);

/** There is no real phone company, so a region is made up from the first seven digits. */
export function regionOf(phone: string): PhoneRegion {
  const regions = read<{ name: string; children: { name: string }[] }[]>('common/dataVORN/cityAddr');
  const block = Number(phone.slice(0, 7));
  const { name: province, children } = regions[block % regions.length];
  return { phone, province, city: children[block % children.length].name };
}
