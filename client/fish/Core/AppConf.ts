/** Channels from 0 to 255. */
export interface Color {
  readonly r: number;
  readonly g: number;
  readonly b: number;
  readonly a: number;
}

/** Converts a colour like 0xRRGGBB. */
export const rgb = (hex: number, a = 255): Color => ({ r: hex >> 16, g: (hex >> 8) & 255, b: hex & 255, a });

export const COLOR = {
  COLOR_VIP_MONTH: rgb(0xff4200),
  COLOR_VIP_YEAR: rgb(0xff00b4),
  COLOR_BLACK: rgb(0x000000),
  COLOR_RED: rgb(0xff0000),
  COLOR_LIGHT_RED: rgb(0xff6e64),
  COLOR_VERMILION_RED: rgb(0xbc0000),
  COLOR_SHALLOW_YELLOW: rgb(0xffe400),
  COLOR_BRIGHT_YELLOW: rgb(0xfffc00),
  COLOR_DARK_YELLOW: rgb(0xfed20b),
  COLOR_LIGHT_YELLOW: rgb(0xffc30f),
  COLOR_GOLD_YELLOW: rgb(0xffde00),
  COLOR_EARTH_YELLOW: rgb(0xf4a53c),
  COLOR_GRAY_YELLOW: rgb(0xefd76a),
  COLOR_BRIGHT_BLUE: rgb(0x6aefe1),
  COLOR_GRAY_BLUE: rgb(0x3f9fe4),
  COLOR_LIGHT_BLUE: rgb(0x90bcdf),
  COLOR_DEEP_BLUE: rgb(0x1c67a0),
  COLOR_GRAY: rgb(0xa6a6a6),
  COLOR_GREEN: rgb(0x00ff00),
  COLOR_EMERALD_GREEN: rgb(0x3fe4c8),
  COLOR_BRIGHT_GREEN: rgb(0x00ffd8),
  COLOR_LIGHT_GREEN: rgb(0x14bc9b),
  COLOR_GRASS_GREEN: rgb(0x15ae67),
  COLOR_DARK_GREEN: rgb(0xd4d99b),
  COLOR_DEEP_GREEN: rgb(0x007465),
  COLOR_LIGHT_GRAY: rgb(0xd4d9dc),
  COLOR_ORANGE: rgb(0xfdc400),
  COLOR_DARK_RED: rgb(0xe70030),
  COLOR_SAPPHIRE_BLUE: rgb(0x0060ff),
  COLOR_DEEP_BROWN: rgb(0x745540),
  COLOR_ORANGE_YELLOW: rgb(0xffd800),
  COLOR_TRANSPARENT: rgb(0x000000, 0),
  COLOR_DARK_SCREEN_SHIELD: rgb(0x000000, 147),
  COLOR_LIGHT_SCREEN_SHIELD: rgb(0x000000, 51),
  COLOR_DARKER_SCREEN_SHIELD: rgb(0x000000, 178),
  COLOR_FFF956: rgb(0xfff956),
  COLOR_WHITE: rgb(0xffffff),
  COLOR_FDFF5D: rgb(0xfdff5d),
  COLOR_A7EAFF: rgb(0xa7eaff),
  COLOR_58A0B7: rgb(0x58a0b7),
  COLOR_2CEDFE: rgb(0x2cedfe),
  COLOR_87EAFF: rgb(0x87eaff),
  COLOR_1EA8E4: rgb(0x1ea8e4),
  COLOR_FFE25A: rgb(0xffe25a),
  COLOR_6096CE: rgb(0x6096ce),
  COLOR_00FFFC: rgb(0x00fffc),
  COLOR_00FF06: rgb(0x00ff06),
  COLOR_F48707: rgb(0xf48707),
  COLOR_FF1402: rgb(0xff1402),
  COLOR_01D994: rgb(0x01d994),
  COLOR_024E8E: rgb(0x024e8e),
  COLOR_AB5407: rgb(0xab5407),
  COLOR_2C96CC: rgb(0x2c96cc),
  COLOR_1B80C7: rgb(0x1b80c7),
  COLOR_B03606: rgb(0xb03606),
  COLOR_17649A: rgb(0x17649a),
  COLOR_00881A: rgb(0x00881a),
  COLOR_672200: rgb(0x672200),
  COLOR_2ECDEA: rgb(0x2ecdea),
  COLOR_9C4A01: rgb(0x9c4a01),
  COLOR_733803: rgb(0x733803),
  COLOR_744303: rgb(0x744303),
  COLOR_005EC7: rgb(0x005ec7),
  COLOR_1B3196: rgb(0x1b3196),
  COLOR_FFC8C2: rgb(0xffc8c2),
  COLOR_A7665E: rgb(0xa7665e),
  COLOR_A6A6A6: rgb(0xa6a6a6),
} as const;

/** Milliseconds. */
export const WEBTIMEOUT = 20000;
export const TCPTIMEOUT = 10000;
export const IDLETIMEOUT = 10000;
export const BROAD_IDLEINTERVAL = 30000;
export const BROAD_IDLETIMEOUT = 60000;
export const BROAD_RECONN_INTVERVAL = 30000;

export const MYPROP_ID_BEAN = 800;
export const MYPROP_ID_REDPACKET = 20;

export enum PROTO {
  GAME = 'game',
}

export const SHARE_CONFIG = {
  SHARE_TRANSMIT: '【分享】微信右上角转发',
  SHARE_FRIEND: '【分享】私人场分享房间号',
  SHARE_INVITE: '【分享】来领豆啦',
  SHARE_TASK: '【分享】任务分享/大厅分享有礼',
  SHARE_RESULT_LOSE: '【分享】结算失败分享',
  SHARE_RESULT_WIN: '【分享】胜利结算-炫耀',
  SHARE_ALMS_DOUBLE: '【分享】救济金双倍',
  SHARE_GET_ALMS: '【分享】获得救济金',
  SHARE_GET_LUCKY_BOX: '【分享】幸运宝箱',
} as const;

export const GAME_CYCLE_EVENT = {
  GAME_CYCLE_EVENT_SPLASH: '【生命周期】闪屏页',
  GAME_CYCLE_EVENT_DOWNLOAD: '【生命周期】下载时间',
  GAME_CYCLE_EVENT_DOWNLOAD_FAIL: '【生命周期】下载失败',
  GAME_CYCLE_EVENT_AUTH: '【生命周期】微信授权',
  GAME_CYCLE_EVENT_HALL: '【生命周期】大厅',
  GAME_CYCLE_EVENT_GAME: '【生命周期】游戏中',
  GAME_CYCLE_EVENT_GAME_COUNT: '【生命周期】游戏局数',
} as const;
