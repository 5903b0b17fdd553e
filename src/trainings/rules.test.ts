/*
 * Pins the trainings' rules by calling them with plain records, without a screen or a server.
 * Small builders make a default filter, training or question, and each case changes the few
 * members it is about. The clock is fixed before each test, because periods and statuses depend on
 * today's date. The quiz tests follow an answer from ticking or typing to the form it is sent in,
 * and from the server's form back again.
 */
import { canRegister, canTakeQuiz, cardColor, trainingFacts, trainingTitle } from './cardRules';
import { openableAddress } from './links';
import { answerToSave, givenAnswers, questionsOf, quizToFinish, ticked, typed } from './quizAnswers';
import { getSessions } from './sessions';
import { timeTaken } from './timeTaken';
import { filterProblem, isFilterOn, listBody, shareDone } from './trainingList';
import { getTrainingStatus, quizStatusText } from './trainingStatus';
import type { ExamQuestion, QuizDetail, SessionRow, StaffTrainingRecord, TrainingFilterRecord } from './types';

// Noon on 31 December 2024, local time. The end of a long month shows what adding months does, and
// noon keeps the day clear of midnight.
beforeEach(() => void jest.useFakeTimers({ now: new Date(2024, 11, 31, 12) }));
// Real timers return after each test, so the fixed clock doesn't outlast it.
afterEach(() => void jest.useRealTimers());

const filter = (id: string, durationType: TrainingFilterRecord['durationType'] = '', duration = '') => ({
  type: { id, text: '' },
  durationType,
  duration,
});

// Two months after 31 December is cut to 28 February, as there is no 31st. Ten days before it is
// 21 December, as 'expired' counts backwards. 'completed' ignores a period left over from another
// type, and 'expirSoon' without a usable number narrows nothing.
test.each([
  [filter('upcoming', 'month', '2'), { reportType: 'upcoming', durationDate: '2025-02-28' }],
  [filter('expired', 'days', '10'), { reportType: 'expired', durationDate: '2024-12-21' }],
  [filter('completed', 'days', '7'), { reportType: 'completed' }],
  [filter('expirSoon'), {}],
  [filter('expirSoon', 'days', 'abc'), {}],
  [{ type: '', durationType: '', duration: '' } as const, {}],
  [false as const, {}],
])('with the filter %j the list asks for %j', (stored, narrowed) => {
  expect(listBody(12, stored)).toEqual({ trainingSource: 1, staffId: 12, ...narrowed });
  // The filter counts as on exactly when it changes the request, so a half-filled one doesn't show
  // as active.
  expect(isFilterOn(stored)).toBe('reportType' in narrowed);
});

// The first gap is told: type, then unit, then number. Ten nines fit the input's length of 10 but
// are refused as a number. The message uses the stored id, hence "month".
test.each([
  [{ type: '', durationType: '', duration: '' } as const, 'Please Select Type of Training'],
  [filter('required'), undefined],
  [filter('upcoming'), 'Please Select Duration Type'],
  [filter('expired', 'month'), 'Please Enter Number of month'],
  [filter('expired', 'days', '9999999999'), 'Please Enter Number of days'],
  [filter('expired', 'days', '30'), undefined],
])('the choice %j is told: %p', (choice, problem) => expect(filterProblem(choice)).toBe(problem));

/**
 * By default both the class and the quiz are open to staff member 12, so a refusal below comes
 * from the members a case changes.
 */
const training = (changes: Partial<StaffTrainingRecord> = {}): StaffTrainingRecord => ({
  trainingId: 31,
  userTrainingId: 900,
  staffId: 12,
  trainingTitle: 'Fire Safety',
  trainingMod: 1,
  status: 1,
  trainingActiveInActive: true,
  haveExpiryDefined: true,
  examsRequired: true,
  examStatus: { isAnyExamAttach: true, staffExamStatus: 0 },
  ...changes,
});
/**
 * The day after the fixed clock, so an expiry on it is still ahead.
 */
const soon = '2025-01-01T00:00:00';
/**
 * The year 1 date that means no date; `dateText` must give an empty text for it.
 */
const NO_DATE = '0001-01-01T00:00:00';

// The same date reads 'Current' without a refresher and 'Trained' with one. A `currentStatus` of
// 10 wins over a `status` of 7.
test.each([
  [{ status: 7, expiredOn: soon }, 'Current'],
  [{ status: 7, expiredOn: soon, hasRefresher: true }, 'Trained'],
  [{ status: 7, expiredOn: '2024-12-30T00:00:00', isOptional: true }, 'Trained (Training is optional)'],
  [{ status: 8, isOptional: true }, 'Expired (Training is optional)'],
  [{ status: 7, currentStatus: 10 }, 'InActive'],
  [{ status: 3 }, 'Required'],
])('a training with %j is called "%s"', (changes, text) => expect(getTrainingStatus(training(changes))).toBe(text));

test('a quiz status that nobody knows has no words', () =>
  expect([5, 9, undefined].map(quizStatusText)).toEqual(['In Progress', '', '']));

/**
 * Login 12 matches the default training's staff member, and agency 215 is the one whose cards say
 * 'Due Date'.
 */
const nora = { loginId: 12, roleId: 3, alfId: 215 };
const own = { own: true, others: false };
const missing = { trainingPreReqDefined: true, preReqNotCompleted: true };
// Module 2 closes the class but not the quiz. A trained person with no expiry, or with the year 1
// date, gets neither, while status 8 opens both again. Missing prerequisites close both unless
// `preReqRegisterClass` is true.
test.each([
  [{}, true, true],
  [{ staffId: 13 }, false, false],
  [{ trainingMod: 2 }, false, true],
  [{ status: 7, hasRefresher: true, expiredOn: soon }, false, false],
  [{ status: 7 }, false, false],
  [{ status: 7, expiredOn: NO_DATE }, false, false],
  [{ status: 8 }, true, true],
  [{ status: 10 }, false, false],
  [missing, false, false],
  [{ ...missing, preReqRegisterClass: true }, true, true],
  [{ examStatus: null }, true, false],
])('a training with %j: class %p, quiz %p', (changes, hasClass, hasQuiz) => {
  const info = training(changes);
  // With `onlyOneScheduledTraining` on, a trained person without an expiry date is refused a
  // class; the setting plays no part in the quiz.
  expect(canRegister(info, nora, own, { onlyOneScheduledTraining: true })).toBe(hasClass);
  expect(canTakeQuiz(info, nora)).toBe(hasQuiz);
});

test('a card says only what there is to say', () => {
  // Year 1 dates must leave no line behind, not even a label without a date.
  expect(trainingFacts(training({ expiredOn: NO_DATE, lastTrainedOn: NO_DATE }), 'Resident', nora)).toEqual([]);
  // Source 3 takes the agency's own word for the person into the title, here 'Resident'.
  const info = training({
    trainingSource: 3,
    documentId: 5,
    lastTrainedOn: soon,
    trainedByName: 'Ann',
    isExpDateOverriden: true,
  });
  expect(trainingTitle(info, 'Resident')).toBe('Fire Safety (Resident)');
  expect(trainingFacts(info, 'Resident', nora)).toEqual([
    'Document#: 5',
    'Last Trained On 01/01/2025 by Ann',
    'i(Overriden Due Date)',
  ]);
  expect(cardColor(training({ status: 10 }))).toBe('#f4f4f4');
});

// Six rows are for staff member 12 and resident 5. The last two differ in one id each and must not
// count.
test('of what is due for a person two of three are done', () => {
  const row = (currentStatus: number, staffId = 12, residentId = 5) => ({
    currentStatus,
    staffId,
    residentId,
    residentName: '',
  });
  const rows = [row(7), row(7), row(1), row(5), row(9), row(10), row(1, 13), row(1, 12, 6)];
  expect(shareDone(rows, 12, 5)).toBeCloseTo(2 / 3);
  // Without rows the share is 0, where dividing 0 by 0 would give NaN.
  expect(shareDone(rows, 12, 99)).toBe(0);
});

test('only classes with days are offered, without those already joined; places go by who is registered', () => {
  const day = { sessionPartDate: soon, duration: 1, durationType: 2 };
  // One row stands for a registration in a class, so a class with two people comes twice; a null
  // `scheduleId` means nobody has registered.
  const row = (
    sessionId: number,
    scheduleId: number | null,
    staffId: number | null,
    daysDates = [day],
  ): SessionRow => ({
    sessionId,
    sessionDate: soon,
    maximumTrainees: 2,
    totalDays: 1,
    daysDates,
    sessionPartDate: soon,
    scheduleId,
    staffId,
  });
  // Class 1 has two rows for two places, leaving 0, and is still offered. Class 2 has nobody and
  // keeps 2. Class 3 is already joined by 12, and class 4 has no days, so both drop out.
  const rows = [row(1, 1, 20), row(1, 1, 21), row(2, null, null), row(3, 3, 12), row(4, null, null, [])];
  // The staff id is passed as text here and must still match the number 12 in the rows.
  const offered = getSessions(rows, '12').map(({ sessionId, availableLength }) => [sessionId, availableLength]);
  expect(offered).toEqual([
    [1, 0],
    [2, 2],
  ]);
  expect(getSessions(null, 12)).toEqual([]);
});

const choices = [11, 12, 13].map((id) => ({ id, title: String(id) }));
/**
 * The id follows from the kind, so the short answer has id 304, which its typed text must carry.
 */
const question = (questionType: number, changes: Partial<ExamQuestion> = {}): ExamQuestion => ({
  id: 300 + questionType,
  title: '',
  questionType,
  choices,
  ...changes,
});
const { examDetails }: QuizDetail = {
  examDetails: {
    examId: 1,
    trainingId: 2,
    examVersionId: 3,
    staffTrainingExamId: 77,
    trainingTitle: '',
    versionNo: 1,
    maxAttemptsAllowed: 1,
    status: 1,
    staffName: '',
  },
};
/**
 * `answerToSave` may return a bare object for an unknown kind; the cast holds just for the known
 * kinds passed here.
 */
const items = (one: ExamQuestion, answer: Parameters<typeof answerToSave>[2]) =>
  (answerToSave(examDetails, one, answer) as { answers: object[] }[])[0].answers;
/**
 * Written out again instead of imported, so a change to the sent form fails these tests.
 */
const blank = { isCorrect: '', answer: '', singleAnswer: '' };

test('each kind of answer is sent in its own form', () => {
  // Read from the inside: 11 is ticked, then 13, then 11 again, which removes it and leaves [13].
  const several = ticked(question(1), ticked(question(1), ticked(question(1), undefined, 11), 13), 11);
  expect(items(question(1), several)).toEqual(
    choices.map(({ id }) => ({ ...blank, examVersionQuestionChoiceId: id, isCorrect: id === 13 })),
  );
  // Choice 12 is second, so position 1 stands on all three items.
  expect(items(question(2), 12)).toEqual(
    choices.map(({ id }) => ({ ...blank, examVersionQuestionChoiceId: id, singleAnswer: 1 })),
  );
  // With no choice made the position is -1, not an empty text.
  expect(items(question(2), undefined)[0]).toMatchObject({ singleAnswer: -1 });
  // One text was typed, yet all three choices are sent, the others with empty texts.
  expect(items(question(3), typed(undefined, 12, 'b'))).toMatchObject([
    { answer: '' },
    { answer: 'b' },
    { answer: '' },
  ]);
  expect(items(question(4), typed([], 304, 'short'))).toEqual([{ ...blank, answer: 'short' }]);
  expect(answerToSave(examDetails, question(9), undefined)).toEqual({});
});

test('what the server holds comes back as it was given, and every question is handed in', () => {
  // The last question has no given answer. It is missing from `answers` but must still be handed
  // in.
  const questions = [
    question(1, { isAnswerGiven: true, choices: choices.map((one) => ({ ...one, isCorrect: one.id === 12 })) }),
    question(2, { isAnswerGiven: true, singleAnswer: 2 }),
    question(3, { isAnswerGiven: true, choices: [{ id: 11, title: '', answer: null }] }),
    question(4),
  ];
  const answers = givenAnswers(questions);
  // Position 2 comes back as choice id 13, and a null text as an empty one.
  expect(answers.map(({ answer }) => answer)).toEqual([[12], 13, [{ id: 11, text: '' }]]);
  const body = quizToFinish(examDetails, questions, answers);
  expect(body).toMatchObject({ staffTrainingExamId: 77, checkedByManager: false, traineeScore: -1 });
  // Four questions go out although three answers were held.
  expect(JSON.parse(body.qaJson)).toHaveLength(4);
});

// A missing list means no questions, a text in its place means unreadable, and a null row inside a
// list is dropped.
test('an answer that holds no list is no quiz without questions', () => {
  expect(questionsOf({ examDetails })).toEqual([]);
  expect(questionsOf({ examDetails, evqList: 'a page' as never })).toBeUndefined();
  expect(questionsOf({ examDetails, evqList: [null as never, question(1)] })).toEqual([question(1)]);
});

// Time is rounded to the nearest minute: 1:59:40 becomes 2 hours and 20 seconds become 0 minutes.
// Parts that are zero are left out, and no space stands between the parts. Without an end the text
// is a dash.
test.each([
  ['2025-03-07T09:00:00', '2025-03-07T10:59:40', '2 hour(s)'],
  ['2025-03-07T09:00:00', '2025-03-07T11:05:00', '2 hour(s)5 minute(s)'],
  ['2025-03-07T09:00:00', '2025-03-07T09:00:20', ' 0 minutes'],
  ['2025-03-07T09:00:00', '2025-03-08T09:01:00', '1 day1 minute(s)'],
  ['2025-03-07T09:00:00', null, '-'],
])('from %s to %s: %s', (from, to, text) => expect(timeTaken(from, to)).toBe(text));

// One to five digits after the colon are read as a port, so 'localhost:4600/x' gets https in
// front. The ten digits after 'tel:' are too many for a port, so that address stays as it is. The
// script address is refused despite its leading space and capitals.
test.each([
  ['https://a.example/x', 'https://a.example/x'],
  ['videos.example/x', 'https://videos.example/x'],
  ['localhost:4600/x', 'https://localhost:4600/x'],
  ['vnd.youtube:abc', 'vnd.youtube:abc'],
  ['tel:5550104477', 'tel:5550104477'],
  [' JavaScript:alert(1)', undefined],
  ['', undefined],
])('the address %s is opened as %s', (address, opened) => expect(openableAddress(address)).toBe(opened));
