/*
 * Shows a stored file over the whole screen as a picture, PDF or video. The kind is taken from the
 * title, not from the content. Pictures with an address go to their own viewer; the rest share a
 * dark layer that shows the file or says why it can't.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import {
  Icon,
  IconButton,
  ModalLayer,
  palette,
  PdfPages,
  PictureViewer,
  spacing,
  Text,
  type,
  Video,
} from '../../core/ui';
import { detectType } from './pickedFiles';

interface Preview {
  /** Where the file can be had for a while. */
  url: string;
  fileTitle: string;
}

interface Props {
  visible: boolean;
  file: Preview;
  onClose: () => void;
}

/**
 * Also used by the attachment list, when no address could be had for a file.
 */
export const NO_PREVIEW = "Uploaded file can't be previewed.";

/** A stored file over the whole screen, shown by what its title says that it is. */
export function AttachmentPreviewModal({ visible, file, onClose }: Props) {
  // A file without a title is tried as a picture.
  const kind = file.fileTitle ? detectType(file.fileTitle) : 'image';
  // A picture without an address goes on to the layer below, which says that no file was provided.
  if (kind === 'image' && file.url) {
    return (
      <PictureViewer
        open={visible}
        source={file.url}
        title="Preview"
        failure="Failed to load image."
        onClose={onClose}
      />
    );
  }
  // The address is the key, so another file mounts Other afresh with hasFailed false. Without it,
  // one broken file would make the next look broken too.
  return (
    <ModalLayer open={visible} place="full" backdropColor={palette.black} onClose={onClose}>
      <Other key={file.url} file={file} kind={kind} onClose={onClose} />
    </ModalLayer>
  );
}

function Other({ file, kind, onClose }: Omit<Props, 'visible'> & { kind: ReturnType<typeof detectType> }) {
  const { top, bottom } = useSafeAreaInsets();
  const [hasFailed, setFailed] = useState(false);
  const fail = () => setFailed(true);
  // The order counts: a missing address comes first, then a PDF that failed to load. What remains,
  // a failed video or an unknown kind, gets the general text.
  const failure = !file.url ? 'No file provided.' : hasFailed && kind === 'pdf' ? 'Failed to load PDF.' : NO_PREVIEW;
  // Pictures with an address never get here, so what is shown and isn't a PDF is handed to Video.
  const isShown = Boolean(file.url && kind) && !hasFailed;
  return (
    <View role="dialog" aria-label="Preview" style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.header}>
        <IconButton label="Close preview" onPress={onClose}>
          <Icon name="close" size={28} color={palette.white} />
        </IconButton>
        <Text accessibilityRole="header" style={styles.title}>
          Preview
        </Text>
      </View>
      <View style={styles.file}>
        {isShown ? (
          kind === 'pdf' ? (
            <PdfPages address={file.url} onFailed={fail} />
          ) : (
            <Video address={file.url} name={file.fileTitle} onFailed={fail} />
          )
        ) : (
          <Text role="alert" style={styles.failure}>
            {failure}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { height: 56, flexDirection: 'row', alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.sm },
  title: { ...type.heading, color: palette.white },
  file: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  failure: { ...type.body, padding: spacing.xl, textAlign: 'center', color: palette.white },
});
