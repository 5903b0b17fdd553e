import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Platform, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FieldPlaces } from '../fields/Field';
import type { RefreshProps } from '../lists/refreshProps';
import { RefreshScrollView } from '../lists/RefreshScrollView';
import { layout, spacing } from '../theme/tokens';
import { focusField } from './focusField';
import { KeyboardArea } from './KeyboardArea';

export interface FormPageHandle {
  /** Scrolls to a `Field` by its name. In a browser the keyboard goes on from there. */
  showField: (name: string) => void;
  scrollToTop: () => void;
}

interface Props {
  ref?: Ref<FormPageHandle>;
  /** With it the form loads anew when it is pulled down. */
  refresh?: RefreshProps;
  /** Stays below the page, such as a bar with "Save". */
  footer?: ReactNode;
  /** Gets the height of page and footer, and each new one: less above a keyboard that pushes them up. */
  onRoom?: (height: number) => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const isIPhone = Platform.OS === 'ios';

/** What is missing says so from then on: notes that come in the middle of it end a browser's scrolling. */
const afterRedraw = (scroll: () => void) => void requestAnimationFrame(scroll);

/** The scrolled page of a form. The field in which somebody writes stays above the keyboard. */
export function FormPage({ ref, refresh, footer, onRoom, style, children }: Props) {
  const page = useRef<ScrollView>(null);
  const column = useRef<View>(null);
  const [places] = useState(() => new Map<string, View>());

  useImperativeHandle(ref, () => ({
    showField: (name) =>
      afterRedraw(() => {
        const field = places.get(name);
        if (!field || !column.current) return;
        focusField(field);
        field.measureLayout(column.current, (_x, y) => page.current?.scrollTo({ y }));
      }),
    scrollToTop: () => afterRedraw(() => page.current?.scrollTo({ y: 0 })),
  }));

  const settings = {
    ref: page,
    keyboardShouldPersistTaps: 'handled',
    // A view that shrinks leaves the last, tall box of a form under an iPhone's keyboard.
    automaticallyAdjustKeyboardInsets: isIPhone,
  } as const;
  const fields = (
    <View ref={column} collapsable={false} style={styles.column}>
      <FieldPlaces value={places}>{children}</FieldPlaces>
    </View>
  );
  return (
    <KeyboardArea enabled={!isIPhone} onRoom={onRoom} style={style}>
      {refresh ? (
        <RefreshScrollView {...settings} {...refresh}>
          {fields}
        </RefreshScrollView>
      ) : (
        <ScrollView {...settings}>{fields}</ScrollView>
      )}
      {footer}
    </KeyboardArea>
  );
}

const styles = StyleSheet.create({
  column: { ...layout.column, gap: spacing.xl, padding: spacing.lg, paddingBottom: 80 },
});
