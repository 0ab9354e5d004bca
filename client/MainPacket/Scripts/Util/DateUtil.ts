import { localDate, now } from '#engine';

const MINUTE = 60;
const HOUR = 3600;
const DAY = 86400;

const two = (n: number): string => (n < 10 ? `0${n}` : `${n}`);

function fields(ms: number) {
  const date = localDate(ms);
  return {
    Y: date.getFullYear(),
    M: two(date.getMonth() + 1),
    D: two(date.getDate()),
    h: two(date.getHours()),
    m: two(date.getMinutes()),
    s: two(date.getSeconds()),
  };
}

function getYearMonthDayStringSp(ms: number): string {
  const { Y, M, D } = fields(ms);
  return `${Y}.${M}.${D}`;
}

function getHHMMSSBySec(sec: number): string {
  if (!(sec > 0 && sec < DAY)) return '00:00:00';
  return `${two(Math.floor(sec / HOUR))}:${two(Math.floor((sec % HOUR) / MINUTE))}:${two(sec % MINUTE)}`;
}

function getMMSSTimeString(sec: number): string {
  if (!(sec > 0 && sec < HOUR)) return '00:00';
  return `${two(Math.floor(sec / MINUTE))}:${two(Math.floor(sec % MINUTE))}`;
}

function getTimeTabString(sec: number | string) {
  const left = Number(sec) > 0 ? Number(sec) : 0;
  return {
    d: two(Math.floor(left / DAY)),
    h: two(Math.floor((left % DAY) / HOUR)),
    m: two(Math.floor((left % HOUR) / MINUTE)),
    s: two(left % MINUTE),
  };
}

const getTimeTabDHMSString = (sec: unknown) => getTimeTabString(typeof sec === 'number' ? sec : 0);

/** Date texts take milliseconds and show local time; countdowns take seconds where not named otherwise. */
export const DateUtil = {
  getYearMonthDayString(ms: number): string {
    const { Y, M, D } = fields(ms);
    return `${Y}年${M}月${D}日`;
  },
  getYearMonthDayStringSp,
  getDateSepByDotString: getYearMonthDayStringSp,
  getHoursMinuteString(ms: number): string {
    const { h, m } = fields(ms);
    return `${h}:${m}`;
  },
  getDateYMDHMString(ms: number): string {
    const { Y, M, D, h, m } = fields(ms);
    return `${Y}.${M}.${D}-${h}:${m}`;
  },
  getDateWholeString(ms: number): string {
    const { Y, M, D, h, m, s } = fields(ms);
    return `${Y}.${M}.${D} ${h}:${m}:${s}`;
  },
  getWholeTimeNOSString(ms: number): string {
    const { Y, M, D, h, m } = fields(ms);
    return `${Y}-${M}-${D} ${h}:${m}`;
  },
  getWholeTimeSString(ms: number): string {
    const { Y, M, D, h, m, s } = fields(ms);
    return `${Y}-${M}-${D} ${h}:${m}:${s}`;
  },
  getCurrentDay: (): number => localDate().getDate(),

  getLeftTimeString(ms: number): string {
    const sec = Math.floor(ms / 1000);
    const days = Math.floor(sec / DAY);
    const rest = sec - days * DAY;
    const parts: [number, string][] = [
      [days, '天'],
      [Math.floor(rest / HOUR), '小时'],
      [Math.floor((rest % HOUR) / MINUTE), '分钟'],
      [rest % MINUTE, '秒'],
    ];
    return parts
      .filter(([count]) => count > 0)
      .map(([count, unit]) => `${count}${unit}`)
      .join(',');
  },
  getHHORSSTimeString(ms: number): string {
    const sec = Math.floor(ms / 1000);
    if (sec < DAY) return getHHMMSSBySec(sec);
    return `${Math.floor(sec / DAY)}天${Math.floor((sec % DAY) / HOUR)}时`;
  },
  getHHMMSSBySec,
  getMMSSTimeString,
  getFormatLeftTimeString: (sec: number): string => (sec >= HOUR ? getHHMMSSBySec(sec) : getMMSSTimeString(sec)),
  /** Whole hours are dropped. */
  getMMSSBySec: (sec: number): string => (sec > 0 ? `${two(Math.floor((sec % HOUR) / MINUTE))}:${two(sec % MINUTE)}` : '00:00'),
  getDHSBySec(sec: number): string {
    const { d, h, m, s } = getTimeTabDHMSString(sec);
    return `${d}日${h}时${m}分${s}秒`;
  },
  getTimeTabDHMSString,
  getTimeTabString,

  /** A missing stamp counts as another day, so a choice that was never made never blocks. */
  getIsDiffDay(stamp?: number | null, other?: number | null): boolean {
    const a = stamp || 0;
    const b = other || now();
    return Math.abs(a - b) >= DAY * 1000 || localDate(a).getDate() !== localDate(b).getDate();
  },
};
