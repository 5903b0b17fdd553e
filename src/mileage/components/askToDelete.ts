import type { FetchResult } from '../../core/http/useFetch';
import { alertDialog } from '../../core/ui';
import { warn } from '../lists';

/** Asks before a trip or a ride is deleted. What the server keeps stays in the list. */
export function askToDelete(remove: () => Promise<FetchResult<unknown>>, onDeleted: () => void): void {
  const run = async () => {
    const answer = await remove();
    if (answer.success && answer.data) onDeleted();
    else warn();
  };
  alertDialog(
    'Confirm Delete',
    'Do you really want to delete this mileage?',
    [
      { text: 'Delete', onPress: () => void run() },
      { text: 'Cancel', style: 'cancel' },
    ],
    { cancelable: false },
  );
}
