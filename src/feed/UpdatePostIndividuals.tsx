/*
 * Lets a person tick residents and hands the choice back as tags. The screen keeps its own list in
 * `individualsTags`, which starts from the `selectedTags` param and changes with each tap or
 * removal. The rows come from loading that the base class does, and `returnData` carries the
 * result to the caller when the screen is left through `done`.
 */
import { Links } from '../base/links';
import type { ScreenProps } from '../base/screenBase';
import { sameId } from '../core/helpers';
import { joinedName } from '../core/names';
import type { ResidentRow } from '../core/types/people';
import { SelectList, toggled } from '../core/ui';
import type { Id } from '../core/userInfo';
import type { IndividualTag } from './types';

type Params = ScreenProps<{ selectedTags?: unknown; returnData?: (tags: IndividualTag[]) => void }>;
type Row = Pick<ResidentRow, 'residentId' | 'firstName' | 'lastName'>;

/**
 * A tag uses `individualId` for what a row calls `residentId`; toggling and removal both go by
 * that field.
 */
const asTag = ({ residentId, firstName, lastName }: Row): IndividualTag => ({
  individualId: residentId,
  checked: true,
  firstName,
  lastName,
  individualName: joinedName([lastName, firstName]),
});

/** The people shown in a post, chosen for a new one or changed for a saved one. */
export default class UpdatePostIndividuals extends Links<Params> {
  /**
   * The copy keeps the caller's array apart from this screen's, and anything but an array starts
   * as an empty choice.
   */
  override startState() {
    const { selectedTags } = this.params;
    return { individualsTags: Array.isArray(selectedTags) ? [...(selectedTags as IndividualTag[])] : [] };
  }
  override componentDidMount() {
    this._onIndividualsRefresh();
  }

  checkbox(row: Row) {
    // The updater form builds on the latest list, so two quick taps don't undo each other.
    this.setState(({ individualsTags }) => ({ individualsTags: toggled(individualsTags, asTag(row), 'individualId') }));
  }
  cancelTag(id: Id) {
    this.setState(({ individualsTags }) => ({
      individualsTags: individualsTags.filter(({ individualId }) => !sameId(individualId, id)),
    }));
  }
  /** The header's arrow hands the tags back as well; the phone's own way back drops them. */
  done() {
    // The tags go out before the screen closes; without a `returnData` param there is just the
    // step back.
    this.params.returnData?.(this.state.individualsTags as IndividualTag[]);
    this.prevScreen();
  }

  override render() {
    const { individualsTags, individualsDataSource = [], individualsIsLoading, individualRefreshing } = this.state;
    return (
      <SelectList
        title={this.resLabel(0)}
        rows={individualsDataSource.map((row) => ({
          ...(row as Row),
          name: joinedName([row.lastName, row.firstName], '  '),
        }))}
        idField="residentId"
        textField="name"
        chosen={individualsTags.map(({ individualId, individualName }) => ({ id: individualId, name: individualName }))}
        onTap={this.checkbox}
        onRemove={this.cancelTag}
        onDone={this.done}
        onBack={this.done}
        loading={individualsIsLoading}
        refreshing={individualRefreshing}
        onRefresh={this._onIndividualsRefresh}
        hasMore={this.state.individualsHasMoreRecords}
        loadingMore={individualsIsLoading}
        onMore={this._individualsOnScroll}
        empty={{
          text: `No ${this.resLabel(0)} Found`,
          isKnown: !this.state.individualsLost,
          onRetry: this._onIndividualsRefresh,
        }}
      />
    );
  }
}
