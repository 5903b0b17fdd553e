/** Trainings of the staff, the classes and materials for them, and their quizzes. */
import type {
  ExamQuestion,
  PrerequisiteInfo,
  QuizDetail,
  ResidentTrainingRow,
  SessionRow,
  StaffTrainingRecord,
  TakeQuizAnswer,
  TrainingSettings,
} from '../src/trainings/types';
import { isoTime } from './clock';
import { Refusal } from './http/answer';
import { anything, id, list, matching, nullable, number, oneOf, optional, record, text } from './http/checks';
import { type Call, get, post, type Route } from './http/routes';
import { photo } from './pictures';
import { fullName } from './seeds/people';
import type { Quiz, Training } from './seeds/trainings';
import type { State } from './state';

/**
 * REQUIRED, TRAINED and EXPIRED are statuses of a training, PENDING and IN_PROGRESS those of a
 * quiz entry. The two scales are separate, so the 1 they share does not mean the same.
 */
const REQUIRED = 1;
const TRAINED = 7;
const EXPIRED = 8;
const PENDING = 2;
const IN_PROGRESS = 1;

/**
 * Joins a training with its quizzes by trainingId and drops the residentId. The overall status is
 * that of the first quiz, or 0 if there is none.
 */
const withQuizzes = (state: State, { residentId: _, ...training }: Training): StaffTrainingRecord => {
  const quizzes = state.quizzes.filter(({ entry }) => entry.trainingId === training.trainingId);
  const examStatus = {
    isAnyExamAttach: quizzes.length > 0,
    staffExamStatus: quizzes[0]?.entry.status ?? 0,
    staffTrainingExamStatus: quizzes.map(({ entry }) => entry),
  };
  // A training that requires no exam gets null, even if quizzes exist for it.
  return { ...training, examStatus: training.examsRequired ? examStatus : null };
};

const reportType = optional(oneOf('', 'completed', 'required', 'upcoming', 'expirSoon', 'expired'));
const wanted = record({
  trainingSource: nullable(oneOf(1)),
  staffId: id,
  residentId: optional(id),
  reportType,
  durationDate: optional(matching(/^\d{4}-\d\d-\d\d$/, 'a day as 2025-03-07')),
});

/**
 * Dates are compared as ISO texts, which sort in order of time; slicing to ten characters makes
 * the whole last day count. The meaning of until changes with the kind: the latest day for
 * upcoming and expirSoon, the earliest for expired. At 2025-03-07, with until 2025-02-01, a
 * training that expired on 02-15 is listed as expired and one from 01-20 is not. If until is
 * missing, these three kinds match nothing. An empty or absent kind lets everything through.
 */
function isWanted(training: Training, kind: string | undefined, until: string | undefined, now: string): boolean {
  const { status, expiredOn, registeredClasses } = training;
  if (kind === 'completed') return status === TRAINED;
  if (kind === 'required') return status === REQUIRED || status === EXPIRED;
  if (kind === 'upcoming') return !!registeredClasses?.some(({ sessionDate }) => sessionDate.slice(0, 10) <= until!);
  if (kind === 'expirSoon') return !!expiredOn && expiredOn >= now && expiredOn.slice(0, 10) <= until!;
  if (kind === 'expired') return !!expiredOn && expiredOn < now && expiredOn.slice(0, 10) >= until!;
  return true;
}

/**
 * residentId has to be equal even when it is absent, so a request without one gets only the
 * trainings that are not about a resident.
 */
const trainingList = ({ state, body }: Call<ReturnType<typeof wanted>>): StaffTrainingRecord[] =>
  state.trainings
    .filter((one) => one.staffId === body.staffId && one.residentId === body.residentId)
    .filter((one) => isWanted(one, body.reportType, body.durationDate, isoTime(state.clock.now())))
    .map((one) => withQuizzes(state, one));

/** One row for each person in a class, and one for a class without anybody. */
const sessionRows = (state: State, trainingId: number): SessionRow[] =>
  state.trainingClasses
    .filter((one) => one.trainingId === trainingId)
    .flatMap((one) => {
      // The first day stands for the whole class, so a class needs at least one day, in order.
      const common = {
        sessionId: one.id,
        sessionDate: one.days[0].sessionPartDate,
        maximumTrainees: one.places,
        totalDays: one.days.length,
        daysDates: one.days,
        sessionPartDate: one.days[0].sessionPartDate,
      };
      // The single null makes an empty class give one row, with both scheduleId and staffId null.
      // A class 5 with persons 11 and 12 gives two rows, each with scheduleId 5.
      const people: (number | null)[] = one.people.length ? one.people : [null];
      return people.map((staffId) => ({ ...common, scheduleId: staffId && one.id, staffId }));
    });

const registration = record({
  actualTrainingId: id,
  bulkStaff: oneOf(false),
  isTrainigInClassType: oneOf(true),
  isWaitlisted: oneOf(false),
  newSessionId: id,
  oldSessionId: oneOf(0),
  parentTrainingId: id,
  pickedSessionDate: oneOf(''),
  previousStatus: oneOf(1),
  sessionStatus: oneOf(3),
  staffId: id,
  status: oneOf(3),
  trainingTitle: text,
  userTrainingId: id,
});

/**
 * All checks come before the first change, because two records have to change together: the class
 * gets the person, and the training gets the date that the upcoming report reads.
 */
function register({ state, body }: Call<ReturnType<typeof registration>>): true {
  const chosen = state.trainingClasses.find((one) => one.id === body.newSessionId);
  const training = state.trainings.find((one) => one.userTrainingId === body.userTrainingId);
  if (!chosen || !training) throw new Refusal(404, 'there is no such class or training');
  if (chosen.people.includes(body.staffId)) throw new Refusal(409, 'this person is in the class already');
  // With 10 places the tenth person still gets in and the eleventh is refused.
  if (chosen.people.length >= chosen.places) throw new Refusal(409, 'the class is full');
  chosen.people.push(body.staffId);
  training.registeredClasses = [{ sessionDate: chosen.days[0].sessionPartDate }];
  return true;
}

const quizToTake = record({
  trainingId: id,
  examVersionId: id,
  staffId: id,
  trainingExamId: id,
  docId: optional(number),
});

/**
 * Unread material is reported before anything else, then a closed quiz. Neither case starts an
 * attempt or changes the entry's status; only an id in the answer means that the quiz may go on.
 */
function takeQuiz({ state, body }: Call<ReturnType<typeof quizToTake>>): TakeQuizAnswer {
  const quiz = state.quizzes.find(({ entry }) => entry.trainingExamId === body.trainingExamId);
  if (!quiz) throw new Refusal(404, 'there is no such quiz');
  if (quiz.hasUnreadMaterial) return { anyCompulsoryMaterialRemaining: true };
  if (quiz.closed) return { status: quiz.closed };
  // Only the first opening sets the time and counts an attempt. Opening the quiz again before it
  // is handed in goes on with the same attempt.
  if (!quiz.takenOn) Object.assign(quiz, { takenOn: isoTime(state.clock.now()), attempt: quiz.attempt + 1 });
  quiz.entry.status = IN_PROGRESS;
  return { id: quiz.id };
}

/**
 * The questions are the stored ones, into which keep writes, so a quiz opened again shows the
 * answers given so far.
 */
const detailOf = (quiz: Quiz, name: string): QuizDetail => ({
  examDetails: {
    ...examIds(quiz),
    trainingTitle: quiz.trainingTitle,
    versionNo: 2,
    quizAttemptNo: quiz.attempt,
    maxAttemptsAllowed: 3,
    status: quiz.entry.status,
    examTakenOn: quiz.takenOn,
    finishedOn: quiz.finishedOn,
    staffName: name,
  },
  evqList: quiz.questions,
});
/**
 * The quiz's own id goes out as staffTrainingExamId and comes back under that name with each
 * answer, where keep uses it to find the quiz.
 */
const examIds = ({ id: staffTrainingExamId, entry }: Quiz) => ({
  examId: entry.trainingExamId,
  trainingId: entry.trainingId,
  examVersionId: entry.examVersionId,
  staffTrainingExamId,
});

/**
 * Used both for saving answers along the way and for the list inside qaJson at the end, so a
 * change here affects both.
 */
const answer = record({
  examId: id,
  trainingId: id,
  examVersionId: id,
  staffTrainingExamId: id,
  examVersionQuestionId: id,
  questionType: oneOf(1, 2, 3, 4),
  answers: list(
    record({ examVersionQuestionChoiceId: optional(id), isCorrect: anything, answer: text, singleAnswer: anything }),
  ),
});
type GivenAnswer = ReturnType<typeof answer>;

/**
 * Writes one answer into the stored question. Once finishedOn is set, nothing more is accepted.
 */
function keep(state: State, given: GivenAnswer) {
  const quiz = state.quizzes.find((one) => one.id === given.staffTrainingExamId);
  const question = quiz?.questions.find((one) => one.id === given.examVersionQuestionId);
  if (!quiz || !question) throw new Refusal(404, 'there is no such question');
  if (quiz.finishedOn) throw new Refusal(409, 'the quiz is handed in');
  // Choices and answers are matched by position, not by id, so there must be an answer for each
  // choice, in the same order. Only a real true marks a choice; any other value counts as false. A
  // question without choices uses just the first answer, for its number or its text.
  const kept: Partial<ExamQuestion> = {
    isAnswerGiven: true,
    singleAnswer: Number(given.answers[0]?.singleAnswer),
    shortAnswer: given.answers[0]?.answer,
    choices: question.choices?.map((choice, index) => ({
      ...choice,
      isCorrect: given.answers[index].isCorrect === true,
      answer: given.answers[index].answer,
    })),
  };
  Object.assign(question, kept);
}

const finished = record({
  staffTrainingExamId: id,
  checkedByManager: oneOf(false),
  traineeScore: oneOf(-1),
  qaJson: text,
});

function finish({ state, body }: Call<ReturnType<typeof finished>>): true {
  const quiz = state.quizzes.find((one) => one.id === body.staffTrainingExamId);
  // qaJson is a text with JSON inside, so the body check sees only a string. The answers have to
  // be parsed and checked here, with the same rules as in save-exam-answers.
  const answers = list(answer)(JSON.parse(body.qaJson), 'qaJson');
  if (!quiz || answers.length !== quiz.questions.length) throw new Refusal(400, 'qaJson must hold every question');
  // The answers have to be kept before finishedOn is set, as keep refuses a quiz that is handed
  // in. For the same reason handing in a second time ends with 409.
  answers.forEach((one) => keep(state, one));
  // closed is what takeQuiz answers with from now on, so the quiz cannot be started again.
  Object.assign(quiz, { closed: 'PENDING', finishedOn: isoTime(state.clock.now()) });
  quiz.entry.status = PENDING;
  return true;
}

const residentRows = ({ state, user, query, origin }: Call<undefined>): ResidentTrainingRow[] => {
  const staffId = id(query('staffId'), 'staffId');
  return state.trainings.flatMap((one) => {
    const person = state.residents.find((resident) => resident.id === one.residentId);
    const program = state.programs.find((home) => home.id === person?.programId);
    // Made into texts because the query holds text. Someone in program 12 under program 3 gives
    // '12' and '3', so asking for either one finds them.
    const programs = [program?.id, program?.parentId].map(String);
    const asked = query('programIds');
    // Drops trainings that are not about a known resident, and gives an empty list rather than an
    // error to a user who asks for somebody else's rows.
    if (!person || one.staffId !== staffId || user.loginId !== staffId) return [];
    if (asked && !programs.includes(asked)) return [];
    return {
      residentId: person.id,
      residentName: fullName(person),
      residentImagePath: person.hasPhoto ? photo(origin, person.id) : null,
      staffId,
      currentStatus: one.status,
    };
  });
};

export const trainingRoutes: Route[] = [
  post('/training/api/stafftrainings/list', wanted, trainingList),
  post(
    '/training/api/trainings//prereq-refreshers-info',
    record({ staffIds: text, trainingIds: text }),
    ({ state, body }): PrerequisiteInfo => ({
      prerequisits: state.trainings
        .filter((one) => one.trainingPreReqDefined && body.trainingIds.split(',').includes(String(one.trainingId)))
        .map(({ userTrainingId }) => ({ userTrainingId: userTrainingId! })),
      refreshers: [],
    }),
  ),
  get('/training/api/trainingmaterial/videos/list/:ids', ({ state, param }) =>
    param('ids')
      .split(',')
      .flatMap((one) => state.trainingMaterials[Number(one)] ?? []),
  ),
  get('/training/api/stafftrainings/residentslist', residentRows),
  get('/training/api/trainingsettings/settings', (): TrainingSettings => ({ onlyOneScheduledTraining: false })),
  post('/training/api/stafftrainings/staff-trained-prograssbar', record({ staffId: id }), ({ state, body }) => {
    // Trainings about a resident are left out, so the progress covers only the person's general
    // ones.
    const own = state.trainings.filter((one) => one.staffId === body.staffId && !one.residentId);
    const due = own.filter(({ status }) => [REQUIRED, TRAINED, EXPIRED].includes(status));
    const done = due.filter(({ status }) => status === TRAINED).length;
    // Two trained out of three due gives 67. With nothing due the answer is 0, since dividing by
    // zero would give NaN.
    return [{ progress: due.length ? Math.round((done / due.length) * 100) : 0 }];
  }),
  get('/training/api/stafftrainings/sessions/:training/:staff', ({ state, id: idOf }) =>
    sessionRows(state, idOf('training')),
  ),
  get(
    '/training/api/trainingclasses/sessparts/list/:session/0',
    ({ state, id: idOf }) => state.trainingClasses.find((one) => one.id === idOf('session'))?.parts ?? [],
  ),
  post('/training/api/trainings/log/update/', registration, register),
  post('/training/api/staff-quiz/take-quiz/', quizToTake, takeQuiz),
  get('/training/api/exam/staff-training-exam-details/:quiz', ({ state, user, id: idOf }) => {
    const quiz = state.quizzes.find((one) => one.id === idOf('quiz'));
    if (!quiz) throw new Refusal(404, 'there is no such quiz');
    // The name shown is that of the signed-in user, as a quiz is looked up by its id alone.
    return detailOf(quiz, fullName(user));
  }),
  post('/training/api/exam/save-exam-answers', list(answer), ({ state, body }) => {
    // Answers are kept one at a time, so if one is refused, those before it in the list stay
    // saved.
    body.forEach((one) => keep(state, one));
    return true;
  }),
  post('/training/api/exam/finish-exam', finished, finish),
];
