import { instantiate, type Node } from '#engine';
import { dispatchEvent } from '#main/Event/EventWrapper';
import { WindowUtil } from '#main/Util/WindowUtil';
import { GameConfig } from '../../../Config/GameConfig.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { FishMoratorium } from '../Binggo/FishMoratorium.ts';
import { WIDE_SHIFT } from '../NavigateLayer.ts';
import type { Member, RoomLayer } from '../RoomLayer.ts';
import { slideIn } from './slideIn.ts';

/** Countdowns to a boss, and to the end of a fishing ban. */
export class Countdowns implements Member {
  moratorium!: Node;
  bossShowTime!: () => Node;

  private _bossComeTime: Node | null = null;
  private _worldBossTime: Node | null = null;

  constructor(private layer: RoomLayer) {}

  clear(): void {
    this.closeBossComeTime();
    this.hideWorldBossComeTime();
    this.onCloseFishMoratorium();
  }

  showBossComeTime = (): void => {
    if (this._bossComeTime || this._worldBossTime) return;
    this._bossComeTime = this.bossShowTime();
    this._bossComeTime.scale *= WindowUtil.SCALE_FIT;
    this.toCorner(this._bossComeTime);
  };
  closeBossComeTime = (): void => {
    this._bossComeTime?.destroy();
    this._bossComeTime = null;
  };
  showWorldBossComeTime = (): void => {
    this.closeBossComeTime();
    if (this._worldBossTime) return;
    this.layer.load('game/prefabVORN/worldBoss/prefab_hsjl_time', prefab => {
      if (this._worldBossTime) return;
      this._worldBossTime = instantiate(prefab);
      this.toCorner(this._worldBossTime);
    });
  };
  hideWorldBossComeTime = (): void => {
    this._worldBossTime?.destroy();
    this._worldBossTime = null;
  };
  setBossComeView(visible: boolean): void {
    for (const countdown of [this._bossComeTime, this._worldBossTime]) if (countdown) countdown.active = visible;
  }
  private toCorner(countdown: Node): void {
    const { DEVICE_W, DEVICE_H, SCALE_FIT, SCALE_Y } = WindowUtil;
    const y = DEVICE_H - 170 * SCALE_Y;
    // next to the column of drawers, because its first tab is at the same height
    const x = GameConfig.getSuitPosX(212 * SCALE_FIT, WIDE_SHIFT, 1);
    slideIn(this.layer.node, countdown, { x: DEVICE_W / 2, y }, { x, y });
    // close open drawers there
    dispatchEvent(AppEvent.NTF_HIDE_UPGRADE_CONTENT);
  }

  onShowFishMoratorium({ remain }: { remain: number }): void {
    this.moratorium.active = true;
    const countdown = this.moratorium.get(FishMoratorium);
    if (countdown) countdown.nTime = remain;
  }
  onCloseFishMoratorium(): void {
    this.moratorium.get(FishMoratorium)?.stopTime();
    this.moratorium.active = false;
  }
}
