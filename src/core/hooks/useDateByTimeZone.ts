import { useContext } from 'react';
import { getDateByTimezone, type ZonedDateRequest } from '../datetime/zones';
import { UserInfoContext } from '../userInfo';

/** A time in the zone of the place it belongs to, for function views. */
export const useDateByTimeZone = (request: ZonedDateRequest = {}): string | false =>
  getDateByTimezone(request, useContext(UserInfoContext).loginUserInfo);
