/*
 * Switches between three pages and shows the counts of the props 'sr' and 'cbp'. A tap only notes
 * the type in `asked` and `wanted` and sends a request; selectType later decides whether that page
 * may still open. The page that opens also determines which of the two counters is visible.
 */
import type { Label } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { TabPages } from '../../../Common/Controls/TabPages.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { ENUM_PIRTRE_TYPE } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { ShipStep, TreasureStep } from '../../../Net/Socket/pirates/types.ts';

const { call, seek, rank } = ENUM_PIRTRE_TYPE;

/**
 * The name becomes part of the prefab's path, as in prefab_pirTre_seek_view. `ask` is a function,
 * so the request is only sent when it is called.
 */
const PAGES: Record<ENUM_PIRTRE_TYPE, { name: string; ask(): void }> = {
  [call]: { name: 'call', ask: () => dispatchEvent(AppEvent.REQ_PIRATE_SHIP, { a: ShipStep.list }) },
  [seek]: { name: 'seek', ask: () => dispatchEvent(AppEvent.REQ_TREASURE_MAP, { a: TreasureStep.open }) },
  [rank]: { name: 'rank', ask: () => dispatchEvent(AppEvent.WEB_GET_TREASURE_RANK_LIST) },
};

/** Pirate ships, treasure map and ranking. A tap on a tab sends a request, and the response opens the page. */
export class PirateTreasureDlg extends BaseDialog {
  pages!: TabPages;
  rudders!: Label;
  pieces!: Label;
  /** Tabs that are waiting for a response. Only the last one opens. */
  private asked: ENUM_PIRTRE_TYPE[] = [];
  private wanted: ENUM_PIRTRE_TYPE | null = null;

  override onLoad(): void {
    super.onLoad();
    hearWhileAlive(this, {
      NTF_UPDATE_PROP: () => this.onUpdateProp(),
      // Asks again for the page that is open, if there is one.
      NTF_CAUGHT_UP: () => this.pages.chosen !== null && PAGES[this.pages.chosen as ENUM_PIRTRE_TYPE].ask(),
    });
    this.onUpdateProp();
  }
  override start(): void {
    // If selectType has already opened a page, the default page must not replace it.
    if (this.pages.chosen === null) this.selectType(call);
  }

  onUpdateProp(): void {
    this.rudders.text = String(HallModel.getMyPropNum('sr'));
    this.pieces.text = String(HallModel.getMyPropNum('cbp'));
  }

  selectType(type: ENUM_PIRTRE_TYPE): void {
    // After taps on seek and then rank, `wanted` is rank, so selectType(seek) opens nothing and
    // selectType(rank) opens its page. A type that nobody asked for opens at once.
    const isLeft = this.asked.includes(type) && type !== this.wanted;
    this.asked = this.asked.filter(one => one !== type);
    if (!isLeft) this._createContent(type);
  }
  private _createContent(type: ENUM_PIRTRE_TYPE): void {
    // The parent of each label is switched, which hides everything around the number too. The
    // ranking shows neither counter.
    this.rudders.node.parent!.active = type === call;
    this.pieces.node.parent!.active = type === seek;
    this.pages.choose(type);
    this.pages.show(`game/prefabVORN/pirateTreasure/prefab_pirTre_${PAGES[type].name}_view`);
  }

  _onClickSelectButton(type: ENUM_PIRTRE_TYPE): void {
    if (type === this.pages.chosen) return;
    this.pages.tabs[type]!.setEnable(true);
    this.wanted = type;
    this.asked.push(type);
    PAGES[type].ask();
  }
}
