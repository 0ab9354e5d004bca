/*
 * Shows the two world boss rankings, by award and by damage, with one shared list. A list takes
 * the ranking stored in HallModel when it starts, keeps the rows of its own type and fills the
 * cells from them on request. The subclasses differ only in the type they accept and the rules
 * dialog they open.
 */
import { Component, type Label, type List, type Node, type Sprite } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { AccountModel } from '#main/Models/AccountModel';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MoneyUtil } from '#main/Util/MoneyUtil';
import { RankRow } from '../../../Common/Lists/RankRow.ts';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { type RankEntry, type Ranking, RankType } from '../../../Net/Web/rank/types.ts';

/**
 * Drops the sign before shortening, so −500 reads the same as 500.
 */
const folded = (amount: number): string => MoneyUtil.getCalculateMoney(Math.abs(amount));

/** A row of a ranking. The ranking by damage also shows the award. */
export class WorldBossRankListItem extends Component {
  icon: Sprite | null = null;

  updateView({ rank, userid, avatarurl, avatar, nick, value, award }: RankEntry): void {
    // Shows only the first entry of the award. Without one, key and amount are undefined and the
    // third text stays empty.
    const [key, amount] = Object.entries(award ?? {})[0] ?? [];
    const texts = [nick, folded(value), amount === undefined ? '' : `x${folded(amount)}`];
    this.node
      .get(RankRow)!
      .show({ place: rank, texts, player: { userid, avatarurl, face: avatar }, own: userid === AccountModel.myId });
    // The icon is optional; a row without it still shows its texts.
    if (!this.icon) return;
    const picture = key && GameConfig.getTaskAwardIconResByKey(key)?.res;
    this.icon.node.active = !!picture;
    if (picture) CommonUtil.updateSpriteFrame(this.icon, picture);
  }
}

export abstract class WorldBossRankList extends Component {
  myRank!: Label;
  scrollView!: List;
  noneNode!: Node;
  protected abstract type: RankType;
  private rows: RankEntry[] = [];

  /** Called when the player taps the button with the rules. */
  abstract onClick(): void;

  override start(): void {
    super.start();
    this.updateView(HallModel.worldBossRankInfo ?? {});
  }
  updateView({ data }: Partial<Ranking>): void {
    // Ignores a missing ranking and one of the other type, so the stored ranking can be offered to
    // either list.
    if (data?.type !== this.type) return;
    // The rows must be in place before setCount, because onUpdateItem reads them by index.
    this.rows = data.list ?? [];
    // A rank of 0 or less means that the player isn't placed.
    this.myRank.text = data.rank > 0 ? String(data.rank) : '千里之外';
    this.noneNode.active = this.rows.length === 0;
    this.scrollView.node.active = this.rows.length > 0;
    this.scrollView.setCount(this.rows.length);
  }
  onUpdateItem(item: Node, index: number): void {
    item.get(WorldBossRankListItem)!.updateView(this.rows[index]);
  }
}

export class WorldBossAwardRankList extends WorldBossRankList {
  protected type = RankType.WORLD_BOSS_AWARD_RANK;

  onClick(): void {
    dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_RULE_DLG);
  }
}

export class WorldBossDamageRankList extends WorldBossRankList {
  protected type = RankType.WORLD_BOSS_DAMAGE_RANK;

  onClick(): void {
    dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_DAMAGE_RULE_DLG);
  }
}
