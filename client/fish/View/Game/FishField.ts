import { Component, type Node } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { ViewModel } from '../../Models/ViewModel.ts';
import type { FieldDelegate } from './layers.ts';
import { fieldAngle, isTurned } from './positions.ts';

/** The fish half of the play field. */
export class FishField extends Component {
  /** The field as all players share it; turned for those at the top. Fish, nets and bullets lie in it. */
  bgLayer!: Node;
  shadowLayer!: Node;
  fishLayer!: Node;
  delegate: FieldDelegate | null = null;

  setDelegate(delegate: FieldDelegate): void {
    this.delegate = delegate;
  }

  override onLoad(): void {
    super.onLoad();
    this.refreshView();
  }

  refreshView(): void {
    const { DEVICE_W, DEVICE_H } = WindowUtil;
    if (isTurned()) this.bgLayer.setPosition(DEVICE_W, DEVICE_H);
    else this.bgLayer.setPosition(0, 0);
    this.bgLayer.angle = ViewModel.fishBgLayerAngle = fieldAngle();
  }

  onClear(): void {}
}
