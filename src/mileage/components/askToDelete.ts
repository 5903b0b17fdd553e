import type { FetchResult } from '../../core/http/useFetch';
import { alertDialog } from '../../core/ui';
import { warn } from '../lists';

interface Deletion {
  remove: () => Promise<FetchResult<unknown>>;
  /** Looks at the server when the answer got lost: it may be done all the same. */
  isGone: () => Promise<boolean>;
  onDeleted: () => void;
}

/** Asks before a trip or a ride is deleted. What the server keeps stays in the list. */
export function askToDelete({ remove, isGone, onDeleted }: Deletion): void {
  const isDone = async () => {
    const answer = await remove();
    if (answer.success) return Boolean(answer.data);
    return answer.isGone || (answer.isLost && (await isGone()));
  };
  const run = async () => ((await isDone()) ? onDeleted() : warn());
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
