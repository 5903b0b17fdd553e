/** What Nora and Adaeze still have to learn: each state a training can be in, classes with and without room, quizzes. */
import type {
  ExamQuestion, MaterialLink, QuizEntry, SessionDay, SessionPart, StaffTrainingRecord,
} from '../../src/trainings/types';
import { at, type Clock, DAY, isoTime, later } from '../clock';

/**
 * `entry` is the part typed by the app. The fields around it hold the questions and how far the
 * person has got.
 */
export interface Quiz {
  /**
   * Not to be mixed up with the two ids in `entry`, which are derived from it: quiz 77 has
   * `examVersionId` 1077 and `trainingExamId` 2077.
   */
  id: number;
  entry: QuizEntry;
  trainingTitle: string;
  /** Why it can't be taken now. */
  closed?: 'LOCKED' | 'PENDING' | 'PASSED';
  hasUnreadMaterial?: boolean;
  /**
   * 0 until the first try; the quiz already passed starts at 1.
   */
  attempt: number;
  takenOn: string | null;
  finishedOn: string | null;
  questions: ExamQuestion[];
}

export interface TrainingClass {
  id: number;
  trainingId: number;
  /**
   * The class is full once `people` has this many entries.
   */
  places: number;
  days: SessionDay[];
  parts: SessionPart[];
  /** Staff ids. */
  people: number[];
}

/**
 * `residentId` is there for trainings about one person's needs and absent for general ones.
 */
export type Training = StaffTrainingRecord & { residentId?: number };

/**
 * Must stay her id in the staff seeds; the quizzes and trainings below are all made out to it.
 */
const NORA = 12;

export function trainings(clock: Clock) {
  // Keeps the present time of day and moves by whole days, while `morning` sets nine o'clock, as a
  // class needs a fixed start.
  const day = (days: number) => isoTime(later(clock.now(), days * DAY));
  const morning = (days: number) => isoTime(at(later(clock.now(), days * DAY), '09:00'));

  // `status` goes into `entry`, and `changes` is spread over the quiz itself. An `entry` inside
  // `changes` would replace the whole one, which is why the status has a parameter of its own.
  const quiz = (
    id: number, trainingId: number, trainingTitle: string, examTitle: string, questions: ExamQuestion[], changes: Partial<Quiz> = {}, status = 0,
  ): Quiz => ({
    id, trainingTitle, attempt: 0, takenOn: null, finishedOn: null, questions,
    entry: { examTitle, status, trainingId, examVersionId: id + 1000, staffId: NORA, trainingExamId: id + 2000 },
    ...changes,
  });
  // Numbers the choices from 11 in the order given, so three titles get 11, 12 and 13. Another
  // question made this way would reuse them: a choice is known by its question and id together.
  const choices = (...titles: string[]) => titles.map((title, index) => ({ id: 11 + index, title }));
  const one: ExamQuestion = { id: 301, title: 'Whom do you call first?', questionType: 2, choices: choices('The office', 'The emergency number', 'A colleague') };
  // One question for each of the types 1 to 4. The last has no choices at all, so readers can't
  // count on the list being there.
  const lifting: ExamQuestion[] = [
    one,
    { id: 302, title: 'What do you check before you lift?', questionType: 1, choices: [{ id: 21, title: 'The way is clear' }, { id: 22, title: 'The brakes are on' }, { id: 23, title: 'The radio is off' }] },
    { id: 303, title: 'Name one thing to do before, and one after.', questionType: 3, choices: [{ id: 31, title: 'Before' }, { id: 32, title: 'After' }] },
    { id: 304, title: 'When do you ask for a second person?', questionType: 4 },
  ];
  // The training ids here belong to the trainings marked with `examined` below: 40, 42, 43 and 60.
  // The short quizzes share the one question object, so a change to it shows in all of them.
  const quizzes = [
    quiz(77, 40, 'Safe Lifting', 'Lifting and moving', lifting),
    quiz(78, 40, 'Safe Lifting', 'Using the hoist', [one], { closed: 'LOCKED' }),
    quiz(79, 42, 'Medication Basics', 'Doses and times', [one], { closed: 'PASSED', attempt: 1 }, 3),
    quiz(80, 60, 'Grace Lee: Epipen', 'Allergic reactions', [one]),
    quiz(81, 43, 'Infection Control', 'Clean hands', [one], { hasUnreadMaterial: true }),
  ];

  // `userTrainingId` is 900 plus the training's id, 940 for Safe Lifting. Fire Safety replaces it
  // with 900, which no other training here gets.
  const training = (trainingId: number, trainingTitle: string, status: number, changes: Partial<Training> = {}): Training => ({
    trainingId, trainingTitle, status, trainingParentId: null, userTrainingId: 900 + trainingId, staffId: NORA, trainingSource: 1, trainingMod: 2,
    currentStatus: 0, isOptional: false, trainingActiveInActive: true, hasRefresher: false, haveExpiryDefined: true, isExpDateOverriden: false,
    registeredClasses: [], trainingPreReqDefined: false, preReqRegisterClass: false, examsRequired: false,
    ...changes,
  });
  const examined = { examsRequired: true };
  // Where both dates are given, they lie 365 days apart: trained 200 days ago expires in 165,
  // trained 400 days ago expired 35 ago.
  const all: Training[] = [
    training(31, 'Fire Safety', 1, { trainingParentId: 30, userTrainingId: 900, trainingMod: 1, topicsCovered: 'Alarms, ways out, extinguishers' }),
    training(40, 'Safe Lifting', 8, { ...examined, lastTrainedOn: day(-400), trainedByName: 'Ingrid Vasquez', expiredOn: day(-35) }),
    training(42, 'Medication Basics', 7, { ...examined, lastTrainedOn: day(-200), trainedByName: 'Priya Raman', expiredOn: day(165) }),
    training(43, 'Infection Control', 1, { ...examined, documentId: 18, documentPrograms: 'Maple House, Willow Court' }),
    training(44, 'Advanced First Aid', 1, { trainingMod: 1, trainingPreReqDefined: true }),
    training(45, 'Privacy and Records', 7, { hasRefresher: true, lastTrainedOn: day(-90), expiredOn: day(275) }),
    training(46, 'Defensive Driving', 5),
    training(47, 'Sign Language for Beginners', 9, { isOptional: true }),
    training(48, 'Paper Time Sheets', 10, { trainingActiveInActive: false, lastTrainedOn: day(-900) }),
    training(60, 'Epipen', 1, { ...examined, residentId: 12, trainingSource: 9, documentId: 21, trainingParentId: 59 }),
    training(61, 'Communication after hearing loss', 7, { residentId: 12, trainingSource: 3, lastTrainedOn: day(-30), expiredOn: day(335) }),
    training(62, 'Hearing aid', 7, { residentId: 12, trainingSource: 4, lastTrainedOn: day(-31) }),
    training(63, 'Walking frame', 7, { residentId: 15, trainingSource: 4, lastTrainedOn: day(-60) }),
    training(64, 'Blood sugar readings', 1, { residentId: 22, trainingSource: 7 }),
  ];

  // The single day and the single part get the same start and length, so the two lists agree.
  const meeting = (id: number, trainingId: number, inDays: number, places: number, people: number[]): TrainingClass => ({
    id, trainingId, places, people,
    days: [{ sessionPartDate: morning(inDays), duration: 90, durationType: 1 }],
    parts: [{ sessionPartDate: morning(inDays), locationName: 'Office, second floor', systemTrainerName: 'Ingrid Vasquez', duration: 90, durationType: 1 }],
  });
  // One class with room, one full and one empty. The ten people of 502 have ids 101 to 110,
  // outside the staff list, and just take up its places. Classes go by a training's parent where
  // it has one: Fire Safety is 31, its classes are under 30.
  const classes = [
    meeting(501, 30, 5, 10, [13, 14]),
    meeting(502, 30, 12, 10, Array.from({ length: 10 }, (_, index) => 101 + index)),
    meeting(503, 44, 20, 6, []),
  ];

  // Cut to 16 characters, a time in ISO form ends with its minutes. The id 22 and the name both
  // stand for Ingrid and must change together.
  const link = (id: number, title: string, videoUrl: string, vendorName: string | null = null): MaterialLink => ({
    id, title, videoUrl, vendorName, isActive: true, externalSystemId: 1, updatedByUserName: 'Ingrid Vasquez', updatedOn: day(-20).slice(0, 16), updatedById: 22,
  });
  // Found by the parent's id in the same way: 59 serves training 60, while 40 has no parent and
  // goes by its own id.
  const materials: Record<number, MaterialLink[]> = {
    30: [link(701, 'Ways out of Maple House', 'https://videos.example/ways-out'), link(702, 'Using an extinguisher', 'videos.example/extinguisher', 'SafeHouse')],
    40: [link(703, 'Lifting with a straight back', 'https://videos.example/lifting')],
    59: [link(704, 'An Epipen in ten seconds', 'https://videos.example/epipen')],
  };
  return { quizzes, trainings: all, trainingClasses: classes, trainingMaterials: materials };
}
