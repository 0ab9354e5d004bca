import { type Armature, Component } from '#engine';
import { GameModel } from '../../../Models/GameModel.ts';

/** Marks a fish that was caught with a single shot. */
export class FishSeckill extends Component {
  dragSeckill!: Armature;

  override onLoad(): void {
    super.onLoad();
    this.dragSeckill.listen('complete', () => this.node.destroy());
  }
  refreshView(seat: number): void {
    this.dragSeckill.play(seat === GameModel.myRealSeat ? 'seckill_one' : 'seckill_other', 1);
  }
}
