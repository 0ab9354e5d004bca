import { Component, type Label, type Node } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import type { KKMIDAUTUMNENDINFO } from '../../../Core/AppDef.ts';
import { FISH_MUSIC_EFFCT_BINGO_3 } from '../../../Core/AppRes.ts';

/** Shows above a seat whether the player has solved the riddle. */
export class MidAutumnBingo extends Component {
  poolBingoList: Node[] = [];
  norBingo!: Node;
  faildBingo!: Node;
  amount!: Label;

  init({ right, level, award }: Pick<KKMIDAUTUMNENDINFO, 'right' | 'level' | 'award'>): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_EFFCT_BINGO_3);
    (right ? (this.poolBingoList[level - 1] ?? this.norBingo) : this.faildBingo).active = true;
    this.amount.text = right ? String(award) : '';
  }
}
