/** What the agency requires of a charted service, and what is missing. */
import type { RequiredFields } from '../../core/types/careTracker';
import { type ChartingForm, hasStool, isGreaterThanZero, measures, type RequiredFlags, showsStatus } from './form';

/** Types whose settings do not tell subtypes apart, and one that goes by another's. */
const wholeTypes = [203, 12];
const sharedWith: Record<number, number> = { 100: 90 };

/**
 * Gives the flags of the first entry that fits, or null when there are no settings or none fits.
 */
export function getRequiredFieldsForService(
  settings: readonly RequiredFields[] | null | undefined,
  typeId: number,
  subTypeId: number | null,
): RequiredFlags | null {
  const type = sharedWith[typeId] ?? typeId;
  const subType = wholeTypes.includes(type) ? 0 : subTypeId;
  // A subtype of 0 or null matches on the type alone, so the order of the settings then decides.
  // For 203 with subtype 4, subType becomes 0 and the first entry of 203 is taken.
  const found = settings?.find((entry) => entry.typeId === type && (!type || !subType || entry.subTypeId === subType));
  // The required fields are spread last and win where both name a flag.
  return found ? { ...found.isHiddenFields, ...found.requiredFields } : null;
}

/** The sections of the form, as far as something in them can be missing. */
export type Section =
  | 'reason'
  | 'options'
  | 'status'
  | 'readings'
  | 'prompts'
  | 'blood_sugar'
  | 'insulin_units'
  | 'site'
  | 'SystolicBP'
  | 'diastolicBP'
  | 'pulse'
  | 'temperature'
  | 'weight'
  | 'bmTypes'
  | 'stool'
  | 'times'
  | 'location'
  | 'timeTaken'
  | 'notes';

export interface Missing {
  section: Section;
  message: string;
}

/** The service's parts that must be filled in, whether they are or not. */
export function requiredSections(form: ChartingForm): ReadonlySet<Section> {
  const { requiredField: flags, isRefuse, serviceDetail: service } = form;
  const sections = new Set<Section>();
  // Conditions may be flags, lengths or texts: 0, '' and undefined leave the section out.
  const add = (section: Section, condition: unknown) => condition && sections.add(section);
  add('notes', flags.notes);
  add('reason', isRefuse);
  // Notes and reason are added before this return because they are what a refusal can still lack.
  if (isRefuse) return sections;
  add('options', flags.stbp && service?.stbp?.length);
  add('status', flags.svStatus && service?.customStatus && showsStatus(form));
  add('readings', flags.readings && service?.serviceReadings?.length);
  add('prompts', flags.prompt && service?.servicePrompts?.length);
  if (measures(service, 'bloodSugar')) {
    add('blood_sugar', flags.bloodSugar);
    add('insulin_units', flags.insulinUnit);
    // Insulin units of "4" ask for a site; "" or "0" do not.
    add('site', flags.injectionSite && isGreaterThanZero(form.insulin_units));
  }
  if (measures(service, 'vitalSigns')) {
    add('SystolicBP', flags.systolicBP);
    add('diastolicBP', flags.diastolicBP);
    add('pulse', flags.pulse);
    add('temperature', flags.temperature);
  }
  add('weight', flags.weight && measures(service, 'weight'));
  if (measures(service, 'bowelMovement')) {
    add('bmTypes', flags.bmType);
    add('stool', flags.bristolStool && hasStool(form.bMRecord));
  }
  add('times', flags.timeEnd);
  add('location', flags.location && form.isOtherLocation);
  add('timeTaken', flags.timeTaken);
  return sections;
}

/** In the order in which they are told. */
export function missingFields(form: ChartingForm): Missing[] {
  const { requiredField: flags, serviceDetail: service, isRefuse } = form;
  const required = requiredSections(form);
  const missing: Missing[] = [];
  // Whether a section applies is settled in requiredSections, so the calls below can test their
  // values without asking again. The order of the calls is the order of the messages.
  const need = (section: Section, isGiven: unknown, message: string) => {
    if (required.has(section) && !isGiven) missing.push({ section, message });
  };
  // "0" counts as filled, blanks do not.
  const filled = new Set(form.serviceReadings.filter(({ value }) => value.trim() !== '').map(({ id }) => id));
  const prompted = new Set(form.servicePrompts.map(({ id }) => id));
  // The ticked tags hold no prompts or readings, so the service's own options are looked up by id.
  const chosen = service?.stbp?.filter(({ option_Id }) => form.serviceTags.some((tag) => tag.option_Id === option_Id));
  // A mark taken back is false and does not count, nor does a sendAlert of true, which is no
  // 'True' text.
  const anyKind = Object.values(form.bMRecord).includes('True');

  need('reason', isGreaterThanZero(form.selectedReason?.Id), 'Please Select Reason');
  need('options', form.serviceTags.length, 'Services to be provided is required');
  need('status', form.selectedStatus, 'Status is required');
  // Each of the service's readings has to be filled, whereas one chosen prompt is enough for the
  // prompts below.
  need(
    'readings',
    service?.serviceReadings?.every(({ id }) => filled.has(id)),
    'Reading is Required',
  );
  need(
    'prompts',
    service?.servicePrompts?.some(({ id }) => prompted.has(id)),
    'Prompts is Required',
  );
  // Pushed directly and not through need, because 'options' is a required section only with
  // flags.stbp, and prompts can be required without it. That is why the refusal is checked here
  // again. An option that offers no prompts passes, and several lacking options give one message.
  if (
    !isRefuse &&
    flags.prompt &&
    chosen?.some(({ prompts }) => prompts?.length && !prompts.some(({ id }) => prompted.has(id)))
  ) {
    missing.push({ section: 'options', message: 'Service Prompt Required' });
  }
  // With readings 5 and 6 under a ticked option and only 5 filled, the message comes. An option
  // without readings passes.
  if (!isRefuse && flags.readings && chosen?.some(({ readings }) => readings?.some(({ id }) => !filled.has(id)))) {
    missing.push({ section: 'options', message: 'Service Reading Required' });
  }
  need('blood_sugar', isGreaterThanZero(form.blood_sugar), 'Blood Sugar is required');
  need('insulin_units', isGreaterThanZero(form.insulin_units), 'Insulin Unit is required');
  // The "-Select-" row has the Id '', which is not above zero, so it counts as no site.
  need('site', isGreaterThanZero(form.specifySite?.Id), 'Injection Site is required');
  need('SystolicBP', isGreaterThanZero(form.SystolicBP), 'Systolic BP is required');
  need('diastolicBP', isGreaterThanZero(form.diastolicBP), 'Diastolic BP is required');
  need('pulse', isGreaterThanZero(form.pulse), 'Pulse  is required');
  need('temperature', isGreaterThanZero(form.temperature), 'Temperature is required');
  need('weight', isGreaterThanZero(form.weight), 'Weight is required');
  need('bmTypes', anyKind, 'BM Type is required');
  need('stool', isGreaterThanZero(form.bMRecord.bristolStoolType as number), 'Bristol Stool Type is Required');
  // Zero hours and zero minutes pass here; NaN, from times that cannot be read, fails both
  // comparisons.
  need('times', form.selectedHourshours >= 0 || form.selectedMinutesminutes >= 0, 'End Time is required');
  need('location', form.locationName.trim(), 'Location is required');
  // Stricter than the end time: 0 and 0 fail, 0 hours and 15 minutes pass.
  need('timeTaken', form.selectedHourshours > 0 || form.selectedMinutesminutes > 0, 'Time Taken is required');
  need('notes', form.notesText.trim(), 'Notes is required');
  return missing;
}
