/** Job codes, trainings and checklist forms of the staff time card. Nobody is clocked in at first. */
import type {
  ClockOutFormEntry,
  FormField,
  FormValues,
  IndividualSettingRecord,
  JobCodeRecord,
  TimeCardRecord,
  TrainingCodeRecord,
  TrainingKind,
} from '../../src/timecard/types';

/**
 * Fills in an hourly code of type 3 that allows neither past nor future times and asks for no
 * comment. `rest` comes last, so a code states just what differs: MEAL changes the unit and keeps
 * everything else.
 */
const jobCode = (
  id: number,
  value: string,
  description: string,
  rest: Partial<JobCodeRecord> = {},
): JobCodeRecord => ({
  id,
  value,
  description,
  jobCodeType: 3,
  jobCodeUnit: 'hour',
  enterTimeCardAs: 1,
  isPrimaryJobCode: false,
  isPastTimeAllow: false,
  isFutureTimeAllow: false,
  cioCommentsRequired: false,
  ...rest,
});
/**
 * What the three office codes have in common. `jobCode` copies it by spreading, so they share the
 * values but not the object.
 */
const office = { jobCodeType: 4, enterTimeCardAs: 2 };

/**
 * The primary mark is given once per `jobCodeType`: DSP for type 3, TRAINING for type 4. NIGHT is
 * the one code open to past and future times, and ADMIN the one that requires comments, so each of
 * these rules has an example to try. This is one constant list, not built anew per call as
 * `timeCards` is.
 */
export const jobCodes: JobCodeRecord[] = [
  jobCode(31, 'DSP', 'Direct support', { isPrimaryJobCode: true }),
  jobCode(32, 'NIGHT', 'Night shift', { enterTimeCardAs: 0, isPastTimeAllow: true, isFutureTimeAllow: true }),
  jobCode(33, 'MEAL', 'Meal allowance', { jobCodeUnit: 'code' }),
  jobCode(34, 'TRAIN', 'Giving a training', office),
  jobCode(35, 'TRAINING', 'Attending a training', { ...office, isPrimaryJobCode: true }),
  jobCode(36, 'ADMIN', 'Paperwork', { ...office, cioCommentsRequired: true }),
];

/**
 * The `Record` type makes the compiler ask for an entry for each training kind. Entries under
 * `inhouse` concern a person and carry a name in place of a title; their residents 12 and 15 must
 * stay in step with the names in the people seeds.
 */
export const trainings: Record<TrainingKind, TrainingCodeRecord[]> = {
  'assigned-trainings': [
    { id: 501, trainingId: 601, title: 'Safe lifting' },
    { id: 502, trainingId: 602, title: 'Medication basics' },
  ],
  'trainer-trainings': [{ id: 503, trainingId: 603, title: 'First aid refresher' }],
  inhouse: [
    { residentId: 12, trainingId: 612, firstName: 'Grace', lastName: 'Lee' },
    { residentId: 15, trainingId: 615, firstName: 'Henrik', lastName: 'Solberg' },
  ],
};

/** By job code. */
export const checklists: Record<number, ClockOutFormEntry[]> = {
  31: [
    { formId: 901, formName: 'End of shift', isRequire: true },
    { formId: 902, formName: 'Van check', isRequire: false },
  ],
};

/**
 * The stored value is the label in lower case with its spaces kept: 'Next shift' becomes 'next
 * shift'. Rewording a label therefore changes the value as well.
 */
const options = (...labels: string[]) => labels.map((label) => ({ label, value: label.toLowerCase() }));

/**
 * Keyed by the `formId` that `checklists` hands out, so a form listed there needs its fields here
 * under the same number. Choices sit in two places: directly in `values` for a radio, inside
 * `data` for a select. A `columns` field holds further fields in its `components`, so code that
 * goes through the fields has to descend into it to find `keys` and `visitors`.
 */
export const checklistForms: Record<number, FormField[]> = {
  901: [
    { key: 'intro', fieldType: 'heading', label: 'Before you leave' },
    {
      key: 'handover',
      fieldType: 'textarea',
      label: 'Handover',
      placeholder: 'What does the next shift need to know?',
      rows: 4,
      validate: { required: true, minLength: 3, maxLength: 500 },
    },
    { key: 'locked', fieldType: 'checkbox', label: 'Medication is locked away', validate: { required: true } },
    { key: 'evening', fieldType: 'radio', label: 'How was the shift?', values: options('Calm', 'Busy', 'Hard') },
    {
      key: 'relief',
      fieldType: 'select',
      label: 'Handed over to',
      data: { values: options('Next shift', 'House manager', 'Nobody') },
    },
    { key: 'handoverAt', fieldType: 'datetime', label: 'Handed over at' },
    {
      key: 'counts',
      fieldType: 'columns',
      columns: [
        { components: [{ key: 'keys', fieldType: 'number', label: 'Keys returned', validate: { min: 0, max: 20 } }] },
        { components: [{ key: 'visitors', fieldType: 'textfield', label: 'Visitors' }] },
      ],
    },
    { key: 'note', fieldType: 'note', label: 'Anything urgent belongs in an incident report, not here.' },
  ],
  902: [
    { key: 'about', fieldType: 'html', value: '<b>Walk</b> once around the van.' },
    {
      key: 'plate',
      fieldType: 'textfield',
      label: 'License plate',
      validate: { required: true, maxLength: 10, pattern: '^[A-Z0-9 -]+$' },
    },
    { key: 'odometer', fieldType: 'number', label: 'Odometer', placeholder: 'Miles', validate: { min: 1 } },
    { key: 'dents', fieldType: 'imageUpload', label: 'New dents', placeholder: 'Add a photo' },
    { key: 'receipt', fieldType: 'file', label: 'Fuel receipt' },
    { key: 'garage', fieldType: 'phoneNumber', label: 'Garage', placeholder: 'Phone' },
    { key: 'reportTo', fieldType: 'email', label: 'Send a copy to', placeholder: 'E-mail' },
    { key: 'pin', fieldType: 'password', label: 'Fuel card PIN' },
    { key: 'rule', fieldType: 'staticText', text: 'The tank stays at least half full.' },
  ],
};

/**
 * A time card as it is kept here: the record that the app knows, plus whose it is and when it
 * began.
 */
export interface StoredCard extends TimeCardRecord {
  /**
   * An id from the staff list; all cards lie in one list, so this is what tells one person's from
   * another's.
   */
  staffId: number;
  clockInDate: string;
}

/**
 * A function and not a constant, so that each call gets its own lists and map, and cards from one
 * state don't show up in another. The casts give the empty lists their element type; without them
 * the compiler could not know what may be added.
 */
export const timeCards = () => ({
  timeCards: [] as StoredCard[],
  /** What was entered into a checklist form, by time card and form. */
  checklistEntries: new Map<string, FormValues>(),
  individualSettings: [] as IndividualSettingRecord[],
});
