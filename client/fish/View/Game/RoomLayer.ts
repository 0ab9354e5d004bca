import { Component, isValid, type Prefab } from '#engine';
import { CommonUtil } from '#main/Util/CommonUtil';

/** A layer that shows what it loads. What still loads when the room is cleared comes no more. */
export class RoomLayer extends Component {
  private visit = 0;

  protected load(path: string, arrived: (prefab: Prefab) => void): void {
    CommonUtil.loadPrefab(path, this.whileHere(arrived));
  }
  protected whileHere<T>(arrived: (asset: T) => void): (asset: T) => void {
    const { visit } = this;
    return asset => {
      if (isValid(this) && visit === this.visit) arrived(asset);
    };
  }
  protected endVisit(): void {
    this.visit++;
  }
}
