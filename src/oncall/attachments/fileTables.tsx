/*
 * Turns two kinds of file records into rows for shared list components: picked files, and files
 * already on record with a call. Neither table keeps state, and both hand the original record back
 * to the caller, not the row made from it.
 */
import { useContext } from 'react';
import { getDateByTimezone } from '../../core/datetime/zones';
import { Attachments, StoredDocuments } from '../../core/ui';
import { type Id, UserInfoContext } from '../../core/userInfo';
import type { OnCallFileRecord } from '../types';
import type { PickedFile } from './pickedFiles';

interface NewProps {
  /**
   * A removal comes back as an index, so the rows must keep this order: index 1 hands files[1] to
   * onRemove.
   */
  files?: readonly PickedFile[];
  onRemove: (file: PickedFile) => void;
  onAddMore: () => void;
}

/** Files that go with a call once it is saved. */
export const FileTable = ({ files = [], onRemove, onAddMore }: NewProps) => (
  <Attachments
    files={files.map(({ name, storedWith }) => ({ name, isStored: storedWith !== undefined }))}
    onRemove={(index) => onRemove(files[index])}
    ways={[{ title: 'Attach More Files', icon: 'add-circle-outline', onPress: onAddMore }]}
  />
);

interface StoredProps {
  files?: readonly OnCallFileRecord[];
  programId: Id;
  /**
   * When false, the rows get no onOpen at all; showRemove rules onDelete in the same way.
   */
  showPreview: boolean;
  showRemove: boolean;
  onPreviewAction: (file: OnCallFileRecord) => void;
  onRemoveAction: (file: OnCallFileRecord) => void;
  isLost: boolean;
  onRetry: () => void;
}

/** The files that are on record with a call. */
export function FileTableView(props: StoredProps) {
  const { files = [], programId, showPreview, showRemove, onPreviewAction, onRemoveAction, isLost, onRetry } = props;
  // Together with programId this gives the upload date; without a result the date part stays
  // blank.
  const { loginUserInfo } = useContext(UserInfoContext);
  return (
    <StoredDocuments
      documents={files.map((file) => ({
        key: String(file.id),
        title: file.fileTitle,
        note: `Uploaded On ${getDateByTimezone({ date: file.updatedOn, ohId: programId }, loginUserInfo) || ''}`,
        onOpen: showPreview ? () => onPreviewAction(file) : undefined,
        onDelete: showRemove ? () => onRemoveAction(file) : undefined,
      }))}
      none="No Attachments Added."
      isLost={isLost}
      onRetry={onRetry}
    />
  );
}
