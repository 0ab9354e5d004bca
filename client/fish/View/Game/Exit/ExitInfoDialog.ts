import { Button, type Label, type Node, scene } from '#engine';
import { BaseDialog } from '#main/Common/BaseDialog';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ExitTip } from './ExitTip.ts';

/** Keys of the props in this dialog, in the order in which they are shown. */
const PROPS = ['c', 'o', 's', 'ec'];

/** Seconds in which another tap doesn't leave again, because the server may need a moment to answer. */
const REST = 3;

/** Shows what the player has won or lost at the table, before leaving. */
export class ExitInfoDialog extends BaseDialog {
  pContainer!: Node;
  /** Chips, shells, points and tickets. */
  moenys: Label[] = [];
  tipDes!: Label;
  resultTip!: () => Node;

  refreshView(): void {
    const { chipInc, conchInc, scoreInc, excardInc } = GameModel.gameEndInfo;
    for (const [i, gain] of [chipInc, conchInc, scoreInc, excardInc].entries())
      if (this.moenys[i]) this.moenys[i].text = gain >= 0 ? `+${gain}` : String(gain);
    if (chipInc > 0) this.tipDes.text = '恭喜您，本次捕鱼大丰收!';
    else this.tipDes.text = chipInc === 0 ? '放松心情，改日再战！' : '再玩一会也许就抓到大鱼啦！';
  }

  /** `number` starts from "1". */
  onClickProp({ target }: { target: Button['node'] }, number: string): void {
    const bubble = this.resultTip();
    bubble.get(ExitTip)?.init(PROPS[Number(number) - 1], target.toWorld());
    scene.root.add(bubble);
  }
  onClickExit({ target }: { target: Node }): void {
    CommonUtil.delayBtnClick(target.get(Button), REST);
    dispatchEvent(AppEvent.REQ_QUIT_GAME);
  }
  override onClose(): void {
    dispatchEvent(AppEvent.NIF_VIEW_CLOSE_EXIT_DIALOG);
  }
}
