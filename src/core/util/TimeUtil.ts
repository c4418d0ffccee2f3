const WEEKDAYS = '日一二三四五六';
const WEEKDAYS_EN = ['Sun', 'Mon', 'Tues', 'Wed', 'Thurs', 'Fri', 'Sat'];
const DAY = 86_400_000;

const two = (value: number): string => `${value}`.padStart(2, '0');
const clockText = (date: Date): string => `${two(date.getHours())}:${two(date.getMinutes())}`;
const weekday = (date: Date): string => WEEKDAYS.charAt(date.getDay());

/** Countdowns, times and dates as texts, in the local time of the device. */
export const TimeUtil = {
  /** A duration as 1:02:05, or as 02:05 below an hour. */
  formatTime(seconds: number): string {
    const hours = Math.floor(seconds / 3600);
    return (hours > 0 ? `${hours}:` : '') + TimeUtil.GetTimeStrEx(seconds % 3600);
  },

  /** A duration as 01:02:05, or as 00:00 when the time is up. */
  GetTimeStr(seconds: number): string {
    return seconds <= 0 ? '00:00' : `${two(Math.floor(seconds / 3600))}:${TimeUtil.GetTimeStrEx(seconds % 3600)}`;
  },

  /** A duration in minutes and seconds. An hour and two minutes are 62:00. */
  GetTimeStrEx(seconds: number): string {
    const whole = Math.max(0, Math.floor(seconds));
    return `${two(Math.floor(whole / 60))}:${two(whole % 60)}`;
  },

  getSimpleTime(): string {
    return clockText(new Date());
  },

  getDateAndWeek(): string {
    const now = new Date();
    return `${two(now.getMonth() + 1)}月${two(now.getDate())}号 星期${weekday(now)}`;
  },

  getPhoneMoreTime(time: number): string {
    const date = new Date(time);
    return `${date.getDate()}日${two(date.getHours())}点`;
  },

  getDateArr(time: number): [year: number, month: number, day: number] {
    const date = new Date(time);
    return [date.getFullYear(), date.getMonth() + 1, date.getDate()];
  },

  getMemoryTime(time: number): string {
    const date = new Date(time);
    return `${two(date.getMonth() + 1)}.${two(date.getDate())} ${WEEKDAYS_EN[date.getDay()]}`;
  },

  /** How long ago a time was; the older, the less exact. */
  timestampFormat(time: number): string {
    if (time <= 0) return '';
    const now = Date.now();
    const seconds = (now - time) / 1000;
    if (seconds < 60) return '刚刚';
    if (seconds < 3600) return `${Math.floor(seconds / 60)}分钟前`;

    const date = new Date(time);
    const isDayOf = (other: number) => date.toDateString() === new Date(other).toDateString();
    if (isDayOf(now)) return `今天${clockText(date)}`;
    if (isDayOf(now - DAY)) return `昨天${clockText(date)}`;
    const [year, month, day] = TimeUtil.getDateArr(time);
    const years = year === new Date(now).getFullYear() ? '' : `${two(year % 100)}/`;
    return `${years}${month}/${day} ${clockText(date)}`;
  },

  /** Formats a time by a pattern such as "yyyy.MM.dd". */
  millisecondsToDate(time: number, pattern: string): string {
    const date = new Date(time);
    const fields: [RegExp, number][] = [
      [/M+/, date.getMonth() + 1],
      [/d+/, date.getDate()],
      [/h+/, date.getHours()],
      [/H+/, date.getHours()],
      [/m+/, date.getMinutes()],
      [/s+/, date.getSeconds()],
      [/q+/, Math.floor(date.getMonth() / 3) + 1],
    ];
    const start = pattern
      .replace(/y+/, run => `${date.getFullYear()}`.slice(-run.length))
      .replace(/E+/, run => ['', '周', '星期'][Math.min(run.length, 3) - 1]! + weekday(date));
    return fields
      .reduce((text, [run, value]) => text.replace(run, letters => (letters.length === 1 ? `${value}` : two(value))), start)
      .replace('S', `${date.getMilliseconds()}`);
  },
};
