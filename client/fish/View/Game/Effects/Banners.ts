import { call, type Node, removeSelf, scaleTo, sequence, wait } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { WindowUtil } from '#main/Util/WindowUtil';
import { Moment } from '../../../Common/Moment.ts';
import { ENUM_ZORDER } from '../../../Core/AppDef.ts';
import {
  FIHS_MUSIC_TASK_FAIL,
  FISH_MUSIC_EFFCT_BOSS_COM,
  FISH_MUSIC_FISH_TIDE_COME,
  FISH_MUSIC_FOCARD_COMING,
  FISH_MUSIC_TASK_ONE,
  FISH_MUSIC_TASK_OVER,
  FISH_MUSIC_TASK_START,
  FISH_MUSIC_TASK_THREE,
  FISH_MUSIC_TASK_TWO,
  FISH_MUTI_COMING,
  PREFAB,
} from '../../../Core/AppRes.ts';
import { type ComingBoss, FishComing } from '../Binggo/FishComing.ts';
import { FoCardComing } from '../Binggo/FoCardComing.ts';
import { isAnnounced, SpecialFishComing } from '../Binggo/SpecialFishComing.ts';
import { centred, Spot, times } from '../Spot.ts';
import type { EffectStage } from './EffectStage.ts';
import { fill, type Podium } from './Podium.ts';

const { BOSS_COMMING } = ENUM_ZORDER;
/**
 * The area of the banners, between the news strip and the celebrations at the upper seats. Its centre is `DEPTH` below the
 * upper edge.
 */
const LANE = centred(400, 114);
const DEPTH = 172;
/** How much lower banners are while the button for the treasure map is in their area. */
const UNDER_BUTTON = 60;
const SHARED = 0.54;
/** Vertical position of the banners between the lower turrets, while a large win is shown in the centre. */
const LOWER = 172;
/** Seconds that players need to read a banner. */
const READ = 2;
const CARDS = centred(320, 190);

/** Banners that announce events in the room. */
export class Banners {
  private banners: Node[] = [];

  constructor(
    private stage: EffectStage,
    private podium: Podium,
  ) {
    stage.middleTaken = () => this.arrange();
  }

  private announce(sound: string, tell: (banner: FishComing) => void): void {
    this.showBanner('game/prefabVORN/prefab_boss_coming', fill(FishComing, tell), sound);
  }
  private get laneY(): number {
    const depth = DEPTH + (this.stage.seats?.top.offersTreasure ? UNDER_BUTTON : 0);
    return WindowUtil.DEVICE_H - depth * WindowUtil.SCALE_FIT;
  }
  private showBanner(path: string, tell: (banner: Node) => void, sound?: string): void {
    const at = { x: this.stage.middle.x, y: this.laneY };
    Moment.last(this.stage.node, READ);
    const show = (banner: Node): void => {
      this.banners.push(banner);
      this.arrange();
      tell(banner);
    };
    this.stage.spawnEffect(path, { at, z: BOSS_COMMING, takes: LANE, sound, show });
  }
  /** Shows several banners smaller and below each other. */
  private arrange(): void {
    this.banners = this.banners.filter(banner => banner.valid);
    const low = this.podium.holdsOwn;
    if (this.banners.length < 2 && !low) return;
    const scale = SHARED * WindowUtil.SCALE_FIT;
    const middle = low ? LOWER * WindowUtil.SCALE_FIT : this.laneY;
    for (const [line, node] of this.banners.entries()) {
      node.scale = scale;
      node.y = middle + ((this.banners.length - 1) / 2 - line) * LANE.height * scale;
      Spot.of(node).box = times(LANE, scale);
    }
  }
  onBossComing = (boss: ComingBoss): void => {
    this.announce(FISH_MUSIC_EFFCT_BOSS_COM, banner => banner.bossComing(boss));
  };
  onFishTideComing = (): void => {
    this.announce(FISH_MUSIC_FISH_TIDE_COME, banner => banner.tideComing());
  };
  onLimitTimeTaskComing = (): void => {
    this.announce(FISH_MUSIC_TASK_START, banner => {
      banner.limitTimeTaskComing();
      const say = (sound: string) => call(() => MusicUtil.playEffectMusic(sound));
      const count = [wait(3), say(FISH_MUSIC_TASK_THREE), wait(1), say(FISH_MUSIC_TASK_TWO), wait(1), say(FISH_MUSIC_TASK_ONE)];
      this.stage.node.run(sequence(...count));
    });
  };
  onMutiFishComing = (): void => {
    this.announce(FISH_MUTI_COMING, banner => banner.mutiFishComing());
  };
  showLimitTimeOver = (): void => {
    this.announce(FISH_MUSIC_TASK_OVER, banner => banner.showLimitTimeOver());
  };
  showLimitTimeFail = (): void => {
    this.announce(FIHS_MUSIC_TASK_FAIL, banner => banner.showLimitTimeFail());
  };
  onSpFishComing = (kind: number): void => {
    const tell = fill(SpecialFishComing, banner => banner.refresh(kind));
    if (isAnnounced(kind)) this.showBanner(PREFAB.SPECIAL_FISH_COMING, tell);
  };

  showFoCardComeing = (cards: { num: number; player: number } | null): void => {
    const at = cards && this.stage.before(cards.player, 160);
    if (!at) return;
    this.stage.spawnEffect('game/prefabVORN/prefab_TreasureDraw_bingo', {
      at,
      z: BOSS_COMMING,
      sound: FISH_MUSIC_FOCARD_COMING,
      show: node => {
        this.stage.standBefore(cards.player, node, CARDS);
        node.get(FoCardComing)?.init(cards.num);
        node.run(sequence(wait(4.1), scaleTo(0.3, 1.2 * node.scale), scaleTo(0.3, 0), removeSelf()));
      },
    });
  };
}
