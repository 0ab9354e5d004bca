import { call, moveTo, type Node, now, sequence, type TouchEvent, wait } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { SuddenOffer } from '../../../Common/SuddenOffer.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { closesPanel } from '../closesPanel.ts';
import { Spot } from '../Spot.ts';

const SECONDS = 0.3;
/** Seconds after which a drawer closes if it has opened by itself. */
const STAYS = 8;
const FOLD = 11;
/** Distance between the upper edge of the window and the lower end of the boss countdown. */
const COUNTDOWN = 205;
/** The last opened drawer of those that use the same space. */
let sharing: Slide | null = null;
/** Open panels that cover the boss countdown. */
const covering = new Set<Node>();

/** Moves a drawer to the front. Panels can overlap, because they are higher than the distance between their tabs. */
export function toFront(drawer: Node): void {
  drawer.z = Math.max(0, ...(drawer.parent?.children.filter(other => other !== drawer).map(({ z }) => z + 1) ?? []));
}

/** Hides the boss countdown while a panel covers it. */
export function coverCountdown(panel: Node, covers: boolean): void {
  if (covers) covering.add(panel);
  else covering.delete(panel);
  // the player may have left the room while drawers were open
  for (const other of covering) if (!other.valid) covering.delete(other);
  dispatchEvent(AppEvent.NTF_SET_BOSS_TIME_VISIBLE, !covering.size);
}
function reachesCountdown(panel: Node): boolean {
  const { y, height } = panel.worldBox();
  return y + height > WindowUtil.DEVICE_H - COUNTDOWN * WindowUtil.SCALE_Y;
}

/** Closes a drawer that has opened by itself. It stays open as long as a guide needs it. */
export function foldLater(drawer: Node, fold: () => void, isGuided = () => false): void {
  drawer.stop(FOLD);
  const end = call(() => (isGuided() ? foldLater(drawer, fold, isGuided) : fold()));
  drawer.run(sequence(wait(STAYS), end), FOLD);
}

/** The panel of a drawer. It slides to the right by its width and `more`, and back to its initial position. */
export class Slide {
  /** Whether the panel is open or opening. */
  curShowBg = false;
  isAction = false;
  private home: number;
  private openedAt = 0;

  constructor(
    private drawer: Node,
    private panel: Node,
    private more = 0,
    /** Closes the drawer when another one opens in the same space. Only the lowest drawers have this. */
    private giveWay?: () => void,
  ) {
    this.home = panel.x;
  }

  move(open: boolean, ended?: () => void): void {
    if (open) toFront(this.drawer);
    if (open) for (const part of this.panel.children) part.get(SuddenOffer)?.appear();
    if (open && this.giveWay) this.takePlace();
    if (open && !this.curShowBg) this.openedAt = now();
    this.curShowBg = open;
    this.isAction = true;
    if (open && reachesCountdown(this.panel)) coverCountdown(this.panel, true);
    const end = call(() => {
      this.isAction = false;
      if (!open && this.coversCountdown) coverCountdown(this.panel, false);
      Spot.makeRoom();
      ended?.();
    });
    this.panel.stopAll();
    this.panel.run(sequence(moveTo(SECONDS, this.home + (open ? this.panel.width + this.more : 0), 0), end));
  }
  /** Closes the lowest drawers, because they use the same space as the buttons of the turret. */
  static clearTurret(): void {
    if (sharing?.curShowBg && sharing.panel.valid) sharing.giveWay?.();
  }
  private takePlace(): void {
    if (sharing !== this) Slide.clearTurret();
    sharing = this;
    dispatchEvent(AppEvent.NTF_CLOSE_CHANGE_BATTERY_ITEM);
  }
  /** Called when the player taps the tab. */
  toggle(drawer: { showBg(): void; hideBg(): void }): void {
    if (this.isAction) return;
    this.drawer.stop(FOLD);
    if (this.curShowBg) drawer.hideBg();
    else drawer.showBg();
  }
  snapShut(): void {
    this.panel.stopAll();
    this.curShowBg = this.isAction = false;
    this.panel.x = this.home;
  }
  get coversCountdown(): boolean {
    return covering.has(this.panel);
  }
  isClosedBy = (touch: TouchEvent): boolean => this.curShowBg && closesPanel(this.panel, this.openedAt, touch);
}
