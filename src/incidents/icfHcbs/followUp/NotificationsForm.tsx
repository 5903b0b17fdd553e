/*
 * Edits the classification of an incident, two long comments and a date, time and sometimes an
 * extra text for each office. The table of `notificationTypes` drives it: the constructor turns
 * its rows into operations on the instance, and `form` draws a field for each row. Changes go
 * through `enter` into the state, from which `isComplete` finds what is missing and `sendForm`
 * builds the body. The ICF variant has required answers marked field by field; the other one
 * relies on the warning text alone.
 */
import { createRef, Fragment, type ReactNode } from 'react';
import { TYPE } from '../../../core/constants';
import { FormPage, type FormPageHandle, PickerField } from '../../../core/ui';
import { AnswerField } from '../../form/AnswerField';
import { ReportField } from '../../form/ReportField';
import { convertTime12to24WithDate } from '../../reportTimes';
import type { IowaReportDetail } from '../detail';
import { savePCQIDPFollowUpAPI } from '../sections';
import type { Text } from './answers';
import { notificationsSheet } from './comparing';
import { MAJOR, PC_QIDP_FOLLOW_UP_SECTION_ID } from './constants';
import * as pairs from './dateBuilders';
import {
  emptyNotifications,
  type HeldNotification,
  missingAnswers,
  type NotificationAnswers,
  type NotificationRecord,
  notificationsBody,
  notificationsOf,
  notificationsProblem,
  notificationTypes,
  PREVENTION_TYPES,
  preventionTitle,
} from './notifications';
import { warn } from './SectionForm';
import { SharedSectionForm } from './SharedSectionForm';
import { ClassificationTab } from './tabs';

interface State extends NotificationAnswers {
  /** A save was refused: what is missing says so from then on. */
  showRequiredMsg: boolean;
}

/**
 * Being keyed by `NotificationRecord`, this has to gain a builder whenever an office is added, or
 * it no longer compiles. `form` calls the builder with this screen.
 */
const datesOf: Record<NotificationRecord, pairs.Builder> = {
  chiefProgramsOfficerNotified: pairs.dateAndTimeChiefOfficerNotified,
  chiefExecutiveOfficerNotified: pairs.dateAndTimeChiefExecutiveNotified,
  departmentInspectionsAppeal: pairs.dateAndTimeDepartmentInspectionsAppeal,
  managedCareOriganization: pairs.dateAndTimeManagedCareOriganization,
  healthHumanServices: pairs.dateAndTimeHealthHumanServices,
  interdisciplinaryTeamreviewed: pairs.dateAndInterdisciplinaryTeamreviewed,
  iowaMedicaidProviderPortal: pairs.dateAndIowaMedicaidProviderPortal,
};

/** Classifies an incident and tells which offices were notified, and when. */
export default class NotificationsForm extends SharedSectionForm<State> {
  protected readonly sectionId = PC_QIDP_FOLLOW_UP_SECTION_ID;
  protected readonly sheet = notificationsSheet;
  /**
   * Lets `isComplete` bring a missing field into view. It is null while the page is not mounted,
   * hence the optional call there.
   */
  private page = createRef<FormPageHandle>();

  protected get section() {
    return this.followUp.notifications;
  }

  /**
   * The operations can only be added after `super`, and by assignment, since their names come from
   * the table at run time.
   */
  constructor(props: NotificationsForm['props']) {
    super(props);
    Object.assign(this, this.entryOperations());
  }
  override startState() {
    const { isStored, repordDetail } = this.given;
    return this.startOf(repordDetail, isStored);
  }
  /**
   * Stored answers are read from the report only if the section was saved before; otherwise the
   * form starts blank. Either way no field is marked as missing at first.
   */
  protected startOf(detail: IowaReportDetail, isStored: boolean): State {
    return { ...(isStored ? notificationsOf(detail) : emptyNotifications()), showRequiredMsg: false };
  }

  /** For each office the operations that its row of the table names. */
  private entryOperations(): Record<string, unknown> {
    // The table is read with `false` for both variants, whereas `form` reads it with the real
    // `isIcf`. A row drawn for ICF therefore needs its counterpart in this list, or its operations
    // do not exist.
    const operations = notificationTypes(false).map(({ record, merge, updateDate, updateTime, extra }) => {
      // Copies the office's record from the state that is handed in and replaces one field, so a
      // new date keeps the time already chosen, and the other way round.
      const change = (field: keyof HeldNotification, value: unknown) =>
        this.enter((state) => ({ [record]: { ...state[record], [field]: value } }) as Partial<State>);
      return {
        [merge]: change,
        [updateDate]: (date: Text) => change('notificationDate', date),
        // Told on another day than it is written down: the time has the day of the choice.
        [updateTime]: (time: Text) => change('notificationTime', convertTime12to24WithDate(time)),
        ...(extra && { [extra.update]: (text: string) => change('additionalinfo', { [extra.key]: text }) }),
      };
    });
    // All rows share one object, so the operation names must differ between offices: a later row
    // would replace an earlier one of the same name.
    return Object.assign({}, ...operations) as Record<string, unknown>;
  }
  /** One of them by its name. */
  private operation(name: string): (value: string) => void {
    // The cast hides the lookup from the type checker: a name that no row of the table declares
    // gives undefined, not a compile error.
    return (this as unknown as Record<string, (value: string) => void>)[name];
  }

  protected override maySave(): boolean {
    // ICF asks for the edit permission of the module on top of the inherited rule; for the other
    // variant the inherited rule decides alone.
    return super.maySave() && (!this.variant.isIcf || this.checkPermission(this.section.module, TYPE.EDIT));
  }
  protected isComplete(): boolean {
    const { isIcf } = this.variant;
    const problem = notificationsProblem(this.state, isIcf);
    // Only the first missing answer is taken, as the page can be led to one field at a time.
    // Outside ICF `missing` stays undefined and `problem` decides alone.
    const [missing] = isIcf ? missingAnswers(this.state) : [];
    if (!problem && !missing) return true;
    // The page is asked to show the field in the callback, after the state has changed and the
    // "Required" messages are drawn.
    this.setState({ showRequiredMsg: true }, () => this.page.current?.showField(missing));
    if (problem) warn(problem);
    return false;
  }
  protected sendForm() {
    // The body is built now and the request made later, so what is typed in between does not
    // change what is sent.
    const body = notificationsBody(this.state, this.variant.isIcf);
    return () => savePCQIDPFollowUpAPI(this.variant, this.given.irId, body);
  }
  protected titleOf(answer: string) {
    if (answer === 'classification') return 'Classification';
    if (answer === 'programDisabilityProfessional') return this.followUp.professionalLabel;
    if (answer === 'directorComment') return 'Director Comment';
    // One row can stand for two answers: its `record` leads to the label of the office, the key of
    // its `extra` to the label of the extra text. A name that fits neither gives undefined.
    const office = notificationTypes(false).find(({ record, extra }) => record === answer || extra?.key === answer);
    return office?.extra?.key === answer ? office.extra.label : office?.label;
  }

  protected form(): ReactNode {
    const { isIcf } = this.variant;
    const { classification, showRequiredMsg } = this.state;
    const isMajor = classification === MAJOR;
    // Worked out anew at each drawing, so a message goes away as soon as its answer is given.
    // Without a classification nothing is marked, even after a refused save.
    const missing = isIcf && showRequiredMsg && classification ? missingAnswers(this.state) : [];
    const errorOf = (name: string) => missing.includes(name) && 'Required';
    // `name` is the key in the state, the name of the field and the name looked up in `missing`;
    // the three have to stay the same for messages and values to meet.
    const text = (name: 'programDisabilityProfessional' | 'directorComment', title: string, required: boolean) => (
      <AnswerField
        multiline
        showsLimit
        title={title}
        name={name}
        required={required}
        error={errorOf(name)}
        placeholder={title}
        limit={4000}
        value={this.state[name] ?? null}
        onChange={(value) => this.enter({ [name]: value } as Partial<State>)}
      />
    );
    return (
      <FormPage ref={this.page} footer={this.bar()}>
        <ReportField required name="classification" title="Select the classification of this Incident">
          <ClassificationTab
            activeTab={classification}
            onChangeEvent={(value) => this.enter({ classification: value })}
          />
        </ReportField>
        {!isIcf && isMajor && this.prevention()}
        {text('programDisabilityProfessional', this.followUp.professionalLabel, isIcf && Boolean(classification))}
        {text('directorComment', 'Director Comment', isIcf && isMajor)}
        {notificationTypes(isIcf).map(({ record, label, forMajor, extra }) => {
          // An office is required only if three things hold: the variant is ICF, the
          // classification is major and the row has `forMajor`. The extra text of the row follows
          // the same rule.
          const isRequired = isIcf && isMajor && forMajor === true;
          const typed = extra && this.state[record].additionalinfo?.[extra.key];
          return (
            <Fragment key={record}>
              <ReportField title={label} name={record} required={isRequired} error={errorOf(record)}>
                {datesOf[record](this as never)}
              </ReportField>
              {extra && (
                <AnswerField
                  title={extra.label}
                  name={extra.key}
                  required={isRequired}
                  error={errorOf(extra.key)}
                  placeholder={extra.label}
                  limit={isIcf ? extra.limit : (extra.hcbsLimit ?? extra.limit)}
                  value={typed ?? null}
                  onChange={this.operation(extra.update)}
                />
              )}
            </Fragment>
          );
        })}
      </FormPage>
    );
  }
  /**
   * Drawn only for a major incident outside ICF. The ids are compared as strings, so a stored "2"
   * still selects the entry whose id is the number 2.
   */
  private prevention(): ReactNode {
    const { preventionType } = this.state;
    return (
      <ReportField required title="Prevention Type">
        <PickerField
          title="Prevention Type"
          text={preventionType ? preventionTitle(preventionType) : 'Select Prevention Type'}
          items={PREVENTION_TYPES}
          labelOf={({ title }) => title}
          isSelected={({ id }) => String(id) === String(preventionType)}
          onPick={({ id }) => this.enter({ preventionType: id })}
        />
      </ReportField>
    );
  }
}
