import { SKILL_ID } from '../../../Core/AppDef.ts';
import { GameModel } from '../../../Models/GameModel.ts';
import { ViewModel } from '../../../Models/ViewModel.ts';

/** The state of a skill button. */
interface State {
  id: SKILL_ID;
  name: string;
  /** The player's number of cards. */
  cards: number;
  disabled: boolean;
  /** Whether the skill is active. */
  running: boolean;
}

export const TEAM_WAITS = '小队大于两人才可以开始捕鱼';
const OTHER_WEAPON = '已装载其他武器，无法使用技能';

export const teamWaits = (): boolean => GameModel.isTeamRoom && !GameModel.teamGameBegin;
const holdsHarpoon = (): boolean => ViewModel.getPlayerArms(GameModel.myRealSeat) !== -1;
const holdsWarhead = (): boolean => ViewModel.getPlayerIsEquipWarhead(GameModel.myRealSeat);
const aims = (id: SKILL_ID): boolean => id === SKILL_ID.ac || id === SKILL_ID.sc;

/**
 * Whether a repeated skill has to wait. Without the turret, it would end immediately, but still cost a card. After a reconnection,
 * the skill may still be active, which the client only knows when the state of the table has arrived.
 */
export const mustWait = (): boolean =>
  GameModel.myBoardInfo.player_id === -1 || GameModel.isInMiniGame() || ViewModel.hasWeapon(GameModel.myRealSeat);

/**
 * Returns the reason why a tap has no effect. The result is a text for the player, '' if nothing should be shown, or null if the
 * skill can be used.
 */
export function refuseTap({ id, name, disabled, running }: State): string | null {
  if (teamWaits()) return TEAM_WAITS;
  if (GameModel.myAntiLimit) return '';
  if (running) return '';
  if (disabled) return `当前无法使用${name}技能`;
  if (aims(id) && holdsHarpoon()) return OTHER_WEAPON;
  if (aims(id) && holdsWarhead()) return `已装载弹头，无法使用${name}技能`;
  return null;
}

/**
 * Returns the reason why a long press has no effect, in the same way as `refuseTap`. If there are several reasons, it returns the
 * last one with a text.
 */
export function refuseLongPress({ id, cards, disabled }: State): string | null {
  const reasons: [applies: boolean, text: string][] = [
    [cards <= 0, '道具不足，无法自动使用'],
    [disabled, '当前无法使用该技能'],
    [GameModel.isMoratorium, ''],
    [GameModel.myAntiLimit, ''],
    [teamWaits(), TEAM_WAITS],
    [ViewModel.isShowBankruptIcon, ''],
    [holdsHarpoon(), OTHER_WEAPON],
    [holdsWarhead(), '已装载弹头，无法使该技能'],
    [!aims(id), '该道具不支持自动使用'],
  ];
  const found = reasons.filter(([applies]) => applies);
  return found.length ? (found.findLast(([, text]) => text)?.[1] ?? '') : null;
}
