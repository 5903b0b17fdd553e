import type { ReactNode } from 'react';
import type { FetchResult } from '../../../core/http/useFetch';
import { FormPage } from '../../../core/ui';
import { AnswerField } from '../../form/AnswerField';
import type { SupervisorReview } from '../detail';
import { getSupervisorReviews, isDone, saveSupervisorReviewsAPI } from '../sections';
import { haveSameTexts, type ReviewTexts, storedUnseen } from './reviews';
import { SectionForm } from './SectionForm';
import type { SectionParams } from './SectionScreen';
import type { SupervisorText } from './supervisorAction';

interface Params extends SectionParams {
  isEdit?: boolean;
  /** As the list has it. */
  supervisorReview?: SupervisorReview;
}
type State = Required<{ texts: ReviewTexts }>;

/** One supervisor's review of a report. */
export default class ReviewForm extends SectionForm<State> {
  /** What new reviews were sent with, without knowing whether they arrived. */
  private tries: ReviewTexts[] = [];

  protected get section() {
    const { own, form } = this.followUp.reviews;
    return { title: 'Supervisor Reviews', module: own, form, details: form };
  }
  /** The review to change; nothing for a new one. */
  private get stored(): SupervisorReview | undefined {
    const { isEdit, supervisorReview } = this.params as Params;
    return isEdit ? supervisorReview : undefined;
  }
  startState() {
    const names = this.followUp.reviews.texts('').map(({ name }) => name);
    return { texts: Object.fromEntries(names.map((name) => [name, this.stored ? this.stored[name] : ''])) };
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
    const { texts } = this.state;
    const send = () => (this.stored ? saveSupervisorReviewsAPI({ ...this.stored, ...texts }) : this.sendNew(texts));
    void this.saveSection(send, this.prevScreen);
  }
  /** Each person writes one review of a report: one that arrived unseen is changed, not written again. */
  private async sendNew(texts: ReviewTexts): Promise<FetchResult<unknown>> {
    const { irId } = this.given;
    const { loginId = 0 } = this.loginUserInfo;
    if (this.tries.length > 0) {
      const reviews = await getSupervisorReviews(irId);
      if (!isDone(reviews)) return reviews;
      const arrived = storedUnseen(reviews.data, loginId, this.tries);
      if (arrived && haveSameTexts(arrived, texts)) return { success: true, data: arrived };
      this.tries.push(texts);
      if (arrived) return saveSupervisorReviewsAPI({ ...arrived, ...texts });
    }
    this.tries.push(texts);
    return saveSupervisorReviewsAPI({ ...texts, incidentPersonInfoId: irId, staffId: loginId });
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
