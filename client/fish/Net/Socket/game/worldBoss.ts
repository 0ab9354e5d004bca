/*
 * Runs the client's side of the fight against the sea god. Each message is sorted by its `a` and
 * either changes `GameModel.worldBossInfo`, which the panel and the end of the fight share, or is
 * passed on as an event. The hit points stored by the last panel message decide later whether the
 * boss was defeated or escaped.
 */
import { dispatchEvent } from '#main/Event/EventWrapper';
import { prompt } from '../../../Common/prompt.ts';
import { KKWORLDBOSSPANELINFO } from '../../../Core/AppDef.ts';
import { AppEvent } from '../../../Core/AppEvent.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import type { Amounts } from '../../Web/types.ts';
import { isMe, setChips, write } from '../writing.ts';
import { fishOf } from './schedule.ts';
import type { BossNews, BossPanel } from './types.ts';

function showPanel(): void {
  dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_PANEL);
  dispatchEvent(AppEvent.NTF_UPDATE_WORLD_BOSS_PANL);
}

/**
 * Builds a new info object rather than changing the old one, so nothing from an earlier panel
 * message survives. Missing lists become empty.
 */
function setPanel({ s, r, sjs, ps, pl = [], rl = [] }: BossPanel): void {
  const info = new KKWORLDBOSSPANELINFO();
  write(info, { damage: s, myRank: r, stone: sjs, bossState: ps });
  info.bossHP = pl;
  info.otherRank = rl.map(row => ({ userId: row.u, damage: row.s, nick: row.n, rank: row.r }));
  GameModel.worldBossInfo = info;
  showPanel();
}

function payStones(u: number, won?: Amounts, totals?: Amounts): void {
  if (isMe(u)) write(GameModel.worldBossInfo, { stone: totals?.sjs });
  // The award event goes out before the chips are changed, and the coin event after it. An award
  // without chips is shown as 0.
  dispatchEvent(AppEvent.NTF_WORLD_BOSS_STONE_AWARD, { u, m: won?.c ?? 0 });
  setChips(u, totals?.c);
  dispatchEvent(AppEvent.NTF_UPDATE_USER_COIN, u);
}

/** The sea god's last hit points have just arrived. Players who come back after the fight haven't got them, and see no message. */
function tellEnd(): void {
  const { bossHP } = GameModel.worldBossInfo;
  // One phase with hit points left is enough for an escape: [[100, 0], [100, 30]] gives true,
  // [[100, 0], [100, 0]] gives false. An empty list also gives false, but then no message is
  // shown.
  GameModel.worldBossEscaped = bossHP.some(([, left]) => left > 0);
  if (bossHP.length) prompt(GameModel.worldBossEscaped ? '时间到了，海神逃走了！' : '海神被击败了！', { second: 2.5 });
}

function endFight(fishId: number, damage: number, tickets = 0): void {
  tellEnd();
  dispatchEvent(AppEvent.REMOVE_WORLD_BOSS, fishId);
  GameModel.worldBossTicket = tickets;
  // A player who did no damage gets the failure view instead of a damage figure.
  if (damage > 0) dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_DAMAGE_BINGO, damage);
  else dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_FAILED_BING);
}

export function _parseWorldBossInfo(news: BossNews): void {
  switch (news.a) {
    case 0:
      return setPanel(news);
    case 1:
      write(GameModel.worldBossInfo, { damage: news.f });
      return showPanel();
    case 2:
      return payStones(news.u, news.w, news.f);
    case 3:
      // the wheel dialog has already updated the totals
      if (news.w && news.w.b > 0) dispatchEvent(AppEvent.NTF_SHOW_WORLD_BOSS_AWARD_BINGO, { u: news.u, n: news.w.b });
      return;
    case 4:
      // The fish id may arrive as a string, so it is converted before the event. Without `w` the
      // tickets are 0.
      return endFight(Number(news.f), news.s, news.w?.wbw);
    case 5:
      // An empty or missing list of fish dispatches nothing.
      if (news.fs?.length)
        dispatchEvent(AppEvent.NFT_WORLD_BOSS_CALL_FISHS, { fishId: Number(news.f), fishData: news.fs.map(fishOf) });
  }
}

export const onNtfWorldBoss = _parseWorldBossInfo;
