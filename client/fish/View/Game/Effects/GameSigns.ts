/*
 * Turns game events into signs in front of the turrets. Each handler finds a point before the
 * seat's turret, does nothing if there is none, and lets the stage load the prefab. Because
 * loading takes time, the state is checked again in `wanted` before a sign is created. Two maps,
 * keyed by real seat, hold the icons and cats so that a seat doesn't get a second one; the other
 * signs are not kept.
 */
import { call, moveTo, type Node, removeSelf, sequence, wait } from '#engine';
import { MusicUtil } from '#main/Util/MusicUtil';
import { goesAfter } from '../../../Common/motions.ts';
import { ENUM_ZORDER, type KKMIDAUTUMNENDINFO, type KKMINIBINGOINFO } from '../../../Core/AppDef.ts';
import { FISH_MID_AUTUMN_BINGO_FLY } from '../../../Core/AppRes.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { MidAutumnBingo } from '../../Active/ActiveMidAutumn/MidAutumnBingo.ts';
import type { FortuneCatBingo } from '../FortuneCat/FortuneCatBingo.ts';
import { fieldToScreen, isAtTop } from '../positions.ts';
import { viewOf } from '../Room/layers.ts';
import type { Hears, Member } from '../RoomLayer.ts';
import { centred } from '../Spot.ts';
import type { EffectStage } from './EffectStage.ts';
import { prefab } from './Podium.ts';

const z = ENUM_ZORDER.MINI_GAME;
/** Maximum duration of the mini-games with this sign, in seconds. */
const LONGEST = 40;
/** The area of each sign. */
const CHEST = centred(130, 100);
/**
 * Relative to the sign's position and at full size, so the cat reaches from 64 below it to 132
 * above. If no place is free at a lower seat, `standBefore` shrinks it to at most 120 / 196, about
 * 0.61 of the window's scale.
 */
const CAT = { x: -120, y: -64, width: 240, height: 196 };
const LANTERNS = { x: -110, y: -60, width: 220, height: 170 };

/** Signs at a seat that show the other players that a mini-game is running there. */
export class GameSigns implements Member {
  readonly hears: Hears = {
    NTF_SHOW_FREE_GAME: ({ seatId, info }) => this.showFreeGame(seatId, info),
    NTF_PLAY_IN_GAME_ICON: seat => this.showCommonInGame(seat),
    NTF_DELETE_MIN_GAME_BIGO: seat => this.deleteMiniBingo(seat),
    NTF_SHOW_CAT_BINGO: ({ seatId }) => this.showFortuneCat(seatId),
    NTF_SHOW_MIDAUTUMN_RESULT: result => this.showMidAutumnResult(result),
  };
  private _commonMiniNode = new Map<number, Node>();
  private _catBingoPool = new Map<number, Node>();

  constructor(private stage: EffectStage) {}

  vacate(seat: number): void {
    // The destroyed cat stays in the map. That doesn't block a new one, because `showFortuneCat`
    // tests `valid` and not whether there is an entry.
    this._catBingoPool.get(seat)?.destroy();
  }
  clear(): void {
    for (const node of [...this._commonMiniNode.values(), ...this._catBingoPool.values()]) node.destroy();
    // This map must be emptied, because `showCommonInGame` tests with `has` and a leftover entry
    // would keep new icons away.
    this._commonMiniNode.clear();
  }

  private showFreeGame(seat: number, fish: KKMINIBINGOINFO | null): void {
    const to = this.stage.before(seat, 140);
    if (!fish || !to) return;
    const whoosh = call(() => MusicUtil.playEffectMusic(FISH_MID_AUTUMN_BINGO_FLY));
    // The sound is a step of the sequence, so it starts with the flight and not when the sign
    // appears. The whole run takes 1 + 0.7 + 1 = 2.7 seconds.
    const run = sequence(wait(1), whoosh, moveTo(0.7, to.x, to.y), wait(1), removeSelf());
    this.stage.spawnEffect(prefab('prefab_FreeGame_bingo'), { at: fieldToScreen({ x: fish.posx, y: fish.posy }), z, run });
  }

  private showCommonInGame(seat: number): void {
    const at = this.stage.before(seat, 120);
    if (!at) return;
    this.stage.spawnEffect(prefab('prefab_quiz_ingame'), {
      at,
      z,
      // If two requests for a seat are loading, the first icon enters itself in the map and the
      // second is skipped.
      wanted: () => GameModel.getCommonMiniGameIn(seat) && !this._commonMiniNode.has(seat),
      show: icon => {
        this._commonMiniNode.set(seat, icon);
        // Must run in `show`, when the stage has already set the position and scale that
        // `standBefore` starts from.
        this.stage.standBefore(seat, icon, CHEST);
      },
      run: sequence(
        wait(LONGEST),
        call(() => this.deleteMiniBingo(seat)),
      ),
    });
  }
  /**
   * Called by the event and by the timeout. The flag in the model is reset only if there was an
   * entry, so a repeated call changes nothing.
   */
  private deleteMiniBingo(seat: number): void {
    this._commonMiniNode.get(seat)?.destroy();
    if (this._commonMiniNode.delete(seat)) GameModel.setCommonMiniGameIn(seat, false);
  }

  /** Shows the cat at a seat. This also works for players who joined after the game had started. */
  private showFortuneCat(seat: number): void {
    // Remembered now, so that the cat is skipped if this player has left the user list by the time
    // the prefab has loaded.
    const player = GameModel.getUserIdByRealSeat(seat);
    const current = () => this._catBingoPool.get(seat);
    const game = () => GameModel.getFortuneCatInfo(seat);
    // The game must exist here: both callers check `game()` first, one directly and one through
    // `wanted`.
    const follow = (cat: Node): void => viewOf<FortuneCatBingo>(cat).follow(game()!);
    // A repeated event updates the cat that is already there.
    if (game() && current()?.valid) return follow(current()!);
    // at the top, the head of the cat would otherwise cover the turret
    const at = this.stage.before(seat, isAtTop(seat) ? 160 : 100);
    if (!at) return;
    this.stage.spawnEffect(prefab('prefab_fortuneCat_bingo'), {
      at,
      z,
      watched: this.stage.isMine(seat),
      wanted: () => !!game() && GameModel.userList.has(player) && !current()?.valid,
      show: cat => {
        this._catBingoPool.set(seat, cat);
        this.stage.standBefore(seat, cat, CAT);
        follow(cat);
      },
    });
  }

  private showMidAutumnResult(result: KKMIDAUTUMNENDINFO): void {
    const seat = GameModel.seatOf(result.userId);
    if (seat === null) return;
    const at = this.stage.before(seat, 120);
    const show = (badge: Node): void => {
      this.stage.standBefore(seat, badge, LANTERNS);
      viewOf<MidAutumnBingo>(badge).init(result);
    };
    // Only this player's own result keeps dialogs waiting.
    const watched = this.stage.isMine(seat);
    if (at) this.stage.spawnEffect(prefab('prefab_moonday_result_bingo'), { at, z, watched, show, run: goesAfter(4) });
  }
}
