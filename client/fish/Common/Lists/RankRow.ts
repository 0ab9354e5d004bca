import { Component, type Label, type Node, type Sprite } from '#engine';
import type { Avatar } from '#main/Common/Avatar';

export interface Ranked {
  /** The rank, starting from 1. Lower numbers mean that there is no rank. */
  place: number;
  /** Texts of the columns after the rank, starting with the name. */
  texts: readonly (string | number)[];
  player?: { userid: number; avatarurl?: string | null; face?: string | null };
  own?: boolean;
}

/** A row of a ranking: medal or number, portrait, name, and further columns. */
export class RankRow extends Component {
  medals: Node[] = [];
  /** The first cell shows the rank. */
  cells: Label[] = [];
  avatar!: Avatar;
  back!: Sprite;
  stripes = { even: 0, odd: 0, own: 0 };

  show({ place, texts, player, own }: Ranked): void {
    for (const [i, medal] of this.medals.entries()) medal.active = place === i + 1;
    const number = place > this.medals.length ? place : '';
    const all = [place >= 1 ? number : '未上榜', ...texts];
    for (const [i, cell] of this.cells.entries()) cell.text = String(all[i] ?? '');
    this.back.node.color = this.stripes[own ? 'own' : place % 2 ? 'even' : 'odd'];
    this.avatar.node.active = !!player;
    if (player) this.avatar.refresh(player.userid, player.avatarurl, player.face);
  }
}
