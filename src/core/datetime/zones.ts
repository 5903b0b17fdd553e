/** Times are shown in the zone of the place they belong to. */
import moment from 'moment-timezone';
import { TIMEZONES } from '../constants/timezones';
import { sameId } from '../helpers';
import type { Id, UserInfo } from '../userInfo';
import { known } from './known';

export interface ZonedDateRequest {
  /** A text laid out by `inputFormat`, or a point in time. */
  date?: string | Date | number | null;
  inputFormat?: string;
  outputFormat?: string;
  /** The zone in which a text is read, and in which the time is shown when no other is found. */
  inputTimezone?: string;
  staffId?: Id | null;
  /** Looked at only without a `staffId`. */
  residentId?: Id | null;
  ohId?: Id | null;
  locationId?: Id | null;
  /** The servers' zone id; counts more than any lookup. */
  tzid?: number | null;
  /** Whether the zone's abbreviation follows. */
  isAbbr?: boolean;
}

/** A program's zone counts before a location's, also when the program has none. */
function findZoneId(request: ZonedDateRequest, profile?: UserInfo | null) {
  const { staffId, residentId, tzid } = request;
  let { ohId, locationId } = request;
  if (staffId) ohId = profile?.staffOhids?.find((entry) => sameId(entry.staffId, staffId))?.ohId ?? ohId;
  else if (residentId) {
    locationId =
      profile?.residentLocations?.find((entry) => sameId(entry.residentId, residentId))?.locationId ?? locationId;
  }
  if (tzid) return tzid;
  if (ohId) return profile?.ohTimezones?.find((entry) => sameId(entry.ohId, ohId))?.timeZoneId;
  return locationId
    ? profile?.ohTimezones?.find((entry) => sameId(entry.locationId, locationId))?.timeZoneId
    : undefined;
}

/** False without a date, "" when it can't be read. */
export function getDateByTimezone(request?: ZonedDateRequest | null, profile?: UserInfo | null): string | false {
  const {
    date,
    inputFormat = 'YYYY-MM-DD HH:mm',
    outputFormat = 'MM/DD/YYYY hh:mm A',
    inputTimezone = 'America/New_York',
    isAbbr = true,
  } = request ?? {};
  if (!request || date === undefined || date === null || date === '') return false;
  const time = known(
    typeof date === 'string' ? moment.tz(date, inputFormat, inputTimezone) : moment(date).tz(inputTimezone),
  );
  if (!time.isValid()) return '';
  const zoneId = findZoneId(request, profile);
  const zone = TIMEZONES.find(({ id }) => id === zoneId);
  if (!zone) return time.format(outputFormat);
  return time.tz(zone.value).format(outputFormat) + (isAbbr ? ` ${zone.abr}` : '');
}
