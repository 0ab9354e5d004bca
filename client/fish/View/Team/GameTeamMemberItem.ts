import { Component, type Label, type Node } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { prompt } from '../../Common/prompt.ts';
import type { KKTEAMMENBERINFO } from '../../Core/AppDef.ts';
import { GameModel } from '../../Models/GameModel.ts';

/** A seat in a team. */
export class GameTeamMemberItem extends Component {
  emptyNode!: Node;
  playerNode!: Node;
  avatar!: Avatar;
  nick!: Label;
  tamsuId!: Label;
  winnings!: Label;

  showPlayer({ playerId, winChip }: KKTEAMMENBERINFO): void {
    const { nick, tamsu_id, avatarurl, avatar } = GameModel.userList.get(playerId)!.userInfo;
    this.emptyNode.active = false;
    this.playerNode.active = true;
    this.nick.text = nick;
    this.tamsuId.text = String(tamsu_id);
    this.avatar.refresh(playerId, avatarurl, avatar);
    this.winnings.text = winChip >= 0 ? `+${winChip}` : String(winChip);
    this.winnings.node.color = winChip >= 0 ? 0x00ff06 : 0xff1402;
  }
  hidePlayer(): void {
    this.emptyNode.active = true;
    this.playerNode.active = false;
  }
  onClickInviteBtn(): void {
    prompt('邀请功能暂未开放，敬请期待!');
  }
}
