/** What the training host answers. Ids are numbers; dates are ISO texts without a zone. */

/** One quiz of a training, as it stands for one staff member. */
export interface QuizEntry {
  examTitle: string;
  status: number;
  trainingId: number;
  examVersionId: number;
  staffId: number;
  trainingExamId: number;
}

export interface StaffTrainingRecord {
  trainingId: number;
  /** Set: it is the training's id for materials, classes and quizzes. */
  trainingParentId?: number | null;
  /** The assignment. Without one the training is not required of this person. */
  userTrainingId?: number | null;
  staffId: number;
  trainingTitle: string;
  trainingSource?: number | null;
  /** 1: given in classes. */
  trainingMod?: number | null;
  status: number;
  /** Not 0: it decides the status text. */
  currentStatus?: number | null;
  isOptional?: boolean;
  trainingActiveInActive?: boolean;
  lastTrainedOn?: string | null;
  trainedByName?: string | null;
  lastTrainedDocId?: number | null;
  effectiveDate?: string | null;
  documentId?: number | null;
  documentPrograms?: string | null;
  topicsCovered?: string | null;
  expiredOn?: string | null;
  hasRefresher?: boolean;
  haveExpiryDefined?: boolean;
  isExpDateOverriden?: boolean;
  registeredClasses?: { sessionDate: string }[] | null;
  externalTrainingDate?: string | null;
  trainingPreReqDefined?: boolean;
  /** Classes and quizzes stay open while prerequisites are missing. */
  preReqRegisterClass?: boolean;
  examsRequired?: boolean;
  examStatus?: {
    isAnyExamAttach: boolean;
    staffExamStatus: number;
    staffTrainingExamStatus?: QuizEntry[] | null;
  } | null;
  /** Worked out here, from the prerequisites' own answer. */
  preReqNotCompleted?: boolean;
}

export interface PrerequisiteInfo {
  prerequisits?: { userTrainingId: number }[] | null;
  refreshers?: { userTrainingId: number }[] | null;
}

/** One training that concerns one of the people served. */
export interface ResidentTrainingRow {
  residentId: number;
  residentName: string;
  residentImagePath?: string | null;
  staffId: number;
  currentStatus: number;
}

export interface MaterialLink {
  id: number;
  isActive: boolean;
  externalSystemId: number;
  title: string;
  vendorName?: string | null;
  videoUrl: string;
  updatedByUserName?: string | null;
  updatedOn?: string | null;
  updatedById?: number | null;
}

export interface TrainingSettings {
  onlyOneScheduledTraining?: boolean;
}

export interface SessionDay {
  sessionPartDate: string;
  duration: number;
  /** 1 minutes, else hours. */
  durationType: number;
}

/** A class and one person in it; a class with several people comes in several rows. */
export interface SessionRow {
  sessionId: number;
  sessionDate: string;
  maximumTrainees: number;
  totalDays: number;
  daysDates?: SessionDay[] | null;
  sessionPartDate?: string | null;
  /** The class in which the person is registered. */
  scheduleId?: number | null;
  staffId?: number | null;
}

export interface ClassSession {
  sessionId: number;
  sessionDate: string;
  maximumTrainees: number;
  totalDays: number;
  daysDates: SessionDay[];
  sessionPartDate: string;
  filledLength: number;
  availableLength: number;
  areYouEnrolled: boolean;
}

export interface SessionPart {
  sessionPartDate: string;
  locationName?: string | null;
  systemTrainerName?: string | null;
  duration?: number | null;
  durationType?: number | null;
}

export interface ClassRegistrationRequest {
  actualTrainingId: number;
  bulkStaff: false;
  isTrainigInClassType: true;
  isWaitlisted: false;
  newSessionId: number;
  oldSessionId: 0;
  parentTrainingId: number;
  pickedSessionDate: '';
  previousStatus: 1;
  sessionStatus: 3;
  staffId: number;
  status: 3;
  trainingTitle: string;
  userTrainingId: number;
}

/** The choice that the phone keeps for the general list. */
export interface TrainingFilterRecord {
  type: { id: string; text: string } | '';
  durationType: 'days' | 'month' | '';
  duration: string;
}

export interface TakeQuizAnswer {
  anyCompulsoryMaterialRemaining?: boolean;
  status?: string | null;
  id?: number | null;
}

export interface ExamChoice {
  id: number;
  title: string;
  /** Ticked, on an answered question of several choices. */
  isCorrect?: boolean | null;
  /** The text given for this choice. */
  answer?: string | null;
}

export interface ExamQuestion {
  id: number;
  title: string;
  /** 1 several choices, 2 one choice, 3 a text for each choice, 4 a short answer. */
  questionType: number;
  choices?: ExamChoice[] | null;
  isAnswerGiven?: boolean;
  /** The chosen choice's place in the list. */
  singleAnswer?: number | null;
  shortAnswer?: string | null;
}

export interface ExamDetails {
  examId: number;
  trainingId: number;
  examVersionId: number;
  staffTrainingExamId: number;
  trainingTitle: string;
  versionNo: number;
  quizAttemptNo?: number | null;
  maxAttemptsAllowed: number;
  status: number;
  examTakenOn?: string | null;
  finishedOn?: string | null;
  staffName: string;
}

export interface QuizDetail {
  examDetails: ExamDetails;
  evqList?: ExamQuestion[] | null;
}

export interface ExamAnswerItem {
  examVersionQuestionChoiceId?: number;
  isCorrect: boolean | '';
  answer: string;
  singleAnswer: number | '';
}

export interface ExamAnswer {
  examId: number;
  trainingId: number;
  examVersionId: number;
  staffTrainingExamId: number;
  examVersionQuestionId: number;
  questionType: number;
  answers: ExamAnswerItem[];
}

export interface FinishedQuiz {
  staffTrainingExamId: number;
  checkedByManager: false;
  traineeScore: -1;
  /** The answers of every question, as one JSON text. */
  qaJson: string;
}
