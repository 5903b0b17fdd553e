/*
 * Writes a new supervisor review or changes a stored one, taking care that neither a lost answer
 * nor a colleague's change leads to duplicates or lost text. `save` starts `saveSection`, and
 * `prepare` supplies the function that sends, or undefined if nothing is to be sent. A stored
 * review goes through `changed`, which merges with the list on the server; a new one goes through
 * `newReview`, which first looks for a review by the same person. `tries` and `own` remember what
 * was sent, so a repeated save can recognise its own earlier work.
 */
import type { ReactNode } from 'react';
import { inQuestion, mergedWithColleagues } from '../../../base/merging';
import { indexById } from '../../../base/rows';
import { isEmpty } from '../../../core/helpers';
import { confirm, FormPage } from '../../../core/ui';
import { PATIENCE, waitAtMost } from '../../../core/wait';
import { AnswerField } from '../../form/AnswerField';
import { filterByStaffId } from '../../reportLists';
import type { NewReview, SupervisorReview } from '../detail';
import { getSupervisorReviews, isDone, saveSupervisorReviewsAPI, TRY_AGAIN } from '../sections';
import { aboutReport } from './ReportHeader';
import { haveSameTexts, type ReviewTexts, storedUnseen } from './reviews';
import { SectionForm, type Send, warn } from './SectionForm';
import type { SectionParams } from './SectionScreen';
import { type SupervisorText, supervisorTexts } from './supervisorAction';

interface Params extends SectionParams {
  isEdit?: boolean;
  /** As the list has it. */
  supervisorReview?: SupervisorReview;
}
type State = Required<{ texts: ReviewTexts }>;

const DELETED = 'This review has been deleted meanwhile. Copy your text if it is still needed.';
/** From another device. */
const ONE_IS_THERE = 'You have already written a review of this report. Change it to what you have entered here?';

/** One supervisor's review of a report. */
export default class ReviewForm extends SectionForm<State> {
  /** What new reviews were sent with, without knowing whether they arrived. */
  private tries: ReviewTexts[] = [];
  /** What a stored review was when last seen, then whatever was sent for it. */
  private own?: [seen: ReviewTexts, ...sent: ReviewTexts[]];

  /** How a question shows a text that would be replaced. */
  private readonly inWords = {
    titleOf: (name: SupervisorText) =>
      this.followUp.reviews.texts(this.resLabel(1)).find((one) => one.name === name)?.label,
    // A text that is null on the server becomes undefined.
    textOf: (name: SupervisorText, theirs: ReviewTexts) => theirs[name] ?? undefined,
  };

  protected get section() {
    return { title: 'Supervisor Reviews', module: this.followUp.reviews.own };
  }
  /** The review to change; nothing for a new one. */
  private get stored(): SupervisorReview | undefined {
    const { isEdit, supervisorReview } = this.params as Params;
    // Without `isEdit` the form counts as new, even if a review was passed along.
    return isEdit ? supervisorReview : undefined;
  }
  override startState() {
    return { texts: this.textsOf(this.stored) };
  }
  private textsOf(review?: SupervisorReview): ReviewTexts {
    // Only the names are needed here, so the word for the resident is left empty. The variant
    // decides which texts exist, and a new review starts with each of them as an empty string.
    const names = this.followUp.reviews.texts('').map(({ name }) => name);
    return Object.fromEntries(names.map((name) => [name, review ? review[name] : '']));
  }

  write(name: SupervisorText, text: string): void {
    this.enter(({ texts }) => ({ texts: { ...texts, [name]: text } }));
  }

  protected override maySave() {
    return true;
  }
  save(): void {
    this.saveSupervisorAction();
  }
  saveSupervisorAction(): void {
    void this.saveSection(this.prevScreen);
  }

  /** Once a try had no answer, only the list can tell whether it arrived. A first one goes out without it. */
  private async listed(): Promise<SupervisorReview[] | undefined> {
    const asked = getSupervisorReviews(this.given.irId);
    // Before the first try the wait is limited, and undefined then just means "not known". After a
    // try the answer matters, so it is awaited without that limit.
    const answer = await (this.tries.length > 0 ? asked : waitAtMost(PATIENCE, asked));
    return answer && isDone(answer) && Array.isArray(answer.data) ? answer.data : undefined;
  }
  protected override async prepare(isWanted: () => boolean): Promise<Send | undefined> {
    if (this.stored) return this.changed(this.stored, isWanted);
    const { texts } = this.state;
    const reviews = await this.listed();
    // The wait for the list may have outlasted the wish to save, so this is checked before any
    // warning or question appears.
    if (!isWanted()) return undefined;
    // Sending again without the list could store a second review. On a first save nothing has been
    // sent yet, so it goes on without the list.
    if (!reviews && this.tries.length > 0) {
      warn(TRY_AGAIN);
      return undefined;
    }
    const first = await this.newReview(texts, reviews);
    return first && this.repeatable(texts, first);
  }
  /** Other supervisors may change it, too. */
  private async changed(stored: SupervisorReview, isWanted: () => boolean): Promise<Send | undefined> {
    // Created at the first save and kept for later ones, so that a repeated save still knows what
    // was seen and sent before.
    const own = (this.own ??= [this.textsOf(stored)]);
    // Starts as the known review, so a list that failed to load does not look like a deletion. It
    // becomes undefined only if a list arrived without this id.
    let now: SupervisorReview | undefined = stored;
    const texts = await mergedWithColleagues<ReviewTexts>({
      own,
      mine: this.state.texts,
      read: async () => {
        const reviews = await this.listed();
        if (!reviews || !isWanted()) return undefined;
        now = reviews[indexById(reviews, stored.id)];
        // `who` is null when the last change was made under the user's own name, otherwise the
        // name of the colleague.
        return now && { form: this.textsOf(now), who: this.isOwnName(now.updatedByName) ? null : now.updatedByName };
      },
      ...this.inWords,
      cover: this.cover,
    });
    if (!isWanted()) return undefined;
    if (!now) warn(DELETED);
    if (!now || !texts) return undefined;
    // From here on the version just read counts as seen, and the merged texts as sent. They also
    // go into the form, so it shows what is being saved.
    own[0] = this.textsOf(now);
    own.push(texts);
    this.setState({ texts });
    // The fresh review comes first and the texts on top, so its other fields go back as the server
    // last had them.
    const review = { ...now, ...texts };
    return () => saveSupervisorReviewsAPI(review);
  }
  /** "Try again" comes after the form was left: by then a review may be there. */
  private repeatable(texts: ReviewTexts, first: Send): Send {
    // The first call sends what was prepared. Each later call reads the list again and decides
    // anew, so a first try that did arrive is found instead of being written twice. No list, or a
    // declined question, counts as a failed request.
    let isRepeated = false;
    return async () => {
      if (!isRepeated) {
        isRepeated = true;
        return first();
      }
      const reviews = await this.listed();
      const send = reviews && (await this.newReview(texts, reviews));
      return send ? send() : { success: false, error: 'Request failed' };
    };
  }
  protected override written() {
    // Only a new review has its texts returned, joined by line breaks; a stored one, or a form
    // with nothing in it, gives undefined.
    return this.stored ? undefined : Object.values(this.state.texts).filter(Boolean).join('\n') || undefined;
  }
  /** Each person writes one review of a report: one that is there is changed, not written again. */
  private async newReview(texts: ReviewTexts, reviews?: SupervisorReview[]): Promise<Send | undefined> {
    const { irId } = this.given;
    const { loginId = 0 } = this.loginUserInfo;
    const send = (review: NewReview | SupervisorReview) => () => {
      // Noted before the request goes out, so a try counts even if its answer never comes.
      this.tries.push(texts);
      return saveSupervisorReviewsAPI(review);
    };
    const [written] = filterByStaffId(reviews, loginId);
    // Nobody with this login has a review in the list, or there is no list: a new one is created
    // for this report.
    if (!written) return send({ ...texts, incidentPersonInfoId: irId, staffId: loginId });
    // The same texts are already there, so success is reported without another request.
    if (haveSameTexts(written, texts)) return async () => ({ success: true, data: written });
    // What is there is checked against this form's own tries; if it stems from one of them, it is
    // replaced without a question, including texts that were emptied since.
    if (storedUnseen([written], loginId, this.tries)) return send({ ...written, ...texts });
    this.cover(false);
    // Fields left empty here must not wipe out stored text. With "Old" and "Earlier" stored, and
    // an empty field and "New" entered, only "New" is kept in `filled`: the question names
    // "Earlier" as replaced, and "Old" and "New" are sent.
    const filled: ReviewTexts = Object.fromEntries(Object.entries(texts).filter(([, text]) => !isEmpty(text)));
    const isReplaced = (name: SupervisorText) =>
      name in filled && !isEmpty(written[name]) && written[name] !== filled[name];
    const replaced = inQuestion<ReviewTexts>(supervisorTexts.filter(isReplaced), written, this.inWords);
    const about = [aboutReport(this.shownReport), replaced].filter(Boolean).join('\n');
    const isSure = await confirm('Warning', ONE_IS_THERE, { ok: 'Change', about });
    // Switched on again after either answer, to undo the `cover(false)` from before the question.
    this.cover(true);
    return isSure ? send({ ...written, ...filled }) : undefined;
  }

  protected form(): ReactNode {
    return (
      <FormPage footer={this.bar()}>
        {this.followUp.reviews.texts(this.resLabel(1)).map(({ name, label }) => (
          <AnswerField
            key={name}
            multiline
            showsLimit
            title={label}
            placeholder={label}
            limit={4000}
            value={this.state.texts[name] ?? null}
            onChange={(text) => this.write(name, text)}
          />
        ))}
      </FormPage>
    );
  }
}
