/*
 * Shows the description of one room at a time in a scrolling list. Selecting a tab stores its
 * index, clears the list and builds it again, with the features above and the general limits
 * below. The same index is used for the tabs, the rooms in the model and the features in the
 * config, so all three must be in the same order. The number of feature rows has to be known
 * before anything is placed, because it sets the height of the list and the position of the lower
 * section.
 */
import type { Node, ScrollView } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import type { LabelButton } from '../../../Common/Controls/LabelButton.ts';
import { make, type Template } from '../../../Common/template.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import type { KKROOMINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_HALL_ROOM_MONEY_LIMIT_ICON, FISH_HALL_ROOM_MUL_ICON, FISH_HALL_ROOM_POW_ICON } from '../../../Core/AppRes.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { HallRoomDesItem } from './HallRoomDesItem.ts';
import { HallRoomDesTitle } from './HallRoomDesTitle.ts';

const WIDTH = 810;
const COLUMNS = [180, 600];
/** The centre of the area that is covered by both columns. */
const MIDDLE = WIDTH / 2 + 30;
const NO_LIMIT = -1;

/**
 * A missing limit counts as 0 at the bottom and as unlimited at the top. So 0 without a maximum
 * reads as no limit, 5000 without a maximum reads as at least 5000, and a maximum gives a range
 * even if the minimum is 0.
 */
function beans({ beanLimit: [least = 0, most = NO_LIMIT] }: KKROOMINFO): string {
  const fold = MoneyUtil.getCalculateMoney;
  if (most !== NO_LIMIT) return `游戏豆资产:${fold(least)}-${fold(most)}`;
  return least === 0 ? '无限制' : `游戏豆资产≥${fold(least)}`;
}

/** The features and the requirements of each room. Each room has its own tab. */
export class HallRoomDesView extends BaseDialog {
  leftBtns: LabelButton[] = [];
  contentList!: ScrollView;
  desTitle!: Template;
  desItem!: Template;
  _curSelect = 0;
  /** Number of features per row, and number of rows for the selected room. */
  _rowNum = COLUMNS.length;
  _specialNum = 0;

  override start(): void {
    super.start();
    for (const tab of this.leftBtns) tab.setCallback(i => this.onClickSelectButton(i));
    // Marks the current tab, which is the first one unless another was selected before the start.
    this.leftBtns[this._curSelect]?.setEnable(false);
  }
  refreshView(roomId: number): void {
    const at = HallModel.roomList.findIndex(room => room.room_id === roomId);
    // An unknown room gives -1, which becomes 0 and selects the first tab.
    this.onClickSelectButton(Math.max(at, 0));
  }
  onClickClose(): void {
    dispatchEvent(AppEvent.VIEW_CLOSE_ROOM_DES_LAYER);
  }
  override onClose(): void {
    this.onClickClose();
  }

  onClickSelectButton(i: number): void {
    // The old tab is enabled before the new one is disabled. If both are the same tab, the
    // opposite order would leave the selected tab enabled.
    this.leftBtns[this._curSelect]?.setEnable(true);
    this.leftBtns[i]?.setEnable(false);
    this._curSelect = i;
    this.contentList.content.destroyChildren();
    this.contentList.scrollTo('start');
    this.showContent();
  }

  private showContent(): void {
    const features = GameConfig.roomFeaturesDes[this._curSelect] ?? [];
    // Five features in two columns need 3 rows, which makes the list 420 + 360 = 780 high.
    this._specialNum = Math.ceil(features.length / this._rowNum);
    this.contentList.content.setSize(WIDTH, features.length ? 420 + 120 * this._specialNum : 450);
    this.showRoomDescription();
    if (features.length) this.showRoomFeaturesDes();
  }
  private showRoomDescription(): void {
    const room = HallModel.roomList[this._curSelect];
    const title = this.addTitle('房间说明');
    // Leaves space for the features above. With 3 rows and a title that is 40 high, y is -60 - 330
    // - 30 = -420. Without features, the title is at the top, at -20.
    title.y = this._specialNum ? -1.5 * title.height - 110 * this._specialNum - 30 : -0.5 * title.height;
    // Without data for the room, the title stays and the items are left out.
    if (!room) return;
    const { multiple, power } = room;
    const { y } = title;
    this.addItem(0, y - 100, FISH_HALL_ROOM_MUL_ICON, '倍率范围', `${multiple[0]}倍炮-${multiple.at(-1)}倍炮`);
    this.addItem(1, y - 100, FISH_HALL_ROOM_MONEY_LIMIT_ICON, '游戏豆限制', beans(room));
    this.addItem(0, y - 200, FISH_HALL_ROOM_POW_ICON, '威力范围', `最高威力等级${power.at(-1)}`);
  }
  private showRoomFeaturesDes(): void {
    const title = this.addTitle('房间特色');
    title.y = -title.height / 2;
    // Fills the rows from left to right. The fourth feature has k = 3, so it goes to column 1 of
    // row 1, at y = -127 - 110 = -237.
    for (const [k, { icon, name, des }] of GameConfig.roomFeaturesDes[this._curSelect].entries())
      this.addItem(k % this._rowNum, -127 - 110 * Math.floor(k / this._rowNum), icon, name, des);
  }

  private addTitle(text: string): Node {
    const title = this.contentList.content.add(make(this.desTitle));
    title.get(HallRoomDesTitle)?.setTitle(text);
    title.x = MIDDLE;
    return title;
  }
  private addItem(column: number, y: number, icon: string, name: string, text: string): void {
    const item = this.contentList.content.add(make(this.desItem));
    item.get(HallRoomDesItem)?.updateView(icon, name, text);
    item.setPosition(COLUMNS[column], y);
  }
}
