/*
 * Draws a panel that follows a finger downwards when it is held by its handle. On release it
 * either asks the owner to close it or springs back; it never closes by itself. One animated
 * offset is shared by the gesture and the spring.
 */
import { Component, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet, View, type ViewProps } from 'react-native';
import { colors, radius, spacing } from '../theme/tokens';

interface Props extends ViewProps {
  /** With it the panel has a handle and closes when it is drawn down. */
  onDrawnDown?: () => void;
  children: ReactNode;
}

/** How far down the panel is drawn before it closes. */
const FAR = 80;

/** What a sheet is drawn on. */
export class DragPanel extends Component<Props> {
  private readonly offset = new Animated.Value(0);

  /**
   * The handlers read the props when they are called, so a changed onDrawnDown is picked up
   * although this is created once.
   */
  private readonly responder = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Never above its resting place: a move of -30 gives 0.
    onPanResponderMove: (_event, { dy }) => this.offset.setValue(Math.max(0, dy)),
    // A release at exactly 80 still springs back, at 81 it closes. Closing leaves the offset where
    // it is.
    onPanResponderRelease: (_event, { dy }) => (dy > FAR ? this.props.onDrawnDown?.() : this.settle()),
    onPanResponderTerminate: () => this.settle(),
  });

  private settle() {
    Animated.spring(this.offset, { toValue: 0, useNativeDriver: false }).start();
  }

  override render() {
    // The offset's transform comes last in the style list, so it replaces any transform the caller
    // passes.
    const { onDrawnDown, style, children, ...rest } = this.props;
    return (
      <Animated.View {...rest} style={[style, { transform: [{ translateY: this.offset }] }]}>
        {onDrawnDown && (
          <View {...this.responder.panHandlers} testID="handle" style={styles.grip}>
            <View style={styles.handle} />
          </View>
        )}
        {children}
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({
  grip: { alignItems: 'center', paddingTop: spacing.md, paddingBottom: spacing.sm },
  handle: { width: 48, height: 5, borderRadius: radius.round, backgroundColor: colors.borderStrong },
});
