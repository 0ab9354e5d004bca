/*
 * Shows the state of one site and turns taps into requests. `updateView` takes new data and picks
 * the closed, free or waiting container, while `update` refreshes what depends on the remaining
 * time. Casting is left to the owner through `throCallBack`, because a site does not know the
 * selected rod. Collecting is handled here, including the lures that it costs to end the wait
 * early.
 */
import { type Armature, Component, isValid, type Label, type Node, view } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { DateUtil } from '#main/Util/DateUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { prompt } from '../../../Common/prompt.ts';
import { propName } from '../../../Common/propLooks.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { FISHINGSITES } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { CAST, COLLECT, endStage } from './guide.ts';
import { luresFor, RODS } from './rods.ts';

/**
 * The known rods have a picture under a fixed path; any other key is looked up in the
 * configuration.
 */
const pictureOf = (rod: string): string =>
  RODS.some(known => known === rod) ? `fortune/angling/${rod}` : GameConfig.getResByPropInfo({ key: rod });

/** A fishing site: closed, free, waiting for a fish, or ready. `GlobalTimer` counts down the time in its data. */
export class FortuneFishingSites extends Component {
  contentNoOpen!: Node;
  freeContainer!: Node;
  waitContainer!: Node;
  /** Nodes that are only visible before a fish has bitten, or only after that. */
  fishing!: Node;
  ready!: Node;
  rodName!: Label;
  timeLeft!: Label;
  fishLureNum!: Label;
  rod!: Armature;
  /** The position of the buttons, where a guide can point. */
  handPlace!: Node;
  sitesInfo = new FISHINGSITES();
  throCallBack: (site: number) => void = () => {};

  updateView(site: FISHINGSITES): void {
    // Read before `sitesInfo` is replaced. A refresh with the same rod then does not throw it
    // again, and only a changed rod starts the animation.
    const before = this.sitesInfo.info?.rod;
    const cast = site.open ? site.info : null;
    this.sitesInfo = site;
    this.contentNoOpen.active = !site.open;
    this.freeContainer.active = site.open && !cast;
    this.waitContainer.active = !!cast;
    if (cast && cast.rod !== before) this.throwRod(cast.rod);
    this.update();
  }

  override update(): void {
    const { info } = this.sitesInfo;
    if (!info) return;
    // Exactly one of the two is visible: at 0 or below, the site is ready.
    this.fishing.active = info.cd > 0;
    this.ready.active = !this.fishing.active;
    this.timeLeft.text = DateUtil.getHHORSSTimeString(Math.ceil(1000 * info.cd));
    this.fishLureNum.text = `x${luresFor(info.cd)}`;
  }

  onClickCast(): void {
    endStage(CAST);
    this.throCallBack(this.sitesInfo.id);
  }
  onClickCollect(): void {
    const { id, info } = this.sitesInfo;
    // Also used before the fish has bitten. With an hour and a half left this is 2, so a player
    // with 1 lure gets the tip instead of the request. At 0 no lures are needed.
    const lures = luresFor(info?.cd ?? 0);
    endStage(COLLECT);
    if (HallModel.getMyPropNum('fl') < lures) dispatchEvent(AppEvent.VIEW_OPEN_FISHING_LURE_TIP, lures);
    else dispatchEvent(AppEvent.REQ_GET_FISHING_AWARD, id);
  }
  onClickSite(): void {
    const { open, info } = this.sitesInfo;
    // Once the time is up, the whole site works like the collect button. Otherwise a tap only
    // explains the state.
    if (open && info && info.cd <= 0) return this.onClickCollect();
    const hint = info ? '钓鱼中……请等待鱼饵上钩!' : '左侧栏选择鱼竿后，点击抛竿即可开始钓鱼';
    const pos = { x: view.width / 2 + 100 * WindowUtil.SCALE_FIT, y: view.height / 2 };
    prompt(open ? hint : '钓鱼位未开放，敬请期待', { pos });
  }

  private throwRod(rod: string): void {
    this.rodName.text = propName(rod);
    CommonUtil.loadTexture(pictureOf(rod), frame => {
      // The texture may arrive after the site was destroyed or got another rod, and must then be
      // dropped.
      if (isValid(this) && this.sitesInfo.info?.rod === rod) this.rod.setPicture('rod', frame);
    });
    this.rod.play('GoFishing_start', 1);
    this.rod.queue('GoFishing_float', 0);
  }
}
