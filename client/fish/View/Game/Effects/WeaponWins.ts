import { Clips, instantiate, isValid, type Node } from '#engine';
import { WindowUtil } from '#main/Util/WindowUtil';
import { goesAfter } from '../../../Common/motions.ts';
import { FISH_MUSIC_EFFCT_AWARD, FISH_MUSIC_EFFCT_COINS } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { FishBinggo } from '../Binggo/FishBinggo.ts';
import { FishBinggoWarhead } from '../Binggo/FishBinggoWarhead.ts';
import { FishBinggoWarheadAward } from '../Binggo/FishBinggoWarheadAward.ts';
import type { WarheadBingo } from '../Room/layers.ts';
import type { Member } from '../RoomLayer.ts';
import type { EffectStage } from './EffectStage.ts';
import { fill, IN_MIDDLE, type Podium } from './Podium.ts';

/** Duration of panels whose animation doesn't end, in seconds. */
const STAYS = 4;
/** The area of a warhead's win, with its title, explosion and amount. */
const BLAST = { x: -200, y: -48, width: 400, height: 290 };

/** Wins with warheads and harpoons. */
export class WeaponWins implements Member {
  private _warheadBlinkNode: Node | null = null;

  constructor(
    private stage: EffectStage,
    private podium: Podium,
  ) {}

  clear(): void {
    this._warheadBlinkNode?.destroy();
    this._warheadBlinkNode = null;
  }

  showWarheadBlinkAction = (): void => {
    this.stage.load('game/prefabVORN/prefab_warhead_ bomb_light', prefab => {
      if (isValid(this._warheadBlinkNode)) return;
      const node = instantiate(prefab);
      this._warheadBlinkNode = node;
      node.setPosition(this.stage.middle.x, this.stage.middle.y);
      node.scaleX = WindowUtil.SCALE_X;
      this.stage.node.add(node);
      node.child('TurntableWeek_QX_light')?.get(Clips)?.play();
      node.run(goesAfter(1));
    });
  };

  playerUseWarhead = ({ u, g, a }: { u: number; g?: number; a?: number }): void => {
    const seat = GameModel.seatOf(u);
    if (seat !== null) this.fishWarheadBinggo({ player: seat, userId: u, co: g ?? 0, award: a ?? 0 });
  };
  fishWarheadBinggo = (bingo: WarheadBingo): void => {
    if (bingo.award > 0) this.fishWarheadBinggoAward(bingo);
    else this.fishWarheadBinggoNormal(bingo);
  };
  fishWarheadBinggoNormal({ player, co }: WarheadBingo): void {
    const show = fill(FishBinggoWarhead, panel => panel.refreshView(co));
    this.showBlastWin(player, 'prefab_NbombBingo', show);
  }
  fishWarheadBinggoAward(bingo: WarheadBingo): void {
    const show = fill(FishBinggoWarheadAward, panel => panel.refreshView(bingo));
    // with seven digits, a larger one would cover the drawers of this player
    this.showBlastWin(bingo.player, 'prefab_NbombBingo_combo', show, { size: 0.45, takes: IN_MIDDLE });
  }
  private showBlastWin(seat: number, path: string, show: (node: Node) => void, small = { size: 0.6, takes: BLAST }): void {
    const effect = { show, sound: FISH_MUSIC_EFFCT_COINS };
    if (this.stage.isMine(seat)) this.podium.celebrateInMiddle(seat, path, effect);
    else this.podium.celebrateAt(seat, path, { ...effect, at: this.stage.before(seat, 200) ?? undefined, ...small });
  }
  showHarpoonBingo = (seat: number, amount: number): void => {
    if (!(amount > 0)) return;
    const show = fill(FishBinggo, panel => {
      panel.initAwardNum(amount, 0.7);
      panel.leaveAfter(STAYS);
    });
    this.podium.celebrateAt(seat, 'harpoon/prefab_fish312_harpoon_bingo', { show, sound: FISH_MUSIC_EFFCT_AWARD });
  };
}
