import { escapeRich, inGroups } from '#engine';
import { DateUtil } from '#main/Util/DateUtil';
import { GameConfig } from '../../Config/GameConfig.ts';
import { ENUM_HORN_TYPE } from '../../Core/AppDef.ts';
import { HallModel } from '../../Models/HallModel.ts';
import type { HornContent } from '../../Net/Socket/game/types.ts';

const COLORS = { yellow: '#fdff5d', white: '#ffffff', orange: '#f48707', cyan: '#00fffc' };

type Part = [color: keyof typeof COLORS, text: unknown];

const roomName = (room: HornContent['f']): string =>
  room?.rname || (room && HallModel.getNormalRoomInfoByRoomId(room.rid ?? -1)?.room_name) || '未知房间';

const turretName = (user: HornContent['u']): string =>
  user?.bnick ?? GameConfig.getTurretSkinDataByType(user?.battery || 1)?.battery_nick ?? '未知炮台';

const sum = (award: HornContent['g']): string => inGroups(String(award?.chip ?? ''));

/** The beginning of all messages about a win. */
const congratulation = (seconds: number | undefined, user: HornContent['u'], place: string): Part[] => [
  ['yellow', `${DateUtil.getWholeTimeSString((seconds ?? 0) * 1000)} `],
  ['white', '恭喜 '],
  ['orange', `${escapeRich(String(user?.nick ?? ''))} `],
  ['white', '在 '],
  ['yellow', `${place} `],
];

/** The text of each type of message. */
const texts: { [T in ENUM_HORN_TYPE]?: (content: HornContent) => Part[] } = {
  [ENUM_HORN_TYPE.STOP_SERVER]: ({ r, t, d }) => [
    ['yellow', `${r ?? ''} `],
    ['white', '服务器将于 '],
    ['yellow', `${DateUtil.getWholeTimeSString(t ?? 0)} `],
    ['white', '关闭，持续大约 '],
    ['yellow', `${d ?? ''} `],
    ['white', '，请合理安排游戏时间，感谢支持本游戏。'],
  ],
  [ENUM_HORN_TYPE.SYSTEM_NOTICE]: ({ news }) => [['white', news]],
  [ENUM_HORN_TYPE.CATCH_FISH]: ({ t, u, f, g }) => [
    ...congratulation(t, u, roomName(f)),
    ['white', '中使用 '],
    ['yellow', `${u?.multi ?? ''}倍 `],
    ['cyan', `${turretName(u)} `],
    ['white', '捕获 '],
    ['yellow', `${f?.score ?? ''}分${f?.name ?? ''} `],
    ['white', '获得 '],
    ['yellow', `${sum(g)} `],
    ['white', '鱼币'],
  ],
  [ENUM_HORN_TYPE.PP_AWARD]: ({ t, u, f, p }) => [
    ...congratulation(t, u, roomName(f)),
    ['white', '中使用 '],
    ['cyan', `${turretName(u)} `],
    ['white', '捕获黄金鱼瓜分奖池 '],
    ['yellow', sum(p)],
  ],
  [ENUM_HORN_TYPE.ACTIVITY_AWARD]: ({ t, u, a, p }) => [
    ...congratulation(t, u, a?.title ?? ''),
    ['white', '中获得 '],
    ['cyan', `${p?.name ?? ''} `],
    ['white', ` ${a?.wish ?? ''}`],
  ],
};

/**
 * Returns the message as rich text, or null if its type is unknown. Texts from the server can contain markup, but player names
 * can't.
 */
export function hornText(type: ENUM_HORN_TYPE, content: HornContent): string | null {
  const parts = texts[type]?.(content);
  if (!parts) return null;
  return parts.map(([color, text]) => `<color=${COLORS[color]}>${text ?? ''}</color>`).join('');
}
