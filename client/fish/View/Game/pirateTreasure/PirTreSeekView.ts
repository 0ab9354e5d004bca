/*
 * Leads the player from collecting map pieces to claiming a treasure. Newly owned pieces light up
 * at random places, and a whole map raises the mounds and offers the search. The search begins
 * with a request; the start event then hides the old result and plays the path animation, whose
 * events reveal the spots one by one and finally the result panel. If an award is already pending
 * when the view opens, all spots are revealed at once. FishStorageModel keeps the lit pieces and
 * the buried props between openings.
 */
import {
  type Button,
  type Clips,
  Component,
  call,
  curve,
  ease,
  isValid,
  type Label,
  moveTo,
  type Node,
  parallel,
  scaleTo,
  sequence,
  swallowTouches,
  wait,
} from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { CommonUtil } from '#main/Util/CommonUtil';
import { MusicUtil } from '#main/Util/MusicUtil';
import { prompt } from '../../../Common/prompt.ts';
import { hearWhileAlive } from '../../../Common/whileAlive.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FISH_MUSIC_FIND_TREASURE, FISH_MUSIC_SEEK_FAILD, FISH_MUSIC_SEEK_TRE_ING } from '../../../Core/AppRes.ts';
import { FishStorageModel } from '../../../Models/FishStorageModel.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { HallModel } from '../../../Models/HallModel.ts';
import { TreasureStep } from '../../../Net/Socket/pirates/types.ts';
import { PirTreSeekAwardItem } from './PirTreSeekAwardItem.ts';
import { SPOTS } from './spots.ts';
import { type Buried, bury, oneOf, PIECES, recall } from './treasureMap.ts';

const pending = () => GameModel.treasureInfo.award ?? {};
/**
 * A pending award suppresses the hint and the search button.
 */
const isPending = (): boolean => Object.keys(pending()).length > 0;

/** The treasure map. The player collects its pieces, and can then search for the treasure. */
export class PirTreSeekView extends Component {
  lightMaps: Node[] = [];
  score!: Label;
  /** The number of missing pieces. */
  hint!: Label;
  pathAni!: Clips;
  seekBtn!: Button;
  tubaoItem!: () => Node;
  tubaoLayer!: Node;
  awardItem!: () => Node;
  awardLayer!: Node;
  actionMask!: Node;
  content!: Node;
  blockBg!: Node;
  reSeekBtn!: Button;
  leftTimes!: Label;
  /**
   * Pieces counted so far. It never goes down here, so spending pieces doesn't darken the map.
   */
  private count = 0;
  private buried: Buried = [];
  /**
   * Id of the running search sound, or null when there is none to stop.
   */
  private sound: number | null = null;

  override onLoad(): void {
    this.count = HallModel.getMyPropNum('cbp');
    swallowTouches(this.actionMask);
    hearWhileAlive(this, { NTF_UPDATE_PROP: () => this.updateMap(), NTF_START_SEEK_TREASURE: () => this.onStartSeekTreasure() });
  }
  override start(): void {
    this.score.text = `今日最高宝藏积分:${GameModel.treasureInfo.score}`;
    this.firstShowMap();
    if (isPending()) this.quickShowAward();
  }
  override onDestroy(): void {
    this.stopSound();
  }

  // ---- collecting

  private firstShowMap(): void {
    const count = Math.min(this.count, PIECES);
    this.showHint();
    if (count === 0) return;
    const stored = FishStorageModel.lightTreaMapIndex;
    // More stored places than owned pieces means that the places are out of date. With [0, 3, 5]
    // stored and 2 pieces owned, none is kept and two new places are drawn; with [0, 3] and 3
    // pieces, both stay and one is added.
    const kept = stored.length <= count ? stored.filter(index => this.lightMaps[index]) : [];
    for (const index of kept) this.lightMaps[index]!.active = true;
    // Needed even when nothing is left to add, because this call also checks whether the map is
    // whole.
    this.addLightMap(count - kept.length, kept);
  }
  updateMap(): void {
    const more = HallModel.getMyPropNum('cbp') - this.count;
    // A whole map takes no more pieces, and a drop in the number owned is ignored.
    if (this.count >= PIECES || more <= 0) return;
    this.count += more;
    this.showHint();
    this.addLightMap(Math.min(more, PIECES), FishStorageModel.lightTreaMapIndex);
  }
  private showHint(): void {
    this.hint.node.active = this.count < PIECES && !isPending();
    this.hint.text = `再收集${PIECES - this.count}张藏宝图碎片即可探秘`;
  }
  private addLightMap(count: number, before: number[]): void {
    // Works on a copy, so the stored list isn't changed in place.
    const lit = [...before];
    for (let i = 0; i < count; i++) {
      // Draws only from dark pieces, so no place is lit twice. The loop ends early when none is
      // left.
      const dark = oneOf(this.lightMaps.filter(piece => !piece.active));
      if (!dark) break;
      dark.active = true;
      lit.push(this.lightMaps.indexOf(dark));
    }
    const isWhole = this.count >= PIECES;
    // A whole map clears the stored places, so that the next map starts afresh.
    FishStorageModel.lightTreaMapIndex = isWhole ? [] : lit;
    if (!isWhole || isPending()) return;
    this.seekBtn.node.active = true;
    this.showTubao(true);
  }
  private showTubao(rising: boolean): void {
    // Mounds that are already laid stay as they are.
    if (this.tubaoLayer.children.length > 0) return;
    for (const [spot, { x, y }] of SPOTS.entries()) {
      const mound = this.tubaoItem();
      mound.setPosition(x, rising ? y - 30 : y);
      this.tubaoLayer.add(mound);
      if (!rising) continue;
      mound.scale = 0;
      // Each mound starts 0.2 seconds after the one before: the first waits 0.2 seconds, the fifth
      // 1 second.
      mound.run(sequence(wait(0.2 * (spot + 1)), parallel(scaleTo(0.7, 1), moveTo(0.7, x, y))));
    }
  }

  // ---- searching

  onClicSeekTreasure(): void {
    CommonUtil.delayBtnClick(this.seekBtn, 0.5);
    if (this.count >= PIECES) dispatchEvent(AppEvent.REQ_TREASURE_MAP, { a: TreasureStep.seek });
  }
  onStartSeekTreasure(): void {
    MusicUtil.playEffectMusic(FISH_MUSIC_SEEK_TRE_ING, true, id => {
      // Ends an earlier search sound before its id is overwritten.
      this.stopSound();
      this.sound = id;
      // The id may arrive after the view is gone or the result is showing. The sound must then
      // stop at once, since nothing later would end it.
      if (!isValid(this) || this.content.active) this.stopSound();
    });
    this.lay(bury(pending()));
    // Cancels a resume still waiting from an earlier reveal.
    this.node.stopAll();
    this.content.active = false;
    this.pathAni.node.active = true;
    this.pathAni.play();
  }
  /** Shows the complete map for a treasure, although its pieces have already been used up. */
  private lay(buried: Buried): void {
    // Stored as well, so that a reopened view can recall where the props lay.
    this.buried = FishStorageModel.treasureAwardList = buried;
    for (const piece of this.lightMaps) piece.active = true;
    this.seekBtn.node.active = false;
    this.actionMask.active = true;
    this.awardLayer.destroyChildren();
  }
  private quickShowAward(): void {
    this.lay(recall(pending(), FishStorageModel.treasureAwardList));
    // Lays the mounds in their final places without the rising animation.
    this.showTubao(false);
    MusicUtil.playEffectMusic(FISH_MUSIC_FIND_TREASURE);
    for (const spot of SPOTS.keys()) this.reveal(spot);
    this.seekAwardEnd();
  }
  seekAward(spot: number): void {
    this.pathAni.pause();
    MusicUtil.playEffectMusic(this.buried[spot] ? FISH_MUSIC_FIND_TREASURE : FISH_MUSIC_SEEK_FAILD);
    this.reveal(spot);
    // Holds the path animation for a second at each spot, so that the find can be seen.
    this.node.run(
      sequence(
        wait(1),
        call(() => this.pathAni.resume()),
      ),
    );
  }
  private reveal(spot: number): void {
    const cell = this.awardItem();
    // A spot without a prop counts as an empty find.
    const prop = this.buried[spot];
    cell.setPosition(SPOTS[spot]!.x, SPOTS[spot]!.y);
    this.awardLayer.add(cell);
    if (prop) cell.get(PirTreSeekAwardItem)!.showAward(prop);
    else cell.get(PirTreSeekAwardItem)!.showNoAward();
  }
  private stopSound(): void {
    if (this.sound !== null) MusicUtil.stopEffect(this.sound);
    this.sound = null;
  }

  // ---- treasure

  seekAwardEnd(): void {
    this.stopSound();
    this.pathAni.node.active = false;
    this.content.active = true;
    this.blockBg.stopAll();
    // Starts the panel one full height below its place, from where it slides up to 0 in a second.
    this.blockBg.y = -this.blockBg.height;
    this.blockBg.run(ease(curve.backIn, moveTo(1, 0, 0)));
    const left = Math.max(0, GameModel.treasureInfo.times);
    this.leftTimes.text = `还可以探秘${left}次`;
    this.reSeekBtn.interactable = left > 0;
  }
  onClicReSeek(): void {
    if (GameModel.treasureInfo.times < 1) return prompt('探秘次数不足,快去攒宝藏图吧');
    // a double tap would give up a treasure that the player hasn't seen yet
    CommonUtil.delayBtnClick(this.reSeekBtn, 1);
    // Once the player has turned the question off, the request goes out directly.
    if (FishStorageModel.showReSeekDlg) dispatchEvent(AppEvent.VIEW_OPEN_TREASURE_RESEEK_TIP);
    else dispatchEvent(AppEvent.REQ_TREASURE_MAP, { a: TreasureStep.again });
  }
  onClicReceiveAward(): void {
    dispatchEvent(AppEvent.REQ_TREASURE_MAP, { a: TreasureStep.claim });
  }
  onClickRule(): void {
    dispatchEvent(AppEvent.VIEW_OPEN_PIRATE_TREASURE_RULE);
  }
}

/** Tells the view that the animation has reached a position of the map, or its end. */
export class PirateSeekActionEvent extends Component {
  /**
   * Numbers below SPOTS.length reveal that spot, and SPOTS.length itself ends the search; others
   * are ignored. The animated node must be a direct child of the view's node, or nothing happens.
   */
  seekTreasureAction(event: number): void {
    const page = this.node.parent?.get(PirTreSeekView);
    if (SPOTS[event]) page?.seekAward(event);
    else if (event === SPOTS.length) page?.seekAwardEnd();
  }
}
