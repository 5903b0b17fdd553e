/*
 * Joins the work screens into one table from route name to component. Most go by their imported
 * name, but TaskFilter, AlertComments, AlertFilter and Selectassignto don't.
 */
import type { FeatureScreens } from '../core/navigation/featureScreens';
import MyworkTabs from './MyworkTabs';
import TaskDetail from './tasks/TaskDetail';
import TaskComments from './tasks/TaskComments';
import TaskFilters from './tasks/TaskFilters';
import AlertDetail from './alerts/AlertDetail';
import Comments from './alerts/Comments';
import AlertFilters from './alerts/AlertFilters';
import MentionDetail from './alerts/MentionDetail';
import NotificationList from './alerts/NotificationList';
import NotificationDetail from './alerts/NotificationDetail';
import Addfollowup from './followUps/Addfollowup';
import AddFollowUpslist from './followUps/AddFollowUpslist';
import AddAssignTo from './followUps/AddAssignTo';
import AnnouncementList from './announcements/AnnouncementList';
import AnnouncementDetail from './announcements/AnnouncementDetail';
import AnnouncementRead from './announcements/AnnouncementRead';

/**
 * The keys are what navigation uses, as in popTo('AddFollowUpslist'), so renaming one breaks such
 * calls. satisfies checks the table against FeatureScreens and still keeps the exact keys in its
 * type.
 */
export const workRoutes = {
  MyworkTabs,
  TaskDetail,
  TaskComments,
  TaskFilter: TaskFilters,
  AlertDetail,
  AlertComments: Comments,
  AlertFilter: AlertFilters,
  MentionDetail,
  NotificationList,
  NotificationDetail,
  Addfollowup,
  AddFollowUpslist,
  Selectassignto: AddAssignTo,
  AnnouncementList,
  AnnouncementDetail,
  AnnouncementRead,
} satisfies FeatureScreens;
