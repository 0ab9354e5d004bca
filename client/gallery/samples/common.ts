/*
 * Puts the shared controls, award icons and dialogs into sample states. Most entries come from
 * small functions that take the values to show and return a function for the node, which finds its
 * component and calls it. The bubble samples differ: they drop the node they were given and put a
 * new award icon directly under the scene root.
 */
import { instantiate, type Node, type Prefab, resources, scene } from '#engine';
import { CommonAwardItem } from '#fish/Common/Awards/CommonAwardItem';
import { GetAwardView } from '#fish/Common/Awards/GetAwardView';
import { CommonConfirmDlg } from '#fish/Common/CommonConfirmDlg';
import { CheckBox } from '#fish/Common/Controls/CheckBox';
import { CustomSlider } from '#fish/Common/Controls/CustomSlider';
import { MoneyBar } from '#fish/Common/Controls/MoneyBar';
import { PromptTimeTextBar } from '#fish/Common/PromptTimeTextBar';
import { GameConfig } from '#fish/Config/GameConfig';
import type { PropInfo } from '#fish/Config/rows';
import { type AwardMap, ENUM_CONFIRM_DLG_TYPE, KKAWARD, MONEYBARBGTYPE, MONEYICON } from '#fish/Core/AppDef';
import props from '../../resources/common/dataVORN/fishProp.json';
import type { Samples } from '../main.ts';

// Runs when the module is imported, before any sample function can be called, so the samples here
// do not wait for GameConfig.init.
GameConfig.propInfo = props as PropInfo[];

const money = (background: MONEYBARBGTYPE, icon: MONEYICON, amount: number, plus: boolean) => (node: Node) => {
  const bar = node.get(MoneyBar)!;
  bar.refresh(background, icon, plus);
  bar.setMoneyNum(amount);
};

const award = (key: string, value: number) => (node: Node) => {
  // These values are copied over a new KKAWARD, which supplies the fields not named here. The
  // bubble samples reuse this and then call onClick on the same icon.
  const shown = { key, value, bShowArm: true, bShowName: true, bTouch: true };
  node.get(CommonAwardItem)!.refresh(Object.assign(new KKAWARD(), shown));
};

const awards = (map: AwardMap) => (node: Node) => node.get(GetAwardView)!.show(map);

const periods =
  (open = false) =>
  (node: Node) => {
    const box = node.get(CheckBox)!;
    box.refresh(['第1期', '第2期', '第3期', '第4期', '第5期'], 4, () => {});
    // Opens the list by calling the click handler itself. It has to follow refresh, which supplies
    // the five entries.
    if (open) box.selectNumBtnClick();
  };

/** An award whose bubble is open. */
const tip = (x: number, y: number) => (node: Node) => {
  // The icon is added, placed and filled before onClick opens its bubble. The two variants use
  // different positions, one of them further towards a corner, to show the bubble in both places.
  resources.load<Prefab>('prefab/common/prefab_common_award_icon', 'prefab', (_, prefab) => {
    const cell = instantiate(prefab!);
    scene.root.add(cell).setPosition(x, y);
    award('whg', 3)(cell);
    cell.get(CommonAwardItem)!.onClick();
  });
  // Does not wait for the load. The callback uses only the scene root and never this node, so it
  // works whichever happens first. It also means that removing the sample's node does not remove
  // the icon.
  node.destroy();
};

export default {
  'prefab/common/prefab_money_bar': {
    hall: money(MONEYBARBGTYPE.kBgHall, MONEYICON.kBean, 1258600, true),
    cards: money(MONEYBARBGTYPE.kBgHall, MONEYICON.kFoCard, 366, true),
    luck: money(MONEYBARBGTYPE.kBgShop, MONEYICON.kLuck, 12, false),
    coins: money(MONEYBARBGTYPE.kBgUserCenter, MONEYICON.kCoin, 88, true),
  },
  'prefab/common/prefab_common_award_icon': {
    common: award('fc', 5),
    turret: award('vh7', 1),
    warhead: award('whg', 2),
    ticket: award('ec', 123456),
  },
  'prefab/common/prefab_activity_tip': { above: tip(500, 300), corner: tip(1200, 600) },
  'prefab/common/prefab_get_award_view': {
    few: awards({ b: 20000, fc: 5, o: 66, vh7: 1 }),
    many: awards({ b: 20000, fc: 5, o: 66, vh7: 1, whg: 3, ec: 120, sc: 2, lc: 8 }),
  },
  'prefab/common/prefab_check_box': { closed: periods(), open: periods(true) },
  'prefab/common/prefab_custom_slider': node => {
    node.get(CustomSlider)!.percent = 40;
  },
  'prefab/common/prefab_time_prompt_text_bar': node =>
    node.get(PromptTimeTextBar)!.refreshView('您已长时间未发射炮弹，即将离开房间', 30),
  'prefab/common/prefab_day_common_confirm_dlg': {
    shop: node => {
      // Product 1 is asked for by a string index, while the amount and the activity id are
      // numbers.
      const question = { type: ENUM_CONFIRM_DLG_TYPE.kActiveNewYearShop, money: 20, index: '1', amount: 1, activityid: 1 };
      node.get(CommonConfirmDlg)!.refreshView(question);
    },
    // Leaves the dialog as the prefab builds it, without a refresh.
    plain: () => {},
  },
} satisfies Samples;
