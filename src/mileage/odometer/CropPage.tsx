import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Part } from '../../core/files/cutPhoto';
import { BottomBar, colors, layout, ModalLayer, ScreenHeader, spacing, Text, type } from '../../core/ui';
import { PhotoFrame } from './PhotoFrame';

interface Props {
  /** Of the photo; without one the page is closed. */
  address?: string;
  busy: boolean;
  onRead: (part: Part) => void;
  onClose: () => void;
}

/** A wide strip in the middle, as odometers are. */
const BEGINNING: Part = { x: 0.1, y: 0.375, width: 0.8, height: 0.25 };

/** Where the digits are on the photo: all others in the frame would be read as part of the number. */
export const CropPage = ({ address, ...props }: Props) => (
  <ModalLayer open={address !== undefined} place="full" animation="slide" onClose={props.onClose}>
    {address !== undefined && <Page address={address} {...props} />}
  </ModalLayer>
);

function Page({ address, busy, onRead, onClose }: Props & { address: string }) {
  const [part, setPart] = useState(BEGINNING);
  return (
    <View role="dialog" aria-label="Odometer" style={styles.page}>
      <ScreenHeader title="Odometer" onClose={onClose} />
      <Text style={styles.hint}>Draw a frame around the digits.</Text>
      <PhotoFrame address={address} part={part} onChange={setPart} />
      <BottomBar
        other={{ title: 'Cancel', onPress: onClose }}
        main={{ title: 'Read', loading: busy, onPress: () => onRead(part) }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: layout.screen,
  hint: { ...type.body, padding: spacing.md, textAlign: 'center', color: colors.textSoft },
});
