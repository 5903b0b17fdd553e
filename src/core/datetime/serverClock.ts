/** The servers' date and time of day. Without a usable answer the phone's clock serves. */
import { endpoints } from '../config/endpoints';
import { jsonHeaders, send } from '../http/send';
import { readDate, writeDate } from './format';

async function serverNow(pattern: string): Promise<string> {
  const answer = await send({
    method: 'GET',
    url: `${endpoints.baseUrl}/api/location/0/currentdatetime`,
    headers: jsonHeaders,
  });
  if (answer.failed) console.log('The server time could not be had:', answer.failed.message);
  const time = (answer.failed ? undefined : answer.json) as { locationDateTime?: string } | null | undefined;
  // The digits count as they stand, whatever zone the text names.
  return writeDate(readDate(time?.locationDateTime, 'YYYY-MM-DDTHH:mm:ss') ?? undefined, pattern);
}

/** As "HH:mm:ss", which sorts in the order of time. */
export const getServerCurrentTime = (): Promise<string> => serverNow('HH:mm:ss');
/** Both of one answer, as "MM/DD/YYYY HH:mm:ss". */
export const getServerCurrentDateTime = (): Promise<string> => serverNow('MM/DD/YYYY HH:mm:ss');
export const getServerCurrentDate = (): Promise<string> => serverNow('MM/DD/YYYY');
