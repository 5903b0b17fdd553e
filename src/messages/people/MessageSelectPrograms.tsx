/*
 * Shows the programs as a tree in which only entries without children can be ticked, and hands the
 * ticked ones back on Done or on the back arrow. The tree is loaded on mount and on retry; the
 * choice is kept apart from it in state, so a reload does not touch what was ticked. Chosen
 * programs also stand above the tree as chips that can be removed.
 */
import { StyleSheet, View } from 'react-native';
import type { ScreenProps } from '../../base/screenBase';
import { sameId } from '../../core/helpers';
import { ProgramTree } from '../../core/programs/ProgramTree';
import type { ProgramTreeNode } from '../../core/programs/tree';
import {
  Button,
  colors,
  layout,
  Loader,
  LoadFailed,
  ScreenHeader,
  ScrolledChips,
  spacing,
  toggled,
} from '../../core/ui';
import type { Id } from '../../core/userInfo';
import { API } from '../API';
import type { ProgramChoice } from '../types';

type Params = ScreenProps<{
  selectedProgrms?: ProgramChoice[];
  returnData?: (chosen: ProgramChoice[]) => void;
}>;
interface State {
  /**
   * Undefined while the first load runs and also after a failed one; isLoading tells the two
   * apart.
   */
  tree?: ProgramTreeNode[];
  isLoading: boolean;
  chosen: ProgramChoice[];
}

/** A program with others below it is a heading, whatever its number. */
const canPick = ({ data, children }: ProgramTreeNode) => Number(data.currentId) !== 0 && !children?.length;

/** Programs whose staff get a message. */
export default class MessageSelectPrograms extends API<Params, State> {
  override startState() {
    return { isLoading: true, chosen: [...(this.params.selectedProgrms ?? [])] };
  }
  override componentDidMount() {
    void this.open();
  }
  async open() {
    const isNewest = this.startLoad('choice');
    this.setState({ isLoading: true });
    const tree = await this._onSelectProgramRefresh();
    if (isNewest()) this.setState({ tree, isLoading: false });
  }

  checkboxProgram({ data, label: name }: ProgramTreeNode) {
    // The node's currentId and label turn into the shape the caller expects, for example {
    // locationId: 7, name: 'Maple House' }.
    this.setState(({ chosen }) => ({ chosen: toggled(chosen, { locationId: data.currentId, name }, 'locationId') }));
  }
  checkboxProgramchecked({ data }: ProgramTreeNode) {
    // Compared through sameId because the handed-in choice and the tree come from different
    // places, where the same id need not have the same type.
    return this.state.chosen.some(({ locationId }) => sameId(locationId, data.currentId));
  }
  cancelProgram(id: Id) {
    // The chips get their ids straight from the chosen list, so a strict comparison is enough
    // here.
    this.setState(({ chosen }) => ({ chosen: chosen.filter(({ locationId }) => locationId !== id) }));
  }
  /** The arrow hands the choice back as well. */
  done() {
    this.handBack(this.state.chosen);
    this.prevScreen();
  }

  private programs() {
    const { tree, isLoading } = this.state;
    // A new function each time: the tree is drawn anew only when what it gets has changed.
    const isMarked = (node: ProgramTreeNode) => this.checkboxProgramchecked(node);
    // Loading has to be asked first: the tree is still missing during the first load, and the
    // failure text would otherwise show before anything had failed.
    if (isLoading) return <Loader onRetry={this.open} />;
    if (!tree) return <LoadFailed text="The programs could not be loaded." onRetry={this.open} />;
    return <ProgramTree several tree={tree} canPick={canPick} isMarked={isMarked} onPick={this.checkboxProgram} />;
  }

  override render() {
    const { chosen } = this.state;
    return (
      <View style={styles.screen}>
        <ScreenHeader
          align="left"
          left="back"
          onLeft={this.done}
          title="Select Programs"
          right={<Button type="clear" title="Done" onPress={this.done} />}
        />
        {chosen.length > 0 && (
          <View style={styles.chips}>
            <ScrolledChips
              rows={chosen.map(({ locationId: id, name }) => ({ id, name }))}
              onRemove={this.cancelProgram}
            />
          </View>
        )}
        <View style={styles.tree}>{this.programs()}</View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { ...layout.screen, backgroundColor: colors.surface },
  chips: { ...layout.column, padding: spacing.lg, paddingBottom: spacing.sm },
  tree: { ...layout.column, flex: 1 },
});
