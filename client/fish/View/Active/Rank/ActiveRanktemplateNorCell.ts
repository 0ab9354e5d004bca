/*
 * Shows one place of a ranking with its player, score and prize. createNorCell sets each part on
 * every call, so that nothing remains from a place the row showed before. In a NAFU ranking the
 * score moves from the value label to the rate label, and the bean is shown as well.
 */
import { Component, type Label, type Node } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { NickUtil } from '#main/Util/NickUtil';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import { ENUM_RANK_TYPE } from '../../../Core/AppDef.ts';
import { FISH_ACTIVE_AVATAR_DEFAULT } from '../../../Core/AppRes.ts';
import type { RankAwards } from '../../../Net/Web/activities/types.ts';
import { type Place, shareText } from './rankTexts.ts';

const SCORES: Record<number, string> = { [ENUM_RANK_TYPE.ANNUALMEET]: '周年币:', [ENUM_RANK_TYPE.MIDAUTUMNCLASS]: '收获:' };

export class ActiveRanktemplateNorCell extends Component {
  badges: Node[] = [];
  RankNor!: Label;
  avatar!: Avatar;
  nick!: Label;
  value!: Label;
  /** The percentage of wins, or the sum of the lucky numbers. */
  rate!: Label;
  layOut!: AwardStrip;
  nafuBean!: Node;
  nafuPer!: Label;

  createNorCell(place: Place, position: number, assets: RankAwards['assets'], type: ENUM_RANK_TYPE): void {
    // A place can have a prize but no player, or the reverse. Its position in the list then
    // replaces the missing rank, and the other defaults keep the row complete.
    const { rank = position, userid = 0, avatarurl, nick, value = 0, rate = 0, award = [], ratio } = place;
    // With three badges, rank 2 shows the second one and no number, while rank 4 shows only the
    // number.
    for (const [i, badge] of this.badges.entries()) badge.active = rank === i + 1;
    this.RankNor.text = rank > this.badges.length ? String(rank) : '';
    if (avatarurl) this.avatar.refresh(userid, avatarurl);
    else this.avatar.loadByRes(FISH_ACTIVE_AVATAR_DEFAULT);
    NickUtil.updateNickLabel(this.nick, nick || '无人上榜', 5);

    const isPooled = type === ENUM_RANK_TYPE.NAFU;
    this.nick.node.y = isPooled ? 2 : 18;
    this.value.node.active = !isPooled;
    this.value.text = (SCORES[type] ?? '积分:') + value;
    this.rate.text = isPooled ? String(value) : type === ENUM_RANK_TYPE.KNOWLEDGRSEA ? `胜率:${rate}%` : '';
    this.nafuBean.active = isPooled;
    this.nafuPer.text = shareText(ratio);
    // The index of an award is the key of its picture in assets.
    this.layOut.fill(award, (cell, { index, amount = 0 }) => cell.refreshByUrl(amount, assets[index]));
  }
}
