/** The requests of the quizzes. Whatever goes wrong is told where it happens; none of them ends the session. */
import { type FetchResult, useFetch as ask } from '../core/http/useFetch';
import type { Id } from '../core/userInfo';
import type { ExamAnswer, FinishedQuiz, QuizDetail, QuizEntry, TakeQuizAnswer } from './types';

const HOST = 'baseUrlTraining';

type TakeQuizRequest = Pick<QuizEntry, 'trainingId' | 'examVersionId' | 'staffId' | 'trainingExamId'> & {
  docId?: number;
};

export const takeQuiz = (body: TakeQuizRequest): Promise<FetchResult<TakeQuizAnswer | null>> =>
  ask(HOST, 'staff-quiz/take-quiz/', 'POST', body);

export const getQuizDetail = (quizId: Id): Promise<FetchResult<QuizDetail>> =>
  ask(HOST, `exam/staff-training-exam-details/${quizId}`);

/** A list of one, for the question on screen; a question of an unknown type has nothing to save. */
export const saveQuizAnswer = (body: ExamAnswer[] | object): Promise<FetchResult<unknown>> =>
  ask(HOST, 'exam/save-exam-answers', 'POST', body);

export const finishQuiz = (body: FinishedQuiz): Promise<FetchResult<unknown>> =>
  ask(HOST, 'exam/finish-exam', 'POST', body);
