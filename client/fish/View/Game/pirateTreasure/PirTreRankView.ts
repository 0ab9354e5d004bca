/*
 * Shows the daily treasure ranking as bands of ranks with their prizes. The view takes the ranking
 * from GameModel when it starts, writes the player's own scores and sets the list's length; the
 * list then asks for its rows by index. A tap on a ranked player requests his details, and the
 * answer comes back as an event that fills the user panel.
 */
import { type Button, Component, type Label, type List, type Node } from '#engine';
import type { Avatar } from '#main/Common/Avatar';
import { dispatchEvent } from '#main/Event/EventWrapper';
import type { AwardStrip } from '../../../Common/Awards/AwardStrip.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { PirateBand, PirateRanking } from '../../../Net/Socket/pirates/types.ts';
import type { RankEntry } from '../../../Net/Web/rank/types.ts';
import type { UserPanel } from '../../Rank/UserPanel.ts';

const PODIUM = 3;

/** The daily ranking of treasure hunters. It shows the prizes for each range of ranks, and the names of the first three. */
export class PirTreRankView extends Component {
  listNode!: List;
  userPanel!: UserPanel;
  noneNode!: Node;
  curRank!: Label;
  desBg!: Node;
  desScores: Label[] = [];
  /**
   * Stands in until a ranking is there, so that an empty list and zero scores can be shown.
   */
  private ranking: PirateRanking = { list: [], award: [], rank: 0, scores: [0, 0] };

  override onLoad(): void {
    hearWhileAlive(this, { NTF_CREATE_OTHER_INFO: ({ user_info }) => user_info && this.userPanel.updateView(user_info) });
  }
  override start(): void {
    this.ranking = GameModel.treasureRankList ?? this.ranking;
    this.refreshView();
  }

  refreshView(): void {
    const { award, rank, scores } = this.ranking;
    // The total adds the best pirate score and the best treasure score: 120 and 80 give 200.
    const sum = scores[0] + scores[1];
    this.listNode.setCount(award.length);
    this.noneNode.active = award.length === 0;
    this.curRank.text = `今日排行总分:${sum}(${rank > 0 ? `第${rank}名` : '千里之外'})`;
    const lines = [`今日最高海盗积分:${scores[0]}`, `今日最高宝藏积分:${scores[1]}`, `总积分:${sum}`];
    for (const [i, label] of this.desScores.entries()) label.text = lines[i]!;
  }
  onUpdateItem(row: Node, index: number): void {
    const { award, list } = this.ranking;
    // Bands and players are matched by index. This holds for the podium if each of the first three
    // bands covers a single rank; later rows get no player.
    row.get(PirTreRankItem)!.refreshView(award[index]!, index < PODIUM ? list[index] : undefined);
    // Filling a row also hides the help text.
    this.desBg.active = false;
  }
  onClickHelp(): void {
    this.desBg.active = !this.desBg.active;
  }
  onClickRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_PIRATE_TREASURE_RANK_RULE);
  }
}

export class PirTreRankItem extends Component {
  headIcon!: Avatar;
  headBtn!: Button;
  crowns: Node[] = [];
  RankNor!: Label;
  nick!: Label;
  allScore!: Label;
  rankTxt!: Label;
  rankAllScore!: Label;
  layOut!: AwardStrip;
  private userId = 0;

  refreshView({ rank: [first, last], award, score }: PirateBand, user?: RankEntry): void {
    // A band such as [2, 2] shows a player with his score. A band such as [4, 10] shows the score
    // needed to enter the first 10.
    const isSingle = first === last;
    for (const { node } of [this.headBtn, this.nick, this.allScore]) node.active = isSingle;
    for (const { node } of [this.rankTxt, this.rankAllScore]) node.active = !isSingle;
    this.userId = user?.userid ?? 0;
    // Without a player the id is 0, and the disabled button keeps onClick from asking for it.
    this.headBtn.enabled = this.headBtn.interactable = !!user;
    this.headIcon.refresh(this.userId, user?.avatarurl);
    this.nick.text = user?.nick ?? '无人上榜';
    this.allScore.text = `总分:${user?.value ?? 0}`;
    this.rankTxt.text = `进入前${last}所需分数:`;
    this.rankAllScore.text = `总分:${score}`;
    // Crown i belongs to rank i + 1, so a single rank 2 lights only the second crown. The number
    // label takes over for wider bands and for ranks after the podium.
    for (const [i, crown] of this.crowns.entries()) crown.active = isSingle && first === i + 1;
    this.RankNor.node.active = !isSingle || first > PODIUM;
    this.RankNor.text = `${first}-${last}`;
    this.layOut.show(award);
  }
  onClick(): void {
    dispatchEvent(AppEvent.WEB_GET_OTHER_INFO, this.userId);
  }
}
