import type { Outcome } from '../../base/screenBase';
import { isAnswerLost } from '../../core/http/send';
import { getloggedInUserInfo } from '../../core/storage/records';
import type { StaffShort } from '../../core/types/people';
import type { Id } from '../../core/userInfo';
import { changesBetween, realPeopleIn, withOwnChanges } from '../recipients';
import type { Recipient } from '../types';
import { StaffPicker } from './StaffPicker';

interface Params {
  staffSelected?: Recipient[];
  threadId?: Id;
  messageId?: Id;
  returnData?: () => void;
}
interface State {
  isSaving: boolean;
}

const UNSURE = 'There was no answer. Save again to be sure who gets the messages';

/** Who hears of a conversation from now on. */
export default class UpdateRecipients extends StaffPicker<Params, State> {
  override startState() {
    return { staffSelected: [...(this.params.staffSelected ?? [])], isLoadingStaff: true, isSaving: false };
  }

  /** Who was in it when last looked at. */
  private known: readonly Recipient[] = this.params.staffSelected ?? [];

  override componentDidMount() {
    super.componentDidMount();
    void this.lookAgain();
  }
  /** Colleagues change the people, too: what was ticked here is put on top. */
  private async lookAgain() {
    const isNewest = this.startLoad('people');
    const context = await this.contextNow(this.params.threadId ?? 0);
    if (!context || !isNewest()) return;
    const before = this.known;
    const now = realPeopleIn(context.selectedStaffToBeNotified);
    this.known = now;
    this.choose(({ staffSelected }) => ({ staffSelected: withOwnChanges(before, staffSelected, now) }));
  }

  // A tick while the others are being saved would look saved, too.
  override checkbox(row: StaffShort) {
    if (!this.state.isSaving) super.checkbox(row);
  }
  override cancelTag(staffId: Id) {
    if (!this.state.isSaving) super.cancelTag(staffId);
  }

  /** Somebody taken out must not go on getting everything unnoticed: the screen stays until that is certain. */
  async done() {
    if (this.state.isSaving) return;
    this.setState({ isSaving: true });
    const answer = await this.save();
    this.setState({ isSaving: false });
    if (!answer) return;
    if (answer.status !== 200 && isAnswerLost(answer)) {
      this.tellList();
      return this.showFailure(UNSURE);
    }
    if (answer.status !== 200) return this.showFailure('The recipients have not been changed');
    this.prevScreen();
    this.handBack();
  }
  /** Nothing after a sign-out. */
  private async save(): Promise<Outcome<unknown> | undefined> {
    const { threadId = '', messageId = '' } = this.params;
    const { staffSelected } = this.state;
    const before = this.known;
    const isThisSession = await this.thisSession();
    await this.lookAgain();
    if (!(await isThisSession())) return undefined;
    const profile = await getloggedInUserInfo();
    if (!profile) return { status: 403 };
    const people = withOwnChanges(before, staffSelected, this.known);
    const { added, removed } = changesBetween(profile, this.known, people);
    return this.updateSubscribersApi(threadId, messageId, added, removed, people);
  }

  override render() {
    return this.picker({
      title: 'Who should be notified?',
      rows: this.state.staff,
      doneTitle: 'Save',
      isBusy: this.state.isSaving,
      onDone: this.done,
    });
  }
}
