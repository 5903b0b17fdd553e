/*
 * Lets the user tick staff in a list and gives the choice to the screen that asked for it. The
 * choice starts from the assignees passed in and lives in this screen's state until done() hands
 * it back and leaves. Going back without done() drops the changes.
 */
import { Links } from '../../base/links';
import type { ScreenProps } from '../../base/screenBase';
import type { ShortRecord } from '../../core/types/people';
import { SelectList, toggled } from '../../core/ui';
import type { Id } from '../../core/userInfo';
import type { Assignee } from './followUp';

interface Params {
  selectedTags?: readonly Assignee[];
  returnData: (assignees: readonly Assignee[]) => void;
}

interface State {
  chosen: readonly Assignee[];
}

/** Chooses the staff who do something. Only "Done" hands them over. */
export default class AddAssignTo extends Links<ScreenProps<Params>, State> {
  override startState() {
    // Loading is on from the start, so the first draw doesn't claim that there are no staff.
    return { chosen: this.params.selectedTags ?? [], userRefreshing: true };
  }
  override componentDidMount() {
    this._onUserRefresh();
  }

  tap({ id, text }: ShortRecord) {
    // The row's id and text become the assignee's userId and name. Working from the previous state
    // lets quick taps add up.
    this.setState(({ chosen }) => ({ chosen: toggled(chosen, { userId: id, checked: true, name: text }, 'userId') }));
  }
  cancelTag(userId: Id) {
    // Compared as text, so 15 and "15" are the same person.
    this.setState(({ chosen }) => ({ chosen: chosen.filter((one) => String(one.userId) !== String(userId)) }));
  }
  done() {
    this.handBack(this.state.chosen);
    this.prevScreen();
  }

  override render() {
    const { chosen, userFilterDataSource, userRefreshing } = this.state;
    return (
      <SelectList
        title="Select Assign To"
        rows={userFilterDataSource as ShortRecord[] | undefined}
        idField="id"
        textField="text"
        chosen={chosen.map(({ userId, name }) => ({ id: userId, name }))}
        onTap={this.tap}
        onRemove={this.cancelTag}
        loading={userRefreshing}
        refreshing={userRefreshing}
        onRefresh={this._onUserRefresh}
        onDone={this.done}
        onBack={this.prevScreen}
        empty={{ text: 'No Staff Found', isKnown: userFilterDataSource !== undefined, onRetry: this._onUserRefresh }}
      />
    );
  }
}
