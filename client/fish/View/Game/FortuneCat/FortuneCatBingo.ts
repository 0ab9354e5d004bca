import { call, sequence, show, wait } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { type KKFORTUNECATINFO, ENUM_FORTUNE_CAT_STATE as State } from '../../../Core/AppDef.ts';
import { FISH_FORTUNE_CAT_BINGO } from '../../../Core/AppRes.ts';
import { FishBinggo } from '../Binggo/FishBinggo.ts';

/** The cat at a seat. It waves while the mini-game is running, and then shows the result. */
export class FortuneCatBingo extends FishBinggo {
  override onLoad(): void {
    super.onLoad();
    this.dragAction.listen('loop', name => {
      if (name === 'FortuneCat_ingame_start') this.play('FortuneCat_ingame', -1);
      else if (name !== 'FortuneCat_ingame') this.node.destroy();
    });
  }

  play(name: string, times = 1): void {
    this.dragAction.play(name, times);
  }

  follow({ status, endMoney }: KKFORTUNECATINFO): void {
    this.node.stopAll();
    this.node.visible = true;
    this.setNumNodeVisible(false);
    if (status === State.kStart) this.after(3, () => this.play('FortuneCat_ingame_start'));
    else if (status === State.kChoose || status === State.kReConnect) this.play('FortuneCat_ingame_start');
    else if (status === State.kEnd && endMoney > 0) this.after(1, () => this.celebrate(endMoney));
    else if (status === State.kEnd) this.play('FortuneCat_bingo_lose');
    else this.node.destroy();
  }
  private after(seconds: number, act: () => void): void {
    this.dragAction.stop();
    this.node.visible = false;
    this.node.run(sequence(wait(seconds), show(), call(act)));
  }
  private celebrate(chips: number): void {
    MusicUtil.playEffectMusic(FISH_FORTUNE_CAT_BINGO);
    this.play('FortuneCat_bingo');
    this.initAwardNum(chips, 0.6, 3.3, 0.3);
  }
}
