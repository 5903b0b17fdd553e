import { settings } from '../config/settings';
import { send } from '../http/send';
import type { Position } from './position';

/** The street address of a position; nothing when none is known. Rejects when the service can't be asked. */
export async function addressOf({ latitude, longitude }: Position): Promise<string | undefined> {
  const query = `latlng=${latitude},${longitude}&key=${encodeURIComponent(settings.geocodeKey)}`;
  // The session is the agency servers' affair, not the map's.
  const answer = await send({ method: 'GET', url: `${settings.geocodeUrl}?${query}`, session: false });
  if (answer.failed) throw answer.failed;
  if (answer.status !== 200) throw new Error(`Address look-up answered ${answer.status}`);
  return (answer.json as { results?: { formatted_address?: string }[] } | undefined)?.results?.[0]?.formatted_address;
}
