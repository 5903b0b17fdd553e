/*
 * Ties the route names used in navigation to the training screens; `satisfies` checks the table
 * against `FeatureScreens` while keeping its exact keys.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import Trainings from './Trainings';
import IndividualTrainings from './IndividualTrainings';
import RegisterClass from './RegisterClass';
import TraningFilters from './TraningFilters';
import QuizScreen from './QuizScreen';

export const trainingRoutes = {
  trainings: Trainings,
  IndividualTrainings,
  registerClassTrainings: RegisterClass,
  trainingFilters: TraningFilters,
  quizScreen: QuizScreen,
} satisfies FeatureScreens;
