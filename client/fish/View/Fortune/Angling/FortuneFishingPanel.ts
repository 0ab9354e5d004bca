/*
 * Connects the rod list, the fishing sites and the daily free rod with the data in `HallModel`.
 * Rod items and sites are created once on load and afterwards only refreshed by notifications. The
 * selected rod lives here: a rod item reports a tap through its callback, and a site asks the
 * panel to cast, which sends the request with that rod. The panel also tells the guide which
 * control its hand should point at.
 */
import { type Button, Component, type Label, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { make, type Template } from '../../../Common/template.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { KKRECORDWEBDATA } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import type { GuideStep } from '../../NewPlayerGuide/hand.ts';
import { FortuneFishingRodSelectItem } from './FortuneFishingRodSelectItem.ts';
import { FortuneFishingSites } from './FortuneFishingSites.ts';
import { anglingGuide, CAST, endStage, WELFARE } from './guide.ts';
import { RODS } from './rods.ts';

const [BAMBOO] = RODS;

/** The angling garden, with the rods on the left and the fishing sites next to them. */
export class FortuneFishingPanel extends Component {
  dayFreeBtn!: Button;
  dayFreeBtnTxt!: Label;
  dayFreeRedDot!: Node;
  rodSelectBtn!: Template;
  rodSelectBtnLayout!: Node;
  fishingSitesLayout!: Node;
  fishingSitesPrefab!: Template;
  private rodSelectBtnGroup: FortuneFishingRodSelectItem[] = [];
  private fishingItemTab: FortuneFishingSites[] = [];
  private curSelectRod: string = BAMBOO;

  override onLoad(): void {
    super.onLoad();
    // `RODS` runs from the simplest to the best, so this selects the simplest rod that the player
    // owns. A player with only `frs` and `frg` starts with `frs`, and one without rods with `frb`.
    this.curSelectRod = RODS.find(rod => HallModel.getMyPropNum(rod) > 0) ?? BAMBOO;
    this.rodSelectBtnGroup = RODS.map(rod => this.addRod(rod));
    // The number of sites is fixed here. `updateView` matches them to the data by index and skips
    // data beyond the last one.
    this.fishingItemTab = HallModel.fishingInfo.sites.map(() => this.addSite());
    hearWhileAlive(this, {
      NTF_UPDATE_HALL_FISHING_LAYER: () => {
        this.updateView();
        anglingGuide.check();
      },
      NTF_UPDATE_PROP: () => this.showRods(),
      NTF_UNFORCE_GUIDE: id => anglingGuide.point(id, step => this.guideTarget(step)),
    });
    // Has to come after the items and sites exist, because it only fills those already in the two
    // arrays.
    this.updateView();
  }
  override start(): void {
    anglingGuide.begin();
  }
  override onDestroy(): void {
    super.onDestroy();
    anglingGuide.end();
  }

  onClickRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_FISHING_RULE);
  }
  onClickOdds(): void {
    dispatchEvent(AppEvent.WEB_GET_FISHING_AWARD_LIST_INFO);
  }
  onClickDayFree(): void {
    endStage(WELFARE);
    dispatchEvent(AppEvent.REQ_FISHING_DAY_FREE);
  }
  onClickRecord(): void {
    dispatchEvent(AppEvent.WEB_GET_FISHING_RECORD_LIST, new KKRECORDWEBDATA());
  }

  private addRod(rod: string): FortuneFishingRodSelectItem {
    const item = this.rodSelectBtnLayout.add(make(this.rodSelectBtn)).get(FortuneFishingRodSelectItem)!;
    item.initView(rod, chosen => {
      // The choice is stored before the redraw, since every item compares its own key with it to
      // show or hide its selection mark.
      this.curSelectRod = chosen;
      this.showRods();
    });
    return item;
  }
  private addSite(): FortuneFishingSites {
    const node = make(this.fishingSitesPrefab);
    this.fishingSitesLayout.add(node);
    return Object.assign(node.get(FortuneFishingSites)!, { throCallBack: (pid: number) => this.cast(pid) });
  }
  private cast(pid: number): void {
    const rod = this.curSelectRod;
    // The number is checked at the moment of casting, because the selected rod may have been used
    // up since it was chosen.
    if (HallModel.getMyPropNum(rod) > 0) dispatchEvent(AppEvent.REQ_USE_FISH_ROD, { pid, rod });
    else dispatchEvent(AppEvent.VIEW_OPEN_LACK_ROD_DLG);
  }

  private updateView(): void {
    const { sites, free } = HallModel.fishingInfo;
    this.showRods();
    for (const [i, site] of sites.entries()) this.fishingItemTab[i]?.updateView(site);
    this.dayFreeBtn.interactable = this.dayFreeRedDot.active = free;
    this.dayFreeBtnTxt.text = free ? '每日福利' : '明日可领';
  }
  private showRods(): void {
    for (const rod of this.rodSelectBtnGroup) rod.updateView(this.curSelectRod);
  }

  private guideTarget(step: GuideStep): Node | undefined {
    // Without a target, `anglingGuide.point` shows no hand.
    if (step === WELFARE) return HallModel.fishingInfo.free ? this.dayFreeBtn.node : undefined;
    const canCast = this.curSelectRod === BAMBOO && HallModel.getMyPropNum(BAMBOO) > 0;
    // `WELFARE` has returned above, so a step other than `CAST` is `COLLECT`. Casting needs an
    // open, empty site and an owned, selected `frb`; collecting takes the first site where `frb`
    // was cast, even if it is still waiting.
    const fits = ({ sitesInfo: { open, info } }: FortuneFishingSites): boolean =>
      step === CAST ? open && !info && canCast : info?.rod === BAMBOO;
    return this.fishingItemTab.find(fits)?.handPlace;
  }
}
