/*
 * Turns the current form into the list of questions for one service. The service's details and the
 * answers so far decide which sections appear, while requiredSections and missingFields decide how
 * they are marked. Nothing is stored here: a section reports a tap or a letter through the shared
 * actions object, which changes the form, and the new form comes back as a prop for the next draw.
 */
import { StyleSheet, View } from 'react-native';
import { colors, fonts, radius, spacing, Text, type } from '../../core/ui';
import type { ScreenState } from '../../base/screenState';
import type { ChartingEdits, ChartingState } from './ChartingEdits';
import { isGreaterThanZero, measures, type Measurement, showsStatus } from './form';
import { refuseReasons } from './outcomes';
import { isOutside, limitNames, rangeHint, weightHint } from './ranges';
import { missingFields, requiredSections, type Section } from './required';
import { BowelSection } from './sections/BowelSection';
import { InjectionSection } from './sections/InjectionSection';
import { LocationSection } from './sections/LocationSection';
import { MeasurementField } from './sections/MeasurementField';
import { NotesSection } from './sections/NotesSection';
import { OptionsSection } from './sections/OptionsSection';
import { PromptsSection } from './sections/PromptsSection';
import { ReadingsSection } from './sections/ReadingsSection';
import { ReasonSection } from './sections/ReasonSection';
import { ServiceSummary } from './sections/ServiceSummary';
import { SkinSection } from './sections/SkinSection';
import { StatusSection } from './sections/StatusSection';
import { TimesSection } from './sections/TimesSection';
import { TimeTakenSection } from './sections/TimeTakenSection';
import { TriggersSection } from './sections/TriggersSection';

interface ChartingSectionsProps {
  form: ChartingState & ScreenState;
  date: string;
  /** Whom the service is for; blank until it is known. */
  name: string;
  /** The agency's word for the person served. */
  person: string;
  actions: ChartingEdits;
}

/**
 * Pairs what a service can measure with the fields this brings, in drawing order. A service that
 * measures blood sugar and weight gets blood_sugar, insulin_units and weight, in that order. A new
 * field needs a row here to be drawn.
 */
const measured: [Parameters<typeof measures>[1], Measurement[]][] = [
  ['bloodSugar', ['blood_sugar', 'insulin_units']],
  ['vitalSigns', ['SystolicBP', 'diastolicBP', 'pulse', 'temperature', 'o2Level']],
  ['weight', ['weight']],
];

/**
 * Works out the text beside a measurement and whether its value is to stand out as outside the
 * limits.
 */
function measurementHint(form: ChartingSectionsProps['form'], name: Measurement) {
  if (name === 'insulin_units') {
    // Insulin has no limits here and never raises the alarm. Its hint is the sliding chart in
    // brackets, shown once a blood sugar has been entered and a chart is known; otherwise the hint
    // is blank.
    const chart = form.blood_sugar && form.insulineSlidingChart;
    return { hint: chart ? `(${chart})` : '', isAlarm: false };
  }
  // limitNames holds the names of two form fields, not the limits themselves. For pulse, the two
  // names are looked up in the form to give the lower and upper values.
  const [lower, upper] = limitNames[name];
  const range = { lower: form[lower], upper: form[upper] };
  // The weight hint depends on the limits alone, while the other hints also depend on the value
  // entered.
  const hint = name === 'weight' ? weightHint(range) : rangeHint(form[name], range);
  return { hint, isAlarm: isOutside(form[name], range) };
}

/** The questions that this service asks, in their order. Each is drawn anew only when its own values change. */
export function ChartingSections({ form, date, name, person, actions }: ChartingSectionsProps) {
  const { serviceDetail: service, selectedSchedule: schedule, isRefuse } = form;
  // Until the service's details are loaded there is nothing to ask, and the code below reads them
  // without further checks.
  if (!service) return null;
  // Worked out from the whole form on each draw, so an answer in one section can make another
  // required at once.
  const required = requiredSections(form);
  // Stays empty until a save has failed on a missing field, so a fresh form shows no errors. After
  // that it follows the form, and a mark goes away once its field is filled.
  const missing = form.isChecked ? missingFields(form) : [];
  // Gives a section its required mark and the first message found for it, or undefined when
  // nothing is missing. The bowel section asks twice, for bmTypes and for stool, because it holds
  // two questions.
  const asked = (section: Section) => ({
    required: required.has(section),
    error: missing.find((entry) => entry.section === section)?.message,
  });
  const shared = { actions, disabled: isRefuse };
  // The lists are tested with "> 0" because a bare length of 0 would be drawn as a text outside
  // Text, which React Native rejects; a missing list also compares as false. A refusal adds the
  // reason and disables the measuring sections, but the notes get no disabled flag and stay open
  // for writing. The oxygen level is never marked as required or missing. The injection site is
  // asked for only when the insulin units are above zero, so clearing the units hides it again.
  return (
    <>
      <ServiceSummary service={service} schedule={schedule} date={date} name={name} />
      {isRefuse && (
        <ReasonSection
          reasons={refuseReasons(person)}
          chosen={form.selectedReason}
          error={asked('reason').error}
          actions={actions}
        />
      )}
      {measures(service, 'skin') && <SkinSection {...shared} marks={form.skinPoints.length} />}
      {service.stbp?.length > 0 && (
        <OptionsSection
          {...shared}
          {...asked('options')}
          options={service.stbp}
          chosen={form.serviceTags}
          prompts={form.servicePrompts}
          readings={form.serviceReadings}
        />
      )}
      {showsStatus(form) && (
        <StatusSection
          {...shared}
          {...asked('status')}
          choices={form.serviceProvideOptionsList}
          chosen={form.selectedStatus}
        />
      )}
      {measures(service, 'bowelMovement') && (
        <BowelSection
          {...shared}
          record={form.bMRecord}
          kindRequired={asked('bmTypes').required}
          kindError={asked('bmTypes').error}
          stoolRequired={asked('stool').required}
          stoolError={asked('stool').error}
        />
      )}
      {service.serviceReadings?.length > 0 && (
        <ReadingsSection
          {...shared}
          {...asked('readings')}
          readings={service.serviceReadings}
          entered={form.serviceReadings}
        />
      )}
      {service.servicePrompts?.length > 0 && (
        <PromptsSection
          {...shared}
          {...asked('prompts')}
          prompts={service.servicePrompts}
          chosen={form.servicePrompts}
        />
      )}
      {service.customTriggers?.length > 0 && (
        <TriggersSection
          kind="Triggers"
          entries={service.customTriggers}
          chosen={form.selectedTriggers}
          disabled={isRefuse}
          onToggle={actions.checkOrUncheckTrigger}
        />
      )}
      {service.customWarnings?.length > 0 && (
        <TriggersSection
          kind="Warnings"
          entries={service.customWarnings}
          chosen={form.selectedWarnings}
          disabled={isRefuse}
          onToggle={actions.checkOrUncheckWarnings}
        />
      )}
      {measured
        .filter(([what]) => measures(service, what))
        .flatMap(([, names]) => names)
        .map((name) => (
          <MeasurementField
            key={name}
            {...shared}
            {...(name !== 'o2Level' ? asked(name) : { required: false })}
            name={name}
            value={form[name]}
            {...measurementHint(form, name)}
          />
        ))}
      {isGreaterThanZero(form.insulin_units) && (
        <InjectionSection {...shared} {...asked('site')} site={form.specifySite} part={form.specifySiteSubcat} />
      )}
      <TimesSection
        {...shared}
        {...asked('times')}
        start={form.servicestarttime}
        end={form.serviceendtime}
        isAhead={form.providingInFuture}
        alertMe={form.notifyInFuture}
      />
      <TimeTakenSection
        {...shared}
        {...asked('timeTaken')}
        hours={form.selectedHourshours}
        minutes={form.selectedMinutesminutes}
      />
      <LocationSection {...shared} {...asked('location')} name={form.locationName} isOther={form.isOtherLocation} />
      <NotesSection {...asked('notes')} text={form.notesText} actions={actions} />
      {service.notify && Number(schedule?.schTypeId) > 0 && (
        <View style={styles.note}>
          <Text style={type.small}>
            <Text style={styles.strong}>Note:</Text> This service is marked to send notification when provided.
          </Text>
        </View>
      )}
    </>
  );
}

/**
 * The closing note shares its soft warning background with no other section drawn here.
 */
const styles = StyleSheet.create({
  note: { padding: spacing.md, borderRadius: radius.md, backgroundColor: colors.warningSoft },
  strong: { fontFamily: fonts.bold },
});
