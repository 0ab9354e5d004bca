import { Component, call, instantiate, isValid, type Label, moveTo, type Node, sequence, view, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { hearWhileAlive } from '../../Common/whileAlive.ts';
import { KKTIMEPROMPTINFO } from '../../Core/AppDef.ts';
import { AppEvent } from '../../Core/AppEvent.ts';
import { GameModel } from '../../Models/GameModel.ts';

const BANNER = 'game/prefabVORN/prefab_xiaoduihao';
/** Seconds for which the banner is visible, and then the bubble. */
const HOLD = 5;

/** Additions to the room for teams: the team's number, a button for its details, and a warning before the end. */
export class TeamRoomLayer extends Component {
  tipBtn!: Node;
  teamNoTipBg!: Node;
  teamNoLabel!: Label;
  private bFirstShowTeamNo = false;
  private bShowTimeWarning = false;

  override onLoad(): void {
    hearWhileAlive(this, { NTF_SHOW_TEAM_ROOM_LEAVE_WARNING: data => this.warn(data) });
  }
  override onDestroy(): void {
    if (this.bShowTimeWarning) dispatchEvent(AppEvent.NTF_CLOSE_TIME_PROMPT);
  }

  initView(): void {
    if (this.bFirstShowTeamNo) this.tipBtn.active = true;
    this.teamNoLabel.text = `小队号：${GameModel.startGameInfo.team_id}`;
  }
  onClear(): void {
    this.tipBtn.active = this.teamNoTipBg.active = false;
  }

  showTeamNumber(): void {
    if (this.bFirstShowTeamNo) return;
    CommonUtil.loadPrefab(BANNER, prefab => {
      if (!isValid(this) || this.bFirstShowTeamNo) return;
      this.bFirstShowTeamNo = true;
      const banner = this.node.add(instantiate(prefab));
      const y = (2 * view.height) / 3;
      banner.scale *= WindowUtil.SCALE_FIT;
      banner.setPosition(view.width + 300 * WindowUtil.SCALE_FIT, y);
      const leave = call(() => {
        banner.destroy();
        this.showTip();
      });
      banner.run(sequence(moveTo(1, view.width / 2, y), wait(HOLD), moveTo(1, -300, y), leave));
    });
  }
  private showTip(): void {
    this.tipBtn.active = this.teamNoTipBg.active = true;
    this.scheduleOnce(() => (this.teamNoTipBg.active = false), HOLD);
  }
  onClickTip(): void {
    dispatchEvent(AppEvent.REQ_TEAM_DETAIL);
  }

  private warn(time: number): void {
    const endCallBack = () => (this.bShowTimeWarning = false);
    this.bShowTimeWarning = true;
    dispatchEvent(
      AppEvent.NTF_SHOW_TIME_PROMPT,
      Object.assign(new KKTIMEPROMPTINFO(), { text: '小队即将解散，剩余', time, endCallBack }),
    );
  }
}
