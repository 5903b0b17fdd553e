/*
 * Lists the supervisors' reviews of one report and offers adding, editing and deleting as far as
 * rights and report stage allow. `getSupervisorReviewsFunc` fills the list at the start, on return
 * to the screen, after a late save and after a delete. The state holds the full list, and `list`
 * narrows it to what the person may see just before drawing. That order matters: whether someone
 * has already written is judged on the full list. Adding and editing both lead through `openForm`.
 */
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { TYPE } from '../../../core/constants';
import { isGone } from '../../../base/rows';
import { sameId } from '../../../core/helpers';
import { onReturn } from '../../../core/navigation/onReturn';
import {
  alertDialog,
  colors,
  confirm,
  layout,
  LoadFailed,
  NotAllLoaded,
  PagedList,
  spacing,
  type SwipeAction,
  SwipeRow,
} from '../../../core/ui';
import type { Id } from '../../../core/userInfo';
import { whichOne } from '../../../core/whichOne';
import { checkReportStatusValid, compareStaffIdWithUpdatedBy } from '../../reportLists';
import type { SupervisorReview } from '../detail';
import { deleteSupervisorReviewsAPI, getSupervisorReviews, isDone, TRY_AGAIN } from '../sections';
import { ReportHeader } from './ReportHeader';
import { ReviewComponent } from './ReviewComponent';
import { visibleReviews } from './reviews';
import { SectionScreen } from './SectionScreen';

interface State {
  /** All of the report's, also those that the person may not see: each writes one only. */
  reviews?: SupervisorReview[];
  /**
   * Also set during a delete. While it is true no rows are drawn, so none can be swiped, and Add
   * is hidden.
   */
  isLoading: boolean;
  /**
   * The last load failed. Reviews from an earlier one may still be held and shown, with a notice
   * above them.
   */
  isLost: boolean;
}

/** What supervisors found when they looked into an incident. */
export default class SupervisorReviews extends SectionScreen<State> {
  override startState() {
    // Starts as loading, so that "No Review Added" doesn't show before the first answer.
    return { isLoading: true, isLost: false };
  }
  override componentDidMount() {
    void this.getPermissions();
    void this.getSupervisorReviewsFunc();
    this.atClose(onReturn(this.props.navigation, this.getSupervisorReviewsFunc));
    this.onLateSave(['icfAddSpervisorReview', 'HCBSAddSpervisorReview'], this.getSupervisorReviewsFunc);
  }

  /** Gives the reviews, or nothing when they could not be had. */
  async getSupervisorReviewsFunc(): Promise<SupervisorReview[] | undefined> {
    // Tells after the wait whether this load may still write to the state. The reviews are
    // returned in either case, because a delete needs them for its own check.
    const isWanted = this.startLoad('reviews');
    this.setState({ isLoading: true });
    const answer = await getSupervisorReviews(this.given.irId);
    const reviews = isDone(answer) && Array.isArray(answer.data) ? answer.data : undefined;
    // On failure `reviews` is left out of the change rather than set to undefined, which keeps the
    // older list.
    if (isWanted()) this.setState({ ...(reviews && { reviews }), isLoading: false, isLost: !reviews });
    return reviews;
  }

  /** A report that is submitted or closed stays as it is; HCBS reports don't ask for that. */
  private mayChange(): boolean {
    // The stage comes from the report handed over by the opener; this screen doesn't load it
    // again.
    return !this.variant.isIcf || checkReportStatusValid(this.given.repordDetail.reportStage);
  }
  /** Not while the list loads: the person's own review may be on its way. */
  private mayAdd(): boolean {
    const { reviews, isLoading, isLost } = this.state;
    // Undefined as long as no list has ever come. That is why the result is compared with false:
    // not knowing must not count as "hasn't written yet".
    const hasWritten = reviews && compareStaffIdWithUpdatedBy(reviews, this.loginUserInfo.loginId);
    return (
      hasWritten === false &&
      !isLoading &&
      !isLost &&
      this.mayChange() &&
      this.checkPermission(this.followUp.reviews.own, TYPE.ADD)
    );
  }
  private openForm(params: object) {
    const { irId, report } = this.given;
    // An edit passes the review along with `isEdit: true`; an addition passes `isEdit: false` and
    // no review.
    this.go(this.followUp.reviews.form, { irId, report, ...params });
  }

  async onDeleteAction(reviewId: Id, about: string): Promise<void> {
    if (await confirm('Just checking ... ', 'Are you sure you want to delete this review?', { about })) {
      await this.deleteSupervisorReviewsFunc(reviewId);
    }
  }
  async deleteSupervisorReviewsFunc(reviewId: Id): Promise<void> {
    this.setState({ isLoading: true });
    // Success removes the row at once: with reviews 4 and 7, deleting 7 leaves 4, even if the
    // reload that follows fails.
    const isDeleted = isDone(await deleteSupervisorReviewsAPI(reviewId, this.given.irId));
    // Also where the others can't be loaded now.
    if (isDeleted) this.setState(({ reviews }) => ({ reviews: reviews?.filter(({ id }) => id !== reviewId) }));
    // Loads after a failed delete as well, since the fresh list helps to decide whether the
    // warning is due. The result is handed on below instead of being fetched a second time; it is
    // undefined when the load failed.
    const left = await this.getSupervisorReviewsFunc();
    // Its answer may have got lost after the server had done the work.
    if (!(await isGone(isDeleted, async () => left, reviewId))) alertDialog('Warning', TRY_AGAIN);
  }

  private timeOf(date: string | null | undefined): string {
    return this.getDateObjectByTimeZone({ date, staffId: this.loginUserInfo.loginId }) || '';
  }
  private nameOf({ reviewByName, createdOn }: SupervisorReview): string {
    return whichOne(reviewByName, this.timeOf(createdOn));
  }
  private actionsOf(review: SupervisorReview): SwipeAction[] {
    const { own, others } = this.followUp.reviews;
    // Own reviews and those of others have separate rights. With the right to edit only one's own,
    // a colleague's row offers no Edit.
    const module = sameId(review.staffId, this.loginUserInfo.loginId) ? own : others;
    const may = (kind: typeof TYPE.EDIT | typeof TYPE.DELETE) => this.mayChange() && this.checkPermission(module, kind);
    const remove = () => void this.onDeleteAction(review.id, this.nameOf(review));
    const edit = () => this.openForm({ isEdit: true, supervisorReview: review });
    // A right that is missing adds an empty list, so the row has two actions, one or none, with
    // Delete first.
    return [
      ...(may(TYPE.DELETE)
        ? [{ title: 'Delete', icon: 'delete', color: colors.danger, onPress: remove } as const]
        : []),
      ...(may(TYPE.EDIT) ? [{ title: 'Edit', icon: 'edit', onPress: edit } as const] : []),
    ];
  }

  override render() {
    const { report, repordDetail } = this.given;
    return (
      <View style={layout.screen}>
        <ReportHeader
          title="Supervisor Reviews"
          report={{ ...report, ...repordDetail }}
          right={this.mayAdd() && { title: 'Add', onPress: () => this.openForm({ isEdit: false }) }}
          onBack={this.prevScreen}
        />
        {this.state.rightsKnown === false ? (
          <LoadFailed text="What you may see could not be loaded." onRetry={this.getPermissions} />
        ) : (
          this.list()
        )}
      </View>
    );
  }
  private list(): ReactElement {
    // `reviews` falls back to an empty list before the first answer. The list counts as loading
    // until the permissions have passed too, as the visible rows depend on them.
    const { reviews = [], isLoading, isLost, permissionsPassed } = this.state;
    const { own, others } = this.followUp.reviews;
    // Viewing is split like editing. A person without the right to view others' reviews may see an
    // empty list although the report has some.
    const may = { own: this.checkPermission(own, TYPE.VIEW), others: this.checkPermission(others, TYPE.VIEW) };
    return (
      <PagedList
        drawnFrom={this.state}
        rows={isLoading ? [] : visibleReviews(reviews, this.loginUserInfo.loginId, may)}
        keyOf={({ id }) => String(id)}
        loading={isLoading || !permissionsPassed}
        header={isLost && reviews.length > 0 ? <NotAllLoaded onRetry={this.getSupervisorReviewsFunc} /> : null}
        empty={{ text: 'No Review Added', isKnown: !isLost, onRetry: this.getSupervisorReviewsFunc }}
        renderRow={(review) => (
          <View style={styles.row}>
            <SwipeRow about={this.nameOf(review)} actions={this.actionsOf(review)} width={68}>
              <ReviewComponent
                review={review}
                texts={this.followUp.reviews.texts(this.resLabel(1))}
                timeOf={this.timeOf}
              />
            </SwipeRow>
          </View>
        )}
      />
    );
  }
}

/**
 * `overflow: 'hidden'` clips the swipe row to the rounded corners; without it, its content would
 * stick out at the edges.
 */
const styles = StyleSheet.create({
  row: {
    marginTop: spacing.md,
    marginHorizontal: spacing.md,
    borderRadius: layout.card.borderRadius,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
});
