/*
 * Turns timestamps and remaining seconds into the texts that the game shows. Dates go through
 * fields, which splits a timestamp into padded local parts that each formatter joins with its own
 * separators. Countdowns are split by division with the constants in SECONDS, and values outside
 * the range of a format become zeros. The units differ between methods: getLeftTimeString and
 * getHHORSSTimeString take milliseconds and convert them first, while the other countdowns take
 * seconds.
 */
import { localDate, now } from '#engine';

/** Durations in milliseconds. */
export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;
/** Durations in seconds, which the server uses. */
export const SECONDS = { minute: 60, hour: 3600, day: 86_400 };
const { minute, hour, day } = SECONDS;

const two = (n: number): string => (n < 10 ? `0${n}` : `${n}`);

/**
 * The year stays a number and the other parts are texts of at least two digits. Months count from
 * 0 in a Date, hence the + 1.
 */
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
  // The negated condition also catches NaN, which fails both comparisons. A full day, 86400,
  // already gives 00:00:00, because this format has no place for days.
  if (!(sec > 0 && sec < day)) return '00:00:00';
  return `${two(Math.floor(sec / hour))}:${two(Math.floor((sec % hour) / minute))}:${two(sec % minute)}`;
}

function getMMSSTimeString(sec: number): string {
  if (!(sec > 0 && sec < hour)) return '00:00';
  return `${two(Math.floor(sec / minute))}:${two(Math.floor(sec % minute))}`;
}

/**
 * Splits seconds into padded parts, where days have no upper limit. For example, 93784 is 1 day
 * and 7384 s, which gives 01, 02, 03 and 04. Negative or unreadable input counts as 0.
 */
function getTimeTabString(sec: number | string) {
  const left = Number(sec) > 0 ? Number(sec) : 0;
  return {
    d: two(Math.floor(left / day)),
    h: two(Math.floor((left % day) / hour)),
    m: two(Math.floor((left % hour) / minute)),
    s: two(left % minute),
  };
}

/**
 * Accepts numbers only: a numeric text such as "60" gives zeros here, but one minute in
 * getTimeTabString.
 */
const getTimeTabDHMSString = (sec: unknown) => getTimeTabString(typeof sec === 'number' ? sec : 0);

/** Formats dates and countdowns. Dates are in milliseconds and shown in local time. Most countdowns are in seconds. */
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
  // This is the day of the month, not of the week.
  getCurrentDay: (): number => localDate().getDate(),

  // Leaves out parts that are zero: 90,000,000 ms are 90,000 s, shown as "1天,1小时". Less than one
  // second gives an empty text.
  getLeftTimeString(ms: number): string {
    const sec = Math.floor(ms / 1000);
    const days = Math.floor(sec / day);
    const rest = sec - days * day;
    const parts: [number, string][] = [
      [days, '天'],
      [Math.floor(rest / hour), '小时'],
      [Math.floor((rest % hour) / minute), '分钟'],
      [rest % minute, '秒'],
    ];
    return parts
      .filter(([count]) => count > 0)
      .map(([count, unit]) => `${count}${unit}`)
      .join(',');
  },
  // Below one day this shows hours, minutes and seconds, from one day on only days and hours:
  // 90,000,000 ms become "1天1时".
  getHHORSSTimeString(ms: number): string {
    const sec = Math.floor(ms / 1000);
    if (sec < day) return getHHMMSSBySec(sec);
    return `${Math.floor(sec / day)}天${Math.floor((sec % day) / hour)}时`;
  },
  getHHMMSSBySec,
  getMMSSTimeString,
  getFormatLeftTimeString: (sec: number): string => (sec >= hour ? getHHMMSSBySec(sec) : getMMSSTimeString(sec)),
  /** Formats minutes and seconds. Full hours are omitted. */
  getMMSSBySec: (sec: number): string => (sec > 0 ? `${two(Math.floor((sec % hour) / minute))}:${two(sec % minute)}` : '00:00'),
  getDHSBySec(sec: number): string {
    const { d, h, m, s } = getTimeTabDHMSString(sec);
    return `${d}日${h}时${m}分${s}秒`;
  },
  getTimeTabDHMSString,
  getTimeTabString,

  /** Whether two times are on different days. This is also true if `stamp` is missing. */
  getIsDiffDay(stamp?: number | null, other?: number | null): boolean {
    // A missing stamp counts as 1970, which is far more than a day from now. A missing or zero
    // `other` means the current time.
    const a = stamp || 0;
    const b = other || now();
    // The day of the month alone would treat 5 March and 5 April as the same day, so times at
    // least 24 hours apart are sorted out first.
    return Math.abs(a - b) >= DAY || localDate(a).getDate() !== localDate(b).getDate();
  },
};
