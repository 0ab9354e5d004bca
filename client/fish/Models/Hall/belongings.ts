/*
 * Holds the backpack, gift and mail data in plain lists that are searched from the start, so the
 * first match wins. Lookups hand out the stored objects themselves, which is how marking a mail as
 * read also affects the red dot.
 */
import { Model } from '#main/Models/Model';
import type { PropInfo } from '../../Config/rows.ts';
import { KKLIMITINFO, type KKMAIL, type KKMAILSTATUS, type KKPACKINFO, KKRECYCLELIST } from '../../Core/AppDef.ts';
import { Attachment, type Receivers } from '../../Net/Web/mail/types.ts';
import { withFields } from '../fields.ts';

const UNREAD = 0;
const READ = 1;

/** Backpack and mail. */
export class HallBelongings extends withFields(Model, () => ({
  packInfos: [] as KKPACKINFO[],
  presentTimes: 0,
  maxPresentNum: 0,
  presentLimit: new KKLIMITINFO(),
  /** The player who was found as the receiver of a gift. */
  presentInfo: {} as Partial<Receivers>,
  recycleList: new KKRECYCLELIST(),
  mailListInfo: [] as KKMAIL[],
  /** Props that are only known to the server. */
  urlListInfo: [] as PropInfo[],
})) {
  /**
   * The amount replaces the old one: with 5 stored, 3 leaves 3, and 0 removes the entry. A type
   * that isn't in the backpack is ignored, not added.
   */
  updatePackInfosByPropInfo({ type, amount }: { type: number; amount: number }): void {
    const at = this.packInfos.findIndex(pack => pack.productType === type);
    if (at < 0) return;
    if (amount > 0) this.packInfos[at].productAmount = amount;
    else this.packInfos.splice(at, 1);
  }

  findUrlInfo = (type: number): PropInfo | null => this.urlListInfo.find(prop => prop.type === type) ?? null;
  findUrlInfoByKey = (key: string): PropInfo | null => this.urlListInfo.find(prop => prop.key === key) ?? null;

  // ---- mail

  getMailById = (id: number): KKMAIL | null => this.mailListInfo.find(mail => mail.id === id) ?? null;
  getMailStatusById = (id: number): KKMAILSTATUS | null => this.getMailById(id)?.status ?? null;
  setMailStatusById(id: number): void {
    const status = this.getMailStatusById(id);
    // Changes the mail in the list, because the status isn't a copy.
    if (status) status.s = READ;
  }
  /**
   * A mail that was read still counts while its attachment waits.
   */
  isHaveRedRot = (): boolean => this.mailListInfo.some(({ status }) => status.s === UNREAD || status.a === Attachment.waits);
}
