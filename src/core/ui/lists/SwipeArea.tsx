import { Component, type ReactNode } from 'react';
import { Animated, PanResponder, StyleSheet } from 'react-native';

interface Props {
  enabled: boolean;
  /** 1 after a swipe to the left, -1 after one to the right. Tells whether there was something to turn to. */
  onTurn: (step: 1 | -1) => boolean;
  children: ReactNode;
}

/** How far a finger goes before the page turns. */
const TURN = 60;

/** Follows a finger that moves sideways. */
export class SwipeArea extends Component<Props> {
  private readonly offset = new Animated.Value(0);

  private readonly responder = PanResponder.create({
    onMoveShouldSetPanResponder: (_event, { dx, dy }) =>
      this.props.enabled && Math.abs(dx) > 16 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderMove: (_event, { dx }) => this.offset.setValue(dx / 2),
    onPanResponderRelease: (_event, { dx }) => this.end(dx),
    onPanResponderTerminate: () => this.end(0),
  });

  private end(distance: number) {
    const hasTurned = Math.abs(distance) > TURN && this.props.onTurn(distance < 0 ? 1 : -1);
    if (hasTurned) this.offset.setValue(0);
    else Animated.spring(this.offset, { toValue: 0, useNativeDriver: false }).start();
  }

  override render() {
    return (
      <Animated.View
        {...this.responder.panHandlers}
        style={[styles.area, { transform: [{ translateX: this.offset }] }]}
      >
        {this.props.children}
      </Animated.View>
    );
  }
}

const styles = StyleSheet.create({ area: { flex: 1 } });
