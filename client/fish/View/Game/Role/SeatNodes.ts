import { type Component, instantiate, isValid, type Node } from '#engine';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { loadNeeded } from '../Room/needed.ts';

/**
 * Contains at most one node for each position on the screen. A node that loads late is dropped if the position has been filled or
 * cleared in the meantime, or if another player sits there.
 */
export class SeatNodes {
  private nodes: (Node | null)[] = [null, null, null, null];
  /** Number of removals at each position. Nodes that were requested before a removal are dropped. */
  private rounds = [0, 0, 0, 0];

  constructor(private owner: Component) {}

  get = (seat: number): Node | null => this.nodes[GameConfig.getTopoSeat(seat)] ?? null;

  put(seat: number, node: Node): void {
    const place = GameConfig.getTopoSeat(seat);
    this.clearPlace(place);
    this.nodes[place] = node;
  }
  load(seat: number, path: string, arrived: (node: Node) => void): void {
    const place = GameConfig.getTopoSeat(seat);
    const player = GameModel.getUserIdByRealSeat(seat);
    const round = this.rounds[place];
    const wanted = (): boolean =>
      isValid(this.owner) &&
      !this.nodes[place] &&
      round === this.rounds[place] &&
      place === GameConfig.getTopoSeat(seat) &&
      (!player || player === GameModel.getUserIdByRealSeat(seat));
    loadNeeded(path, wanted, prefab => {
      const node = instantiate(prefab);
      this.nodes[place] = node;
      arrived(node);
    });
  }

  /** Removes the node of a seat. With `leaves`, the node isn't destroyed, because it does that itself. */
  remove(seat: number, leaves = false): void {
    const place = GameConfig.getTopoSeat(seat);
    if (leaves) this.nodes[place] = null;
    this.clearPlace(place);
  }
  clear(): void {
    for (const place of this.nodes.keys()) this.clearPlace(place);
  }
  private clearPlace(place: number): void {
    this.nodes[place]?.destroy();
    this.nodes[place] = null;
    this.rounds[place]++;
  }
}
