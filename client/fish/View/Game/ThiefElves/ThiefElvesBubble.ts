import { Component } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { FISH_MUSIC_THIEF_CHANGE_SCENCE } from '../../../Core/AppRes.ts';

/** Bubbles that cover the screen while the sea changes to the elves' cave. */
export class ThiefElvesBubble extends Component {
  override start(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_THIEF_CHANGE_SCENCE);
  }
}
