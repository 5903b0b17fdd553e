/** The services' time. The agency works in New York, and its records hold that place's wall-clock time. */
const ZONE = 'America/New_York';

/** A wall-clock moment, kept in the UTC fields of a Date so that the machine's own zone never matters. */
export type Wall = Date;

const parts = new Intl.DateTimeFormat('en-US', {
  timeZone: ZONE,
  hourCycle: 'h23',
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
});

/** What the agency's clocks show at a moment. */
export function wallTime(instant: Date): Wall {
  const read = Object.fromEntries(parts.formatToParts(instant).map(({ type, value }) => [type, Number(value)]));
  return new Date(Date.UTC(read.year, read.month - 1, read.day, read.hour, read.minute, read.second));
}

export class Clock {
  private fixed?: Wall;

  constructor(now?: string) {
    this.set(now);
  }

  /** Stands still at the given moment; a time without a zone is the agency's. Without a time it runs again. */
  set(now?: string) {
    if (now === undefined) {
      this.fixed = undefined;
      return;
    }
    const zoned = /(Z|[+-]\d\d:?\d\d)$/.test(now);
    const moment = new Date(zoned || !now.includes('T') ? now : `${now}Z`);
    if (Number.isNaN(moment.getTime())) throw new RangeError(`not an ISO time: ${now}`);
    this.fixed = zoned ? wallTime(moment) : moment;
  }

  now(): Wall {
    return new Date(this.fixed ?? wallTime(new Date()));
  }
}

const two = (value: number) => String(value).padStart(2, '0');
export const isoDate = (wall: Wall) => wall.toISOString().slice(0, 10);
/** "2025-03-07T14:05:00", without a zone. */
export const isoTime = (wall: Wall) => wall.toISOString().slice(0, 19);
/** "2025-03-07 14:05" */
export const isoMinute = (wall: Wall) => isoTime(wall).slice(0, 16).replace('T', ' ');
export const hoursMinutes = (wall: Wall) => `${two(wall.getUTCHours())}:${two(wall.getUTCMinutes())}`;
/** "09:05AM" */
export const twelveHour = (time: string) => {
  const [hour, minute] = time.split(':').map(Number);
  return `${two(hour % 12 || 12)}:${two(minute)}${hour < 12 ? 'AM' : 'PM'}`;
};
/** "03/06/2024 09:05 PM" */
export const slashedMinute = (wall: Wall) => {
  const [year, month, day] = isoDate(wall).split('-');
  return `${month}/${day}/${year} ${twelveHour(hoursMinutes(wall)).replace(/([AP]M)/, ' $1')}`;
};
/** "03/06/2024" as "2024-03-06". */
export const isoDay = (slashed: string) => slashed.replace(/^(\d\d)\/(\d\d)\/(\d{4})$/, '$3-$1-$2');
/** "03/06/2024 9:05 PM" as "2024-03-06T21:05:00". A day alone is its midnight. */
export function isoMoment(slashed: string): string {
  const [date, time = '12:00', half = 'AM'] = slashed.trim().split(' ');
  const [hour, minute] = time.split(':').map(Number);
  return `${isoDay(date)}T${two((hour % 12) + (half === 'PM' ? 12 : 0))}:${two(minute)}:00`;
}

export const HOUR = 3_600_000;
export const DAY = 24 * HOUR;
/** The same moment in Eastern Standard Time, which some records keep all summer. */
export const standardTime = (wall: Wall): Wall => {
  const hasSummerTime = wallTime(later(wall, 5 * HOUR)).getTime() !== wall.getTime();
  return hasSummerTime ? later(wall, -HOUR) : wall;
};
export const startOfDay = (wall: Wall): Wall => new Date(Math.floor(wall.getTime() / DAY) * DAY);
export const later = (wall: Wall, milliseconds: number): Wall => new Date(wall.getTime() + milliseconds);
/** A time of day "HH:mm" on the day of the given moment. */
export const at = (day: Wall, time: string): Wall => {
  const [hour, minute] = time.split(':').map(Number);
  return later(startOfDay(day), hour * HOUR + minute * 60_000);
};
