/*
 * Lists the files of a stored call and lets the user add, preview and delete them as the
 * permissions allow. A picked file goes straight to the storage class, which reports the outcome
 * through callbacks; these update the list, show a message or pass on the end of the session.
 * Several uploads may run at once, and a shared counter decides whether an answer's list is used
 * directly or the list is loaded again at the end. While an upload or deletion runs, a loader
 * stands in place of the table.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { OCL_MODULE_ID } from '../../core/onCallLog/helpers';
import { getloggedInUserInfo, getloggedInUserToken } from '../../core/storage/records';
import { Card, colors, confirm, Icon, IconButton, Loadercomponent, showMessage, Text, type } from '../../core/ui';
import { whichOne } from '../../core/whichOne';
import { ON_CALL_LOG_API } from '../requests';
import type { OCLPermissions, OnCallFileRecord, OnCallLogRecord } from '../types';
import { useRecords } from '../useRecords';
import { API } from './API';
import { AttachmentModal } from './AttachmentModal';
import { AttachmentPreviewModal, NO_PREVIEW } from './AttachmentPreviewModal';
import { FileTableView } from './fileTables';
import type { PickedFile } from './pickedFiles';

interface Props {
  data: Pick<OnCallLogRecord, 'id' | 'programId'>;
  OCLPermissions: OCLPermissions;
  /** The list is asked for anew with each new number. */
  round?: number;
  /** A file was added or deleted, be it after the screen was left. */
  onChanged?: () => void;
  /** The session ended while a file was on its way: the screen tells of it. */
  onSessionEnd: (session: string | false, isUnsure: boolean) => unknown;
}

const NONE = { url: '', fileTitle: '' };
export const UPLOAD_FAILED = 'Error uploading attachments. Please try again.';

/**
 * One instance can serve all lists, since API has no fields and gets what it needs with each call.
 */
const storage = new API();
const tell = (message: string) => showMessage({ message, type: 'danger' });

/** The files of a stored call. Each is sent as soon as it is picked. */
export function Attachments({ data: { id, programId }, OCLPermissions, round = 0, onChanged, onSessionEnd }: Props) {
  const {
    rows: files,
    isLost,
    load,
    take,
  } = useRecords(() => ON_CALL_LOG_API.getAttachments(OCL_MODULE_ID, id), { id, round });
  const [working, setWorking] = useState(0);
  const [isPicking, setPicking] = useState(false);
  const [preview, setPreview] = useState(NONE);
  // A ref, because overlapping uploads must see each other's changes at once, whichever render
  // they began in. `overlapped` stays set until the last of them has ended.
  const uploads = useRef({ running: 0, overlapped: false });

  // Counts instead of using a flag: when one of two jobs ends, working goes from 2 to 1 and the
  // loader stays. The finally lowers it after a failure too.
  const during = async (work: () => Promise<unknown>) => {
    setWorking((count) => count + 1);
    await work().finally(() => setWorking((count) => count - 1));
  };

  const saveAttachment = (file: PickedFile) => {
    setPicking(false);
    const state = uploads.current;
    // The first upload finds running at 0, leaves overlapped false and makes running 1; a second
    // finds 1, sets overlapped and makes it 2. The increment has to be on the left of ||, since a
    // set overlapped would otherwise skip it.
    state.overlapped = state.running++ > 0 || state.overlapped;
    void during(async () => {
      // Read before the upload, so that an ended session is reported as the one in which the file
      // was picked.
      const session = await getloggedInUserToken();
      const profile = (await getloggedInUserInfo()) || {};
      // Answers of several at once can come in any order: then the list is asked for at the end.
      const added = (list: OnCallFileRecord[]) => {
        // Looked up when the answer arrives, so the first upload also notices a second that began
        // after it.
        if (!state.overlapped) take(list);
        onChanged?.();
      };
      const failed = () => tell(UPLOAD_FAILED);
      const ended = (isUnsure: boolean) => void onSessionEnd(session, isUnsure);
      await storage.uploadattachmentToS3(file.uri, file.type, file.name, programId, id, profile, added, failed, ended);
      // Failed uploads count down here as well. Of two, the first to end takes running from 2 to 1
      // and leaves it at that; the last reaches 0, clears the mark and loads the list. The load is
      // awaited inside during, so the loader stays until it is done.
      if (--state.running === 0 && state.overlapped) {
        state.overlapped = false;
        await load();
      }
    });
  };

  // The address is asked for at each tap, since it is good only for a while. The preview opens
  // when it arrives.
  const open = (file: OnCallFileRecord) =>
    void storage.downloadAttachmentFromAws(
      file,
      (url) => setPreview({ url, fileTitle: file.fileTitle }),
      () => tell(NO_PREVIEW),
    );

  const onDeleteAttachment = async (file: OnCallFileRecord) => {
    const question = 'Are you sure you want to Delete this document? This action is non-reversible.';
    if (!(await confirm('Delete Document', question, { about: whichOne(file.fileTitle) }))) return;
    const removed = () => {
      // Works on the list as it is at that moment, not as it was when the question was asked, so
      // files added since then stay.
      take((list) => list.filter(({ id: one }) => one !== file.id));
      onChanged?.();
    };
    const failed = () => {
      tell('Something went wrong');
      // Its answer may have got lost on the way.
      void load();
    };
    await during(() => storage.deleteAttachmentFromAws(file, programId, removed, failed));
  };

  // The loader also shows while the first list is neither there nor lost. As it replaces the
  // table, no row can be opened or deleted during other work, though the add button stays.
  return (
    <Card>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={type.heading}>
          Attachments
        </Text>
        {OCLPermissions.uploadAttachment && (
          <IconButton label="Add an attachment" onPress={() => setPicking(true)}>
            <Icon name="add" size={26} color={colors.accent} />
          </IconButton>
        )}
      </View>
      {working > 0 || (!files && !isLost) ? (
        <Loadercomponent showLoaderOverall />
      ) : (
        <FileTableView
          files={files}
          programId={programId}
          showPreview={OCLPermissions.viewAttachment}
          showRemove={OCLPermissions.deleteAttachment}
          onPreviewAction={open}
          onRemoveAction={onDeleteAttachment}
          isLost={isLost}
          onRetry={load}
        />
      )}
      <AttachmentModal visible={isPicking} onClose={() => setPicking(false)} onSelect={saveAttachment} />
      <AttachmentPreviewModal
        // iPhones show no window beside an open one: a file that comes meanwhile waits.
        visible={preview.url !== '' && !isPicking}
        file={preview}
        onClose={() => setPreview(NONE)}
      />
    </Card>
  );
}

const styles = StyleSheet.create({
  head: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
