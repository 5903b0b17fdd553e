/*
 * Names the feed's screens for navigation; `AddIndividuals` and `UpdatePostIndividuals` open the
 * same one, and `satisfies` checks the table while keeping its exact keys.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import UpdatePostIndividuals from './UpdatePostIndividuals';
import Wall from './Wall';
import AddPost from './AddPost';
import EditPost from './EditPost';
import PostComments from './PostComments';
import PinloomFeed from './PinloomFeed';

export const feedRoutes = {
  Wall,
  AddPost,
  EditPost,
  PostComments,
  AddIndividuals: UpdatePostIndividuals,
  UpdatePostIndividuals,
  PinloomFeed,
} satisfies FeatureScreens;
