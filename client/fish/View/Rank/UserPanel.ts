/*
 * Fills the card of a player and shows it until it is tapped. `updateView` makes the node visible
 * and `hide` makes it invisible again, so the same card serves one player after another. It
 * handles touches itself and keeps them from the nodes above it.
 */
import type { TouchEvent } from '#engine';
import { Component, type Label, type ProgressBar } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { FISH_MUSIC_EFFCT_BUTTON_CLICK } from '#main/Core/BaseRes';
import { MusicUtil } from '#main/Util/MusicUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import type { PlayerCard } from '../../Net/Web/rank/types.ts';

/** The card of a player in the ranking. It is visible after its data has loaded, and a tap closes it. */
export class UserPanel extends Component {
  avatar!: Avatar;
  level!: Label;
  progress!: ProgressBar;
  nick!: Label;
  tamsuId!: Label;
  multiple!: Label;
  score!: Label;

  override onLoad(): void {
    // Stopping only the end of a touch would still let the parents see its start.
    this.node.on('start', event => event.stopPropagation(), this);
    this.node.on('end', this.hide, this);
  }

  updateView({ exp, userid, avatarurl, avatar, nick, tamsuid, multiple, score }: PlayerCard['user_info']): void {
    this.node.active = true;
    this.level.text = `Lv${GameConfig.getLevelByExp(exp)}`;
    const next = GameConfig.getNextExp(exp);
    // If there is no next level value, the bar is full, which also avoids a division by zero.
    // Otherwise an `exp` of 300 with a next value of 1200 fills a quarter.
    this.progress.progress = next ? exp / next : 1;
    this.avatar.refresh(userid, avatarurl, avatar);
    this.nick.text = nick;
    this.tamsuId.text = String(tamsuid);
    this.multiple.text = String(multiple);
    this.score.text = String(score);
  }
  private hide(event: TouchEvent): void {
    event.stopPropagation();
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BUTTON_CLICK);
    this.node.active = false;
  }
}
