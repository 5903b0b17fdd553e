import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const trainingRoutes: RouteLoaders = {
  trainings: () => import('./Trainings'),
  IndividualTrainings: () => import('./IndividualTrainings'),
  registerClassTrainings: () => import('./RegisterClass'),
  trainingFilters: () => import('./TraningFilters'),
  quizScreen: () => import('./QuizScreen'),
};
