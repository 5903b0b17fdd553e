/** Choices offered when care is filtered and charted. */
export const CT_ASSIGNED_BY = [
  { id: 0, title: '-Select-' },
  { id: 1, title: 'Assigned to Me' },
  { id: 2, title: 'Assigned to My Role' },
  { id: 3, title: 'Assigned to Me or My Role' },
  { id: 6, title: 'Assigned To Other User/Roles' },
] as const;

/**
 * Size, consistency and absence stand side by side in one list, and nothing here keeps 'No BM' and
 * 'Large' from being combined. The model is the key and the title the wording; keys can't be
 * derived from titles, as 'no_BM' and 'unknownBM' show.
 */
export const listOfBMTypes = [
  { model: 'small', title: 'Small' },
  { model: 'medium', title: 'Medium' },
  { model: 'large', title: 'Large' },
  { model: 'extraLarge', title: 'Extra large' },
  { model: 'soft', title: 'Soft' },
  { model: 'hard', title: 'Hard' },
  { model: 'loose', title: 'Loose' },
  { model: 'diarrhea', title: 'Diarrhea' },
  { model: 'no_BM', title: 'No BM' },
  { model: 'unknownBM', title: 'BM Not Known' },
] as const;

/**
 * The ids are the numbers of the Bristol stool scale, from hard lumps at 1 to entirely liquid at
 * 7, so neither the numbers nor their order may be changed. An entry's index is its id less one.
 */
export const bristolStoolTypes = [
  { id: 1, title: 'Separate hard lumps, like nuts (hard to pass)' },
  { id: 2, title: 'Sausage-shaped but lumpy' },
  { id: 3, title: 'Like a sausage but with cracks on its surface' },
  { id: 4, title: 'Like a sausage or snake, smooth and soft' },
  { id: 5, title: 'Soft blobs with clear-cut edges (passed easily)' },
  { id: 6, title: 'Fluffy pieces with ragged edges, a mushy stool' },
  { id: 7, title: 'Watery, no solid pieces, Entirely liquid' },
] as const;

/** How a service is scheduled. */
export const SCHEDULE = {
  AS_NEEDED: 0,
  WEEKLY: 1,
  MONTHLY: 2,
  EVERY_N_DAYS: 3,
  YEARLY: 4,
  AD_HOC: 5,
  ANYTIME: 6,
  DATE_RANGE: 7,
} as const;

/** How a charted occurrence can have gone. */
export const serviceProvideOptionsList = [
  { id: 1, title: 'Completed', isActivity: false },
  { id: 2, title: 'Service Provided', isActivity: false },
  { id: 3, title: 'Provided Assistance', isActivity: false },
  { id: 4, title: 'Provided Supervision', isActivity: false },
  { id: 5, title: 'Completed Independently', isActivity: false },
  { id: 6, title: 'Occurrence Noticed', isActivity: false },
  { id: 7, title: 'Occurrence Not Noticed', isActivity: false },
  { id: 14, title: 'Participated', isActivity: true },
  { id: 15, title: 'Offered Alternate', isActivity: true },
] as const;

/** By unit number, from 1. */
export const readingUnits = ['Oz', 'Grams', 'Fl. Oz', 'CM', 'MM', 'ML', 'Simple Count'] as const;

/**
 * Ids are texts here, unlike the numeric ids of the other lists, so a strict comparison with a
 * number fails: convert one side first. They are kinds of service, not of schedule: '1' is Adhoc
 * here, while SCHEDULE.AD_HOC is 5. The list doesn't cover every type that the categories of the
 * service list know, such as 9, 14 and 20, so a look-up by id has to allow for no match.
 */
export const servicesTypesList = [
  { id: '1', title: 'Adhoc' },
  { id: '2', title: 'Monitor and Baseline' },
  { id: '7', title: 'ADLs / Personal Care' },
  { id: '70', title: 'Assessment Support Service' },
  { id: '71', title: 'Support Service' },
  { id: '8', title: 'Behavioral/Cognitive Needs' },
  { id: '90', title: 'Medical Diagnosis' },
  { id: '100', title: 'Mental Diagnosis' },
  { id: '202', title: 'Allergy Support Service' },
  { id: '11', title: 'Other Information' },
  { id: '140', title: 'Social Needs' },
  { id: '200', title: 'Goals & Outcomes' },
  { id: '201', title: 'Activity' },
  { id: '203', title: 'Group Activity' },
  { id: '80', title: 'Target Support Service' },
  { id: '81', title: 'Adaptive Support Service' },
  { id: '82', title: 'Proactive Strategies' },
  { id: '83', title: 'Reinforcement Strategies' },
] as const;
