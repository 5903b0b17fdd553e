/*
 * Edits the nursing section: a fixed list of yes-or-no questions, then the question whether a
 * follow-up is needed, which opens one or two blocks for it. All answers lie in the single object
 * `responseSelected`, and every change reaches it through `answer`, whether it comes from a
 * question, a follow-up block or one of the setters added in the constructor. Saving turns that
 * object into a body for the server; no answer is required for it.
 */
import type { ReactNode } from 'react';
import { TYPE } from '../../../core/constants';
import { FormPage } from '../../../core/ui';
import { checkReportStatusValid } from '../../reportLists';
import type { Answers, IowaReportDetail } from '../detail';
import { saveNursingSectionActionAPI } from '../sections';
import { type Text, yesOrNo } from './answers';
import { nursingSheet } from './comparing';
import { NURSING_SECTION_SECTION_ID } from './constants';
import { NURSING_SETTERS, settersOf } from './dateBuilders';
import { emptyNursingSection, nursingSectionBody, nursingSectionOf } from './nursing';
import { NursingFollowup } from './NursingFollowup';
import { ICF_QUESTIONS, NURSING_FOLLOW_UP, titleIn } from './questionTexts';
import { YesNoQuestion } from './Questions';
import { SharedSectionForm } from './SharedSectionForm';
import { NURSING } from './variant';

interface State {
  /**
   * Flat and keyed by field name, with the text, date and time of a follow-up side by side as
   * separate entries.
   */
  responseSelected: Answers;
}

/** What was done for the person at the time, and how the nurse followed up. */
export default class NursingForm extends SharedSectionForm<State> {
  protected readonly section = NURSING;
  protected readonly sectionId = NURSING_SECTION_SECTION_ID;
  protected readonly sheet = nursingSheet;

  constructor(props: NursingForm['props']) {
    super(props);
    // The setters are put on the screen itself because `YesNoQuestion` gets the screen and passes
    // it to the `draw` of an item. They write through the same method as the follow-up blocks.
    Object.assign(this, settersOf(NURSING_SETTERS, this.updateStaffREsponseDetail));
  }
  override startState() {
    const { isStored, repordDetail } = this.given;
    return this.startOf(repordDetail, isStored);
  }
  protected startOf(detail: IowaReportDetail, isStored: boolean): State {
    return { responseSelected: isStored ? nursingSectionOf(detail) : emptyNursingSection() };
  }

  /** What a "No" takes away goes with it, in one step: later it could take what is typed after a change of mind. */
  answer(changes: Answers): void {
    // Merges into the state handed to the updater, not into `this.state`, so fields that are not
    // named in `changes` keep their newest value.
    this.enter(({ responseSelected }) => ({ responseSelected: { ...responseSelected, ...changes } }));
  }
  updateStaffREsponseDetail(field: string, value: Text): void {
    this.answer({ [field]: value });
  }

  showAddPermission(): boolean {
    return this.checkPermission(this.section.module, TYPE.EDIT);
  }
  protected override maySave() {
    // Replaces the inherited rule instead of adding to it: the edit permission is needed, and the
    // report has to be in a stage that `checkReportStatusValid` accepts.
    return this.showAddPermission() && checkReportStatusValid(this.given.repordDetail.reportStage);
  }
  protected override headerAction() {
    // The page below has no footer, so the header carries the save button; `false` means there is
    // none.
    return this.maySave() && { title: 'Save', onPress: this.save };
  }
  protected isComplete() {
    // Nothing is mandatory, so a section with unanswered questions can be saved as it is.
    return true;
  }
  protected sendForm() {
    // Taken from the state before the request is made, so that later typing does not get into it.
    const body = nursingSectionBody(this.state.responseSelected);
    return () => saveNursingSectionActionAPI(this.given.irId, body);
  }
  protected titleOf(answer: string) {
    // Has its own title here, ahead of the search through the questions.
    if (answer === 'nursingFollowUp') return 'Nursing follow-up';
    return titleIn([...ICF_QUESTIONS, NURSING_FOLLOW_UP], answer, this.resLabel(1));
  }

  protected form(): ReactNode {
    const { responseSelected: answers } = this.state;
    const form = { answers, screen: this, onChange: this.answer, residentWord: this.resLabel(1) };
    // Null opens no follow-up block, "No" opens only the nursing follow-up, and "Yes" opens that
    // of the next day as well.
    const needsFollowUp = yesOrNo(answers.requireNursingFollowUp);
    return (
      <FormPage>
        {ICF_QUESTIONS.map((question) => (
          <YesNoQuestion key={question.field} question={question} {...form} />
        ))}
        <YesNoQuestion question={NURSING_FOLLOW_UP} {...form}>
          {needsFollowUp !== null && this.followUpOf('nursingFollowUp', 'Nursing follow-up')}
          {needsFollowUp === true && this.followUpOf('nextDayNursingFollowUp', 'Next day nursing follow-up')}
        </YesNoQuestion>
      </FormPage>
    );
  }
  /**
   * Writes three answers for one `field`: "nextDayNursingFollowUp" holds the text, with "Date" and
   * "Time" appended for the other two. `NursingDetails` reads them by the same pattern.
   */
  private followUpOf(field: 'nursingFollowUp' | 'nextDayNursingFollowUp', title: string): ReactNode {
    const { responseSelected: answers } = this.state;
    return (
      <NursingFollowup
        title={title}
        datePlaceHolder={answers[`${field}Date`] as Text}
        timePlaceholder={answers[`${field}Time`] as Text}
        followUpText={answers[field] as Text}
        onChaneDate={(date) => this.updateStaffREsponseDetail(`${field}Date`, date)}
        onChangeTime={(time) => this.updateStaffREsponseDetail(`${field}Time`, time)}
        onChangeFollowUp={(text) => this.updateStaffREsponseDetail(field, text)}
      />
    );
  }
}
