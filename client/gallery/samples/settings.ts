import type { Node } from '#engine';
import { GameConfig } from '#fish/Config/GameConfig';
import type { HelpSection } from '#fish/Config/rows';
import { ENUM_SET_FEEDBACK_TYPE, ENUM_SET_TYPE } from '#fish/Core/AppDef';
import { HelpFishKind } from '#fish/View/Game/Help/HelpFishKind';
import { HelpIllustratedHandBook } from '#fish/View/Game/Help/HelpIllustratedHandBook';
import { HelpView } from '#fish/View/Game/Help/HelpView';
import { bookRows } from '#fish/View/Game/Help/handbook';
import { FeedbackQADlg } from '#fish/View/Hall/Set/FeedbackQADlg';
import { SetView } from '#fish/View/Hall/Set/SetView';
import { OnlineParams } from '#main/OnlineParams';
import help from '../../resources/common/dataVORN/fishFeedback.json';
import type { Sample, Samples } from '../main.ts';

/** Opens the settings. `go` can then select another page. */
const set =
  (go: (dlg: SetView) => void = () => {}): Sample =>
  (node: Node) => {
    GameConfig.feedBackInfo = help as HelpSection[];
    OnlineParams.inReview = false;
    const dlg = node.get(SetView)!;
    dlg.scheduleOnce(() => go(dlg), 0.1);
  };
const feedback = (type: ENUM_SET_FEEDBACK_TYPE): Sample =>
  set(dlg => {
    dlg.onClickSelectButton(ENUM_SET_TYPE.feedback);
    dlg.onClickFeedBackSelectButton(type);
  });

const handbook =
  (go: (book: HelpIllustratedHandBook) => void = () => {}): Sample =>
  node =>
    GameConfig.init(() => {
      const dlg = node.get(HelpView)!;
      dlg.onClickSelectButton(2);
      go(dlg.detailContainer.children[0].get(HelpIllustratedHandBook)!);
    });

export default {
  'prefab/set/prefab_set_view': {
    settings: set(),
    contacts: set(dlg => {
      dlg.effectToggle.init(false);
      dlg.contacts.active = dlg.serviceBtn.active = true;
      dlg.advice.active = false;
    }),
    questions: feedback(ENUM_SET_FEEDBACK_TYPE.abnormal),
    suggestion: feedback(ENUM_SET_FEEDBACK_TYPE.advice),
  },
  'prefab/set/prefab_set_feedback_QA_dlg': node => node.get(FeedbackQADlg)!.init(help[0].content[0]),
  'prefab/help/prefab_help_view': {
    things: () => {},
    fish: handbook(),
    kings: handbook(book => book.list.scrollTo('end')),
    tip: handbook(book => book.onHelpClick(4)),
  },
  'prefab/help/prefab_help_fish_kind': node =>
    GameConfig.init(() => {
      const rows = bookRows(() => {});
      const at = rows.findIndex(({ tip }) => tip === '大黄金鱼');
      node.get(HelpFishKind)!.refresh('大黄金鱼', 6, [...rows[at + 1].data!, ...rows[at + 2].data!]);
    }),
} satisfies Samples;
