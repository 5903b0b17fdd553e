/*
 * Lets a supervisor write the section's nature, texts and follow-up answers, and supplies what the
 * shared base needs to merge and send them. Each input goes through `enter`, directly or by way of
 * `respond` and `updateNotification`, so that the base counts it as a change and guards it against
 * being discarded. On save the base calls `isComplete`, compares with the server by means of
 * `sheet` and `startOf`, and then asks `sendForm` for the call to make. The variant decides which
 * checks apply and which fields are drawn.
 */
import type { ReactNode } from 'react';
import { Field, FormPage } from '../../../core/ui';
import { AnswerField } from '../../form/AnswerField';
import type { Answers, IowaReportDetail } from '../detail';
import { NotificationBlock, staffToNotify } from '../form/NotificationBlock';
import { saveSupervisorActionAPI } from '../sections';
import type { Text } from './answers';
import { supervisorSheet } from './comparing';
import { SUPERVISOR_ACTION_SECTION_ID } from './constants';
import { RESPONSE_SETTERS, settersOf } from './dateBuilders';
import { HCBS_QUESTIONS, titleIn } from './questionTexts';
import { YesNoQuestion } from './Questions';
import { warn } from './SectionForm';
import { SharedSectionForm } from './SharedSectionForm';
import {
  type Administrative,
  administrativeProblem,
  caseManagerProblem,
  isUnknown,
  startOfSupervisorAction,
  supervisorActionBody,
  type SupervisorAnswers,
} from './supervisorAction';
import { ActiveTab } from './tabs';

/** What a supervisor found out about an incident and did about it. */
export default class SupervisorActionForm extends SharedSectionForm<SupervisorAnswers> {
  protected readonly sectionId = SUPERVISOR_ACTION_SECTION_ID;
  protected readonly sheet = supervisorSheet;
  /**
   * Made once for each screen, so that drawing again hands the same object to the notification
   * block.
   */
  private readonly staffToTell = staffToNotify();

  protected get section() {
    return this.followUp.supervisorAction;
  }

  constructor(props: SupervisorActionForm['props']) {
    super(props);
    // Has to follow `super`, before which `this` can't be used. The setters end up on the screen
    // itself, which the questions receive as `screen`.
    Object.assign(this, settersOf(RESPONSE_SETTERS, this.updateStaffREsponseDetail));
  }
  override startState() {
    const { repordDetail, isStored } = this.given;
    // The same function also gives the base its starting point for the merge. It must depend on
    // its arguments alone, or an untouched form would look changed.
    return this.startOf(repordDetail, isStored);
  }
  protected startOf(detail: IowaReportDetail, isStored: boolean) {
    return startOfSupervisorAction(detail, isStored);
  }

  updateNotification(key: keyof Administrative, value: unknown): void {
    // Builds on the state as it is when the change is applied. Picking a person and then a date in
    // quick succession keeps both, where a copy taken earlier could drop the first.
    this.enter(({ AdministrativeNotification }) => ({
      AdministrativeNotification: { ...AdministrativeNotification, [key]: value },
    }));
  }
  /**
   * Takes several answers at once, so one choice can change related fields together. Answers not
   * named in `changes` stay as they are.
   */
  respond(changes: Answers): void {
    this.enter(({ responseSelected }) => ({ responseSelected: { ...responseSelected, ...changes } }));
  }
  updateStaffREsponseDetail(field: string, value: Text): void {
    this.respond({ [field]: value });
  }

  saveSupervisorAction(): void {
    this.save();
  }
  /**
   * Runs twice in some saves: before anything is asked of the server, and again when merging has
   * changed the form. It warns by itself, so callers just stop on false.
   */
  protected isComplete(): boolean {
    const problem = this.variant.isIcf ? administrativeProblem(this.state) : caseManagerProblem(this.state);
    if (problem) warn(problem);
    return !problem;
  }
  protected sendForm() {
    // The body is built now and not when the returned function runs, so later input can't slip
    // into it. If the base has to prepare again after waiting, it calls this anew and gets a fresh
    // body.
    const body = supervisorActionBody(this.state, this.variant.isIcf);
    return () => saveSupervisorActionAPI(this.variant, this.given.irId, body);
  }
  protected titleOf(answer: string) {
    // The nature is neither among the supervisor's texts nor among the questions, so its title is
    // given here. Other answers are looked up in the texts first, then in the questions.
    if (answer === 'activeTab') return 'Incident Nature';
    const person = this.resLabel(1);
    const text = this.followUp.supervisorTexts(person).find(({ name }) => name === answer);
    return text?.title ?? titleIn(HCBS_QUESTIONS, answer, person);
  }

  protected form(): ReactNode {
    // ICF asks for the administrative notification, and only while the nature is unknown; HCBS
    // asks the yes/no questions instead. Hiding the block doesn't clear what was entered in it.
    const { isIcf } = this.variant;
    const { activeTab, responseSelected } = this.state;
    return (
      <FormPage footer={this.bar()}>
        <Field title="Incident Nature">
          <ActiveTab activeTab={activeTab} onChangeEvent={(nature) => this.enter({ activeTab: nature })} />
        </Field>
        {isIcf && isUnknown(activeTab) && this.administrative()}
        {this.followUp.supervisorTexts(this.resLabel(1)).map(({ name, title }) => (
          <AnswerField
            key={name}
            multiline
            showsLimit
            title={title}
            placeholder={title}
            limit={4000}
            value={this.state[name] ?? null}
            onChange={(text) => this.enter({ [name]: text } as Partial<SupervisorAnswers>)}
          />
        ))}
        {!isIcf &&
          HCBS_QUESTIONS.map((question) => (
            <YesNoQuestion
              key={question.field}
              question={question}
              residentWord={this.resLabel(1)}
              answers={responseSelected}
              screen={this}
              onChange={this.respond}
            />
          ))}
      </FormPage>
    );
  }
  private administrative(): ReactNode {
    // A missing `staffId` shows as nobody held. Clearing the choice calls `onPick` without a
    // person, which stores undefined and leads back to that.
    const { staffId, notificationDate, notificationTime } = this.state.AdministrativeNotification;
    return (
      <NotificationBlock
        title="Administrative Notification"
        staff={this.staffToTell}
        roles="supervisorRoles"
        prompt="Select Administrative"
        held={staffId ? { id: staffId } : null}
        date={notificationDate ?? null}
        time={notificationTime ?? null}
        onPick={(staff) => this.updateNotification('staffId', staff?.id)}
        onDate={(date) => this.updateNotification('notificationDate', date)}
        onTime={(time) => this.updateNotification('notificationTime', time)}
      />
    );
  }
}
