import type { RouteLoaders } from '../core/navigation/routeLoaders';

const tagPicker = () => import('./UpdatePostIndividuals');

export const feedRoutes: RouteLoaders = {
  Wall: () => import('./Wall'),
  AddPost: () => import('./AddPost'),
  EditPost: () => import('./EditPost'),
  PostComments: () => import('./PostComments'),
  AddIndividuals: tagPicker,
  UpdatePostIndividuals: tagPicker,
  PinloomFeed: () => import('./PinloomFeed'),
};
