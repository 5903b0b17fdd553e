/*
 * Lets the user put marks on a picture of the body, or only look at them. The marks start as a
 * copy of the reference in the params, change in the state alone, and go back through returnData
 * when the screen is removed. Drawing and editing begin a moment after mounting.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import { BodyMap, Button, colors, layout, radius, ScreenHeader, spacing } from '../core/ui';
import { addPoint, type SkinPoint } from '../core/skin/skinPoints';

interface Params {
  points?: SkinPoint[];
  isEditable?: boolean;
  /**
   * Called on leaving with the whole list, also when nothing was changed or the screen was only
   * for viewing.
   */
  returnData: (points: SkinPoint[]) => void;
}

interface State {
  points: SkinPoint[];
  isEditable: boolean;
  isShown: boolean;
}

/** Marks of a skin observation on a picture of the body, for whichever form asks for them. */
export default class Skinmark extends Links<ScreenProps<Params>, State> {
  override startState() {
    return { points: this.params.points ?? [], isEditable: false, isShown: false };
  }

  override componentDidMount() {
    // Whichever way the user leaves, the marks go with them.
    const handOver = () => this.params.returnData(this.state.points);
    // The handler reads the state when it runs, not now, so it hands over the latest marks.
    this.atClose(this.props.navigation.addListener('beforeRemove', handOver));
    // Until then there is neither a picture nor an undo button. Only a param of exactly true
    // allows marking; a missing one leaves the picture for viewing.
    this.after(200, () => this.setState({ isEditable: this.params.isEditable === true, isShown: true }));
  }

  mark(x: number, y: number) {
    // Builds on the latest points, so two quick taps both count.
    this.setState(({ points }) => ({ points: addPoint(points, x, y) }));
  }

  undoLast() {
    // slice makes a new list and leaves the one from the params untouched; an empty list stays
    // empty.
    this.setState(({ points }) => ({ points: points.slice(0, -1) }));
  }

  override render() {
    // The button's title goes by the params, not by isEditable here, which is false at first and
    // would make "Close" turn into "Done".
    const { points, isEditable, isShown } = this.state;
    const done = (
      <Button
        type="clear"
        title={this.params.isEditable === true ? 'Done' : 'Close'}
        accessibilityLabel="Close"
        onPress={this.prevScreen}
      />
    );
    return (
      <View style={styles.screen}>
        <ScreenHeader title="Mark Areas" align="left" right={done} />
        <ScrollView contentContainerStyle={styles.body}>
          {isShown && (
            <View style={styles.card}>
              <BodyMap points={points} onMark={isEditable ? this.mark : undefined} />
            </View>
          )}
          {isEditable && points.length > 0 && <Button type="outline" title="Undo Last" onPress={this.undoLast} />}
        </ScrollView>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: layout.screen,
  body: { alignItems: 'center', gap: spacing.lg, paddingVertical: spacing.lg },
  card: { padding: spacing.sm, borderRadius: radius.lg, backgroundColor: colors.surface },
});
