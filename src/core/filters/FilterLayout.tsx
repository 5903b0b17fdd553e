import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Filterbuttons } from '../ui/page/Filterbuttons';
import { FormPage } from '../ui/page/FormPage';
import { BottomArea } from '../ui/page/BottomBar';
import { ScreenHeader } from '../ui/page/ScreenHeader';
import { layout, spacing } from '../ui/theme/tokens';

interface Props {
  title: string;
  /** The cross and the bar's back button: nothing is stored. */
  onClose: () => void;
  onReset: () => void;
  onApply: () => void;
  children: ReactNode;
}

/** A filter screen: title and cross, the fields, and the bar with "Reset" and "Apply Filter". */
export function FilterLayout({ title, onClose, onReset, onApply, children }: Props) {
  return (
    <View style={styles.screen}>
      <ScreenHeader title={title} align="left" onClose={onClose} style={styles.header} />
      <FormPage>{children}</FormPage>
      <BottomArea>
        <View style={styles.bar}>
          <Filterbuttons prevScreen={onClose} reset={onReset} apply={onApply} />
        </View>
      </BottomArea>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: layout.screen,
  header: { paddingLeft: spacing.lg },
  bar: { height: 52 },
});
