/** The answers of a quiz: as the server holds them, as they are typed, and as they are sent. */
import { rowsOf } from '../base/rows';
import type {
  ExamAnswer,
  ExamAnswerItem,
  ExamChoice,
  ExamDetails,
  ExamQuestion,
  FinishedQuiz,
  QuizDetail,
} from './types';

/**
 * The numbers come with each question as `questionType` and go back with its answer, so they can't
 * be renumbered here alone.
 */
export const KIND = { several: 1, one: 2, textForEach: 3, short: 4 } as const;

/**
 * `id` is a choice's id for `textForEach`, but the question's own id for `short`.
 */
interface TypedText {
  id: number;
  text: string;
}

/** Ticked choices, the chosen one, or texts by choice; for a short answer, by question. Nothing typed is undefined. */
export type Answer = number[] | number | TypedText[] | undefined;

/**
 * The question's id with its kind and answer. `withAnswer` keeps one entry for each id.
 */
export interface GivenAnswer {
  id: number;
  questionType: number;
  answer: Answer;
}

/**
 * Serves both shapes: a list is searched, a single id is compared. With nothing chosen the answer
 * is undefined and equals no id.
 */
export const isTicked = (answer: Answer, choiceId: number): boolean =>
  Array.isArray(answer) ? (answer as unknown[]).includes(choiceId) : answer === choiceId;

/**
 * Keeps the typed texts and drops plain ids, so an answer of ticked numbers reads as no text at
 * all.
 */
const textsOf = (answer: Answer): TypedText[] =>
  Array.isArray(answer) ? (answer as (number | TypedText)[]).filter((one) => typeof one === 'object') : [];

export const textOf = (answer: Answer, id: number): string => textsOf(answer).find((one) => one.id === id)?.text ?? '';

/**
 * For `one` the new choice replaces the old, and pressing it again keeps it. Otherwise the id is
 * toggled in a new array: [11, 13] with 11 gives [13].
 */
export function ticked(question: ExamQuestion, answer: Answer, choiceId: number): Answer {
  if (question.questionType === KIND.one) return choiceId;
  const ids = Array.isArray(answer) ? (answer as number[]) : [];
  return ids.includes(choiceId) ? ids.filter((one) => one !== choiceId) : [...ids, choiceId];
}

/**
 * The entry for this id is removed and added at the end, so order carries no meaning; readers look
 * texts up by id.
 */
export const typed = (answer: Answer, id: number, text: string): Answer => [
  ...textsOf(answer).filter((one) => one.id !== id),
  { id, text },
];

/**
 * The reverse of `itemsOf`: turns the server's fields into the shape the screen edits.
 */
function storedAnswer({ id, questionType, choices, singleAnswer, shortAnswer }: ExamQuestion): Answer {
  switch (questionType) {
    case KIND.several:
      return (choices ?? []).filter(({ isCorrect }) => isCorrect === true).map((choice) => choice.id);
    case KIND.one:
      // `singleAnswer` is a position in `choices`, not an id. With choices 11, 12, 13 the value 2
      // gives 13; null falls to position -1, which yields undefined.
      return choices?.[singleAnswer ?? -1]?.id;
    case KIND.textForEach:
      return (choices ?? []).map((choice) => ({ id: choice.id, text: choice.answer ?? '' }));
    default:
      return [{ id, text: shortAnswer ?? '' }];
  }
}

/** Nothing when the answer can't be read: that is no quiz without questions. */
export const questionsOf = (detail: QuizDetail | undefined): ExamQuestion[] | undefined =>
  rowsOf<ExamQuestion>(detail?.evqList ?? null)?.map((one) => ({ ...one, choices: rowsOf<ExamChoice>(one.choices) }));

/**
 * Questions of any other kind are left out of `givenAnswers`, and `answerToSave` sends an empty
 * object for them.
 */
const isKnown = ({ questionType }: ExamQuestion) => Object.values<number>(KIND).includes(questionType);

/** What the server holds already, in the order of the questions. */
export const givenAnswers = (questions: readonly ExamQuestion[]): GivenAnswer[] =>
  questions
    .filter((question) => question.isAnswerGiven && isKnown(question))
    .map((question) => ({ id: question.id, questionType: question.questionType, answer: storedAnswer(question) }));

/** An answer takes the place of an earlier one to the same question. */
export const withAnswer = (answers: readonly GivenAnswer[], given: GivenAnswer): GivenAnswer[] =>
  answers.some(({ id }) => id === given.id)
    ? answers.map((one) => (one.id === given.id ? given : one))
    : [...answers, given];

/**
 * Members that don't apply to a kind are sent as empty strings, not left out.
 */
const blank: ExamAnswerItem = { isCorrect: '', answer: '', singleAnswer: '' };

/**
 * A short answer makes one item without a choice id. The other kinds make one item for each
 * choice, and an unknown kind makes none.
 */
function itemsOf({ id, questionType, choices }: ExamQuestion, answer: Answer): ExamAnswerItem[] {
  if (questionType === KIND.short) return [{ ...blank, answer: textOf(answer, id) }];
  // Turns the chosen id back into its position, or -1 when nothing is chosen.
  const chosen = (choices ?? []).findIndex((choice) => choice.id === answer);
  return (choices ?? []).flatMap((choice) => {
    const item = { examVersionQuestionChoiceId: choice.id, ...blank };
    if (questionType === KIND.several) return { ...item, isCorrect: isTicked(answer, choice.id) };
    // Every item of the question repeats the same position: choosing 12 among 11, 12, 13 writes 1
    // on all three.
    if (questionType === KIND.one) return { ...item, singleAnswer: chosen };
    return questionType === KIND.textForEach ? { ...item, answer: textOf(answer, choice.id) } : [];
  });
}

/**
 * Shared by saving one answer and finishing the quiz, so both send a question in the same form.
 */
function examAnswer(details: ExamDetails, question: ExamQuestion, answer: Answer): ExamAnswer {
  const { examId, trainingId, examVersionId, staffTrainingExamId } = details;
  return {
    examId,
    trainingId,
    examVersionId,
    staffTrainingExamId,
    examVersionQuestionId: question.id,
    questionType: question.questionType,
    answers: itemsOf(question, answer),
  };
}

export const answerToSave = (details: ExamDetails, question: ExamQuestion, answer: Answer): ExamAnswer[] | object =>
  isKnown(question) ? [examAnswer(details, question, answer)] : {};

/** Every question goes along, the unanswered ones too. The server grades. */
export const quizToFinish = (
  details: ExamDetails,
  questions: readonly ExamQuestion[],
  answers: readonly GivenAnswer[],
): FinishedQuiz => ({
  staffTrainingExamId: details.staffTrainingExamId,
  checkedByManager: false,
  traineeScore: -1,
  qaJson: JSON.stringify(
    questions.map((question) => examAnswer(details, question, answers.find(({ id }) => id === question.id)?.answer)),
  ),
});
