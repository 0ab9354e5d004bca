import { call, isValid, type Node, resources, sequence, Ticket, wait } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { takeLateTaps } from '#main/Common/lateTaps';
import { AppProfile } from '#main/Core/AppProfile';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { type AwardMap, KKAWARD } from '../../Core/AppDef.ts';
import { FISH_MUSIC_GET_PROPS } from '../../Core/AppRes.ts';
import { GameModel } from '../../Models/GameModel.ts';
import { HallModel } from '../../Models/HallModel.ts';
import { SuddenView } from '../SuddenView.ts';
import { make, type Template } from '../template.ts';
import { CommonAwardItem } from './CommonAwardItem.ts';

const PAGE = 6;
/** Distance between the centres of two cells. */
const PITCH = 164;
const NEXT_PAGE = 1;

function add(map: AwardMap, more: AwardMap): AwardMap {
  const sum = { ...map };
  for (const [key, amount] of Object.entries(more)) sum[key] = (sum[key] ?? 0) + amount;
  return sum;
}

/**
 * Shows the awards that the player has just received, up to six per page. Events that wait for this dialog are sent when it
 * closes.
 */
export class GetAwardView extends BaseDialog {
  itemContainer!: Node;
  itemPrefab!: Template;
  private awards: KKAWARD[] = [];
  private page: KKAWARD[] = [];
  private shown = 0;
  private pages = new Ticket();
  private map: AwardMap | null = null;
  /** The open pop-up. The next award replaces it. */
  private static current: GetAwardView | null = null;

  override onLoad(): void {
    super.onLoad();
    MusicUtil.playEffectMusic(FISH_MUSIC_GET_PROPS);
  }
  show(map: AwardMap | null): void {
    const { current } = GetAwardView;
    GetAwardView.current = this;
    // the player has had no time to see the awards of the pop-up that this one replaces
    this.map = current?.map ? add(current.map, map ?? {}) : map;
    if (GameModel.awardTaskInfo === map) GameModel.awardTaskInfo = this.map;
    this.awards = Object.entries(this.map ?? {})
      .filter(([, value]) => value > 0)
      .map(([key, value]) => Object.assign(new KKAWARD(), { key, value, bShowArm: true, bShowName: true }));
    this.showPage();
  }
  override onDestroy(): void {
    super.onDestroy();
    if (GetAwardView.current === this) GetAwardView.current = null;
    // a newer pop-up may already have set its own awards
    if (GameModel.awardTaskInfo === this.map) GameModel.awardTaskInfo = null;
    // if the dialog was removed together with the hall because the player went to a table, it is shown again there
    if (this.node.parent) GameModel.awardTaskInfo ??= this.map;
  }
  override initTouchEvent(): void {
    // added before the listener of the base class, which stops the event
    this.node.on('end', this.onTouchEnd, this);
    super.initTouchEvent();
  }

  onTouchEnd(): void {
    if (!this.awards.length) {
      this.onClose();
      return;
    }
    this.node.stop(NEXT_PAGE);
    this.showPage();
  }
  override onClose(): void {
    GetAwardView.current = null;
    HallModel.checkPopEvent();
    super.onClose();
  }

  private showPage(): void {
    this.page = this.awards.splice(0, PAGE);
    this.shown = 0;
    this.node.get(SuddenView)?.appear();
    this.unschedule(this.addCell);
    this.itemContainer.destroyChildren();
    const mine = this.pages.next();
    resources.withPictures(
      () => {
        for (const { key } of this.page) CommonUtil.loadTexture(GameConfig.getResByPropInfo(GameConfig.getPropInfoByKey(key)));
      },
      () => isValid(this) && mine.current && this.beginPage(),
    );
  }
  /** Starts the timer of the page, after its pictures have loaded. */
  private beginPage(): void {
    if (this.page.length) this.schedule(this.addCell, 0.1, this.page.length);
    const [seconds, next] = this.awards.length ? [2.6, this.showPage] : [3, this.onClose];
    this.node.run(
      sequence(
        wait(seconds),
        call(() => {
          takeLateTaps(this.node);
          next.call(this);
        }),
      ),
      NEXT_PAGE,
    );
  }
  private addCell(): void {
    const award = this.page[this.shown];
    const cell = make(this.itemPrefab);
    cell.x = (this.shown - (this.page.length - 1) / 2) * PITCH;
    this.itemContainer.add(cell);
    cell.get(CommonAwardItem)?.refresh(award);
    if (award.key === 'ec' && AppProfile.isMobileFeeEnabled()) this.itemContainer.y = -9;
    this.shown++;
  }
}
