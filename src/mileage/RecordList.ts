/** What the lists of trips and of rides have in common: a record is deleted once. */
import type { FetchResult } from '../core/http/useFetch';
import { alertDialog } from '../core/ui';
import { API } from './API';
import { warn } from './lists';

interface Deletion {
  /** Which one, for the question. */
  about: string;
  remove: () => Promise<FetchResult<unknown>>;
  /** Looks at the server: the answer may have got lost, or a colleague may have been quicker. */
  isGone: () => Promise<boolean>;
  onDeleted: () => void;
}

async function isDone({ remove, isGone }: Deletion): Promise<boolean> {
  const answer = await remove();
  return (answer.success && Boolean(answer.data)) || isGone();
}

export abstract class RecordList<P = object, S = object> extends API<P, S> {
  private get deleting(): readonly number[] {
    return (this.state.deleting as readonly number[] | undefined) ?? [];
  }
  protected isDeleting(id: number): boolean {
    return this.deleting.includes(id);
  }

  /** Asks first. What the server keeps stays in the list. */
  protected deleteRecord(id: number, deletion: Deletion): void {
    alertDialog(
      'Confirm Delete',
      'Do you really want to delete this mileage?',
      [
        { text: 'Delete', onPress: () => void this.runDeletion(id, deletion) },
        { text: 'Cancel', style: 'cancel' },
      ],
      { about: deletion.about },
    );
  }
  private async runDeletion(id: number, deletion: Deletion) {
    if (this.isDeleting(id)) return;
    this.update({ deleting: [...this.deleting, id] });
    if (await isDone(deletion)) deletion.onDeleted();
    else warn();
    this.update({ deleting: this.deleting.filter((one) => one !== id) });
  }
}
