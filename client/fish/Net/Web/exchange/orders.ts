/*
 * Passes responses about addresses and past exchanges on to the dialogs. Missing address fields
 * become empty strings. Records go through the `exchangeRecords` store, which decides whether a
 * page is still shown.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { isRefused, prompt } from '#main/Net/Web/Account/refusal';
import type { Heard } from '#main/Net/wire';
import { KKADDRESSINFO, KKEXCHANGERECORD, KKEXCHANGETELINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { exchangeRecords } from '../../../Models/exchangeRecords.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { Answers } from '../answers.ts';
import type { AddressAnswer, PhoneRegion, Records } from './types.ts';

/** Handles responses about addresses and exchange records. */
export const orderAnswers = {
  getTelPhoneNumInfo({ province, city, phone }: Heard<PhoneRegion>) {
    const found = { province: province ?? '', city: city ?? '', telePhoneNum: phone ?? '' };
    dispatchEvent(AppEvent.NTF_SHOW_TELPHONENUM_ADDRESS, Object.assign(new KKEXCHANGETELINFO(), found));
  },

  getGetAddress(answer: Heard<AddressAnswer>, orderid: string | null) {
    // Success is judged by the presence of an address, not by the code.
    if (!answer.address) return prompt(answer.reason);
    const { address, name, mobile, other } = answer.address;
    const found = { address: address ?? '', name: name ?? '', mobile: mobile ?? '', citySelect: other ?? '' };
    const info = Object.assign(new KKADDRESSINFO(), found);
    // An address requested for an order goes straight to the dialog and isn't stored. Without an
    // order id it replaces the player's address in `HallModel`.
    if (orderid) return dispatchEvent(AppEvent.VIEW_OPEN_EXCHANGE_ADDRESS, info);
    HallModel.userAddressInfo = info;
    dispatchEvent(AppEvent.NTF_GET_ADDRESS_SUCCEED);
  },

  setAddress(answer: Heard, sent: KKADDRESSINFO) {
    const { code } = answer;
    if (!isRefused(answer, '地址设置失败，请重新设置')) prompt('地址设置成功');
    // The result is written into the object that was sent, and before the event, so that a
    // listener holding this object can read it.
    sent.state = code === 0 ? 'saved' : 'refused';
    dispatchEvent(AppEvent.NTF_SET_ADDRESS_ANSWERED);
  },

  getExchangeRecordInfo({ records, reason }: Heard<Records>, page: number) {
    if (!records) {
      // `take` isn't called without records, so the store is told here that the request is over.
      exchangeRecords.giveUp();
      return prompt(reason);
    }
    const rows = records.map(record => Object.assign(new KKEXCHANGERECORD(), record));
    // If the store turns the page down, the dialog must not open or change.
    if (!exchangeRecords.take(page, rows)) return;
    dispatchEvent(AppEvent.NTF_UPDATA_EXCHANGE_RECORD);
    dispatchEvent(AppEvent.VIEW_OPEN_EXCHANGE_RECORD_DETAIL);
  },
} satisfies Answers;
