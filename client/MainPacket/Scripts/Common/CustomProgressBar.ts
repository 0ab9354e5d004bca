import { Component, type Node } from '#engine';

/** A progress bar that is revealed by a mask. It can have a light effect at its end. */
export class CustomProgressBar extends Component {
  bg!: Node;
  maskView!: Node;
  bar!: Node;
  effect!: Node;
  totalLength = 0;
  private _progress = 0;

  override onLoad(): void {
    super.onLoad();
    const { maskView, bar } = this;
    maskView.height = bar.height;
    this.totalLength = bar.width;
    this.progress = this._progress;
  }

  get progress(): number {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = value > 0 ? Math.min(value, 1) : 0;
    const { maskView, effect } = this;
    maskView.width = this.totalLength * this._progress;
    effect.x = maskView.x + maskView.width;
  }
}
