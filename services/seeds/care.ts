/** The services people receive, with schedules of every kind. */
import type { Reading, ServiceOption, ServicePrompt, ServiceStaff } from '../../src/core/types/careTracker';
import type { Resident } from './people';

/** Kinds of schedule, by the servers' ids. */
export const KIND = { asNeeded: 0, weekdays: 1, monthDay: 2, everyDays: 3, yearly: 4, once: 5, anytime: 6, range: 7 } as const;
/**
 * The union of the numbers 0 to 7 taken from KIND, so a new kind added there widens this type by
 * itself.
 */
export type Kind = (typeof KIND)[keyof typeof KIND];

/**
 * Schedules are written without ids in the plans; build gives each one its id from the service's
 * id and its position.
 */
export interface Schedule {
  id: number;
  /**
   * The kind is independent of the time: a weekdays schedule may have a time, or only a shift, as
   * in "Staying calm in traffic" with shiftId 1.
   */
  kind: Kind;
  /** "HH:mm"; without one the schedule belongs to its shift, or to the whole day. */
  time: string;
  /**
   * 0 when the schedule names no shift; otherwise an id from shifts.
   */
  shiftId: number;
  /**
   * The reason in words why the schedule is left out, such as "At the dentist". The property is
   * absent on schedules that take place.
   */
  omitted?: string;
}

export interface CareService {
  id: number;
  residentId: number;
  programId: number;
  title: string;
  description: string;
  typeId: number;
  typeName: string;
  /**
   * Null where the type has no finer division. The "Monitor and Baseline" services each set one,
   * and requiredFields looks at the pair of type and subtype.
   */
  subTypeId: number | null;
  outcomeTypeId: number;
  /**
   * 0 for services outside a group; otherwise an id from groupActivities, such as 61 for the
   * garden group.
   */
  groupActivityId: number;
  isTask: boolean;
  notify: boolean;
  protocol: string;
  /**
   * Ids joined by commas in one string, such as "1,2,14"; an empty string means that none are set.
   */
  customStatus: string;
  fundingStream: string;
  staff: ServiceStaff[];
  options: ServiceOption[];
  prompts: ServicePrompt[];
  readings: Reading[];
  triggers: { id: number; title: string }[];
  warnings: { id: number; title: string }[];
  schedules: Schedule[];
}

/**
 * Each shift ends when the next one starts. Night runs past midnight, so its endTime is smaller
 * than its startTime and a plain "start before time before end" test doesn't work for it. The
 * array is made anew on each call.
 */
export const shifts = () => [
  { id: 1, name: 'Day', startTime: '07:00:00', endTime: '15:00:00' },
  { id: 2, name: 'Evening', startTime: '15:00:00', endTime: '23:00:00' },
  { id: 3, name: 'Night', startTime: '23:00:00', endTime: '07:00:00' },
];

export const groupActivities = () => [
  { id: 61, title: 'Garden group' },
  { id: 62, title: 'Music hour' },
];

/**
 * Addresses a role instead of a person: userId is 0 and roleId is set. The two constants below do
 * the reverse, with a userId and roleId 0. Build puts this one on every service whose plan names
 * no staff.
 */
const anyone: ServiceStaff = { userId: 0, roleId: 3, staffName: '', roleName: 'Staff' };
const nora: ServiceStaff = { userId: 12, roleId: 0, staffName: 'Nora Whitfield', roleName: 'Staff' };
const priya: ServiceStaff = { userId: 15, roleId: 0, staffName: 'Priya Raman', roleName: 'Nurse' };

const prompt = (id: number, promptText: string) => ({ id, promptText, checked: false });
/**
 * Derives the ids of the nested items from the option's id: prompts count from id * 10, readings
 * from id * 10 + 5. Option 121 gets prompts 1210 and 1211 and reading 1215. The two ranges stay
 * apart for up to five prompts. Charted logs refer to these ids, so reordering prompts or readings
 * changes what a log points to.
 */
const option = (id: number, optionText: string, prompts: string[] = [], readings: [string, number][] = []): ServiceOption => ({
  option_Id: id,
  optionText,
  prompts: prompts.map((one, at) => ({ ...prompt(id * 10 + at, one), promptId: id * 10 + at })),
  readings: readings.map(([readingText, unit], at) => ({ id: id * 10 + 5 + at, readingText, unit })),
});

/**
 * A service as it is written by hand: title, type and schedules are required, and build fills in
 * the rest. Each entry of "when" needs only its kind.
 */
type Plan = Partial<Omit<CareService, 'schedules'>> &
  Pick<CareService, 'title' | 'typeId' | 'typeName'> & { when: (Partial<Schedule> & { kind: Kind })[] };

/**
 * Makes one schedule for each time given, so daily('07:30', '18:00') is a single service with two
 * schedules. The kind used is weekdays, not everyDays.
 */
const daily = (...times: string[]) => times.map((time) => ({ kind: KIND.weekdays, time }));
/**
 * Spread into a plan to give it type 2; the plan itself adds the subTypeId.
 */
const monitor = { typeId: 2, typeName: 'Monitor and Baseline' };
/**
 * Sets the funding stream only. The type still comes from the plan or from monitor.
 */
const MEDICAL = { fundingStream: 'Community Waiver' };

/** What everybody receives. */
const everyday: Plan[] = [
  {
    title: 'Morning routine', typeId: 1, typeName: 'Daily Living', when: daily('08:00'),
    description: 'Washing, dressing and breakfast, with as much done by the person as possible.',
    options: [
      option(101, 'Washing', ['Offered a choice of clothes', 'Checked the water temperature']),
      option(102, 'Breakfast', [], [['Fluid taken', 3]]),
      option(103, 'Brushing teeth'),
    ],
  },
  {
    title: 'Evening medication reminder', typeId: 9, typeName: 'Medical', when: daily('20:00'),
    description: 'Remind, and stay until taken.',
  },
  { title: 'Walk outdoors', typeId: 14, typeName: 'Social', when: [{ kind: KIND.asNeeded }], description: 'Whenever wanted.' },
];

/** What only some receive, by the resident's id. */
const particular: Record<number, Plan[]> = {
  11: [
    { title: 'Skin check', ...monitor, subTypeId: 11, when: [{ kind: KIND.everyDays, time: '19:30' }], staff: [nora] },
    { title: 'Phone call with his brother', typeId: 14, typeName: 'Social', when: [{ kind: KIND.once, time: '16:00' }] },
  ],
  12: [
    {
      ...monitor, ...MEDICAL, title: 'Blood pressure and pulse', subTypeId: 2, when: daily('07:30', '18:00'), notify: true,
      description: 'Seated, after five minutes of rest.',
    },
    {
      ...monitor, ...MEDICAL, title: 'Full health check', subTypeId: 1, when: [{ kind: KIND.range }], notify: true,
      description: 'Blood sugar and insulin, with everything that goes along with them.',
      customStatus: '1,2,14', staff: [anyone, nora],
      options: [
        option(121, 'Finger prick', ['Washed hands', 'Used a new lancet'], [['Strips left', 7]]),
        option(122, 'Insulin given', ['Second person checked the dose'], [['Carbohydrates', 2]]),
      ],
      prompts: [prompt(1201, 'Ate within the last two hours'), prompt(1202, 'Feels well')],
      readings: [{ id: 1211, readingText: 'Water drunk', unit: 3 }, { id: 1212, readingText: 'Steps', unit: 7 }],
      triggers: [{ id: 7, title: 'Skipped a meal' }, { id: 3, title: 'Poor sleep' }],
      warnings: [{ id: 5, title: 'Shaky or sweating' }, { id: 6, title: 'Confused' }],
    },
    { ...monitor, title: 'Temperature on feeling unwell', subTypeId: 2, when: [{ kind: KIND.asNeeded }] },
  ],
  13: [
    {
      title: 'Staying calm in traffic', typeId: 8, typeName: 'Behavioral', when: [{ kind: KIND.weekdays, shiftId: 1 }],
      options: [option(131, 'Practised breathing', ['Counted to ten']), option(132, 'Took the quiet route')],
      triggers: [{ id: 8, title: 'Loud noise' }], warnings: [{ id: 9, title: 'Covers his ears' }],
    },
  ],
  14: [
    { ...monitor, title: 'Weight', subTypeId: 3, when: [{ kind: KIND.monthDay, time: '09:30' }] },
    {
      title: 'Use the communication board', typeId: 20, typeName: 'Outcome', when: [{ kind: KIND.anytime }],
      description: 'Ask two questions that are not answered by yes or no.',
    },
  ],
  15: [
    { ...monitor, title: 'Bowel movement', subTypeId: 8, when: daily('14:00', '22:00') },
    { title: 'Night check', typeId: 1, typeName: 'Daily Living', when: daily('23:30', '03:00') },
  ],
  16: [
    { title: 'Yearly birthday letter', typeId: 14, typeName: 'Social', when: [{ kind: KIND.yearly, time: '11:00' }] },
    {
      title: 'Physiotherapy exercises', typeId: 90, typeName: 'Medical Diagnosis', staff: [priya],
      when: [{ kind: KIND.weekdays, time: '10:30', omitted: 'At the dentist' }],
    },
  ],
  19: [
    {
      title: 'Garden group', typeId: 203, typeName: 'Group Activity', groupActivityId: 61, options: [],
      when: daily('13:00'),
    },
  ],
  20: [{ title: 'Music hour', typeId: 203, typeName: 'Group Activity', groupActivityId: 62, when: daily('15:30') }],
  22: [{ ...monitor, ...MEDICAL, title: 'Blood sugar before meals', subTypeId: 1, when: daily('07:45', '11:45', '17:45') }],
};

/**
 * Puts the plan over a full set of defaults, so the order of the spreads matters: the plan has to
 * come after the defaults. "when" is taken out of the plan first and comes back as schedules. The
 * copy is shallow: the options of an everyday plan are the same objects for all residents, so
 * changing them for one changes them for everybody.
 */
function build({ id: residentId, programId }: Resident, { when, ...plan }: Plan, at: number): CareService {
  // Resident 12's fourth plan (at 3) becomes 1204, and its two schedules 12040 and 12041. Ids stay
  // unique for up to 99 plans per resident and ten schedules per service.
  const id = residentId * 100 + at + 1;
  return {
    id, residentId, programId,
    description: '', subTypeId: null, outcomeTypeId: 0, groupActivityId: 0, isTask: false, notify: false, protocol: '',
    customStatus: '', fundingStream: '', staff: [anyone], options: [], prompts: [], readings: [], triggers: [], warnings: [],
    ...plan,
    schedules: when.map((one, nth) => ({ time: '', shiftId: 0, ...one, id: id * 10 + nth })),
  };
}

/**
 * The everyday plans come first, so they take the endings 01 to 03 and a resident's own plans
 * start at 04. Adding or removing an everyday plan shifts the ids of all particular ones, and the
 * charted logs are keyed by those ids. Residents without an entry of their own get just the
 * everyday plans.
 */
export const careServices = (residents: Resident[]): CareService[] =>
  residents.flatMap((one) => [...everyday, ...(particular[one.id] ?? [])].map((plan, at) => build(one, plan, at)));

/**
 * Null stands for "no limit set". readingRange hands out this very object for everybody but
 * resident 22, so callers share it and must not change it.
 */
const limits = {
  bloodSugerLowerVal: null, bloodSugerUpperVal: null, diastolicBPLowerVal: null, diastolicBPUpperVal: null,
  pulseLowerVal: null, pulseUpperVal: null, systolicBPLowerVal: null, systolicBPUpperVal: null, tempLowerVal: null,
  tempUpperVal: null, weightLowerVal: null, weightUpperVal: null, o2LowerVal: null, o2UpperVal: null,
  insulineSlidingChart: null, checkBloodPressure: true, checkBloodSugar: true, checkWeightRecord: true,
};

/** Most people have no limits of their own: the app then uses its usual ones. */
export const readingRange = (residentId: number) =>
  residentId === 22
    ? { ...limits, bloodSugerLowerVal: 80, bloodSugerUpperVal: 180, insulineSlidingChart: '150-200: 2 units, 201-250: 4 units' }
    : limits;

/**
 * Turns lists of names into objects with true under each name. Leaving out "shown" puts showStatus
 * into isHiddenFields, while passing an empty list leaves that object empty. fields(2, 3,
 * ['weight'], []) gives requiredFields { weight: true } and isHiddenFields { }.
 */
const fields = (typeId: number, subTypeId: number | null, required: string[] = [], shown = ['showStatus']) => ({
  typeId,
  subTypeId,
  isHiddenFields: Object.fromEntries(shown.map((name) => [name, true])),
  requiredFields: Object.fromEntries(required.map((name) => [name, true])),
});

/**
 * One row for each pair of type and subtype, with null as the subtype where the type has none. Not
 * every type in use has a row: 8, 9, 20 and 90 don't.
 */
export const requiredFields = () => [
  fields(1, null),
  fields(2, 1, ['bloodSugar']),
  fields(2, 2, ['systolicBP', 'diastolicBP'], []),
  fields(2, 3, ['weight'], []),
  fields(2, 8, ['bmType'], []),
  fields(14, null),
  fields(203, null, ['svStatus']),
];
