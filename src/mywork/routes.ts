import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const workRoutes: RouteLoaders = {
  MyworkTabs: () => import('./MyworkTabs'),
  TaskDetail: () => import('./tasks/TaskDetail'),
  TaskComments: () => import('./tasks/TaskComments'),
  TaskFilter: () => import('./tasks/TaskFilters'),
  AlertDetail: () => import('./alerts/AlertDetail'),
  AlertComments: () => import('./alerts/Comments'),
  AlertFilter: () => import('./alerts/AlertFilters'),
  MentionDetail: () => import('./alerts/MentionDetail'),
  NotificationList: () => import('./alerts/NotificationList'),
  NotificationDetail: () => import('./alerts/NotificationDetail'),
  Addfollowup: () => import('./followUps/Addfollowup'),
  AddFollowUpslist: () => import('./followUps/AddFollowUpslist'),
  Selectassignto: () => import('./followUps/AddAssignTo'),
  AnnouncementList: () => import('./announcements/AnnouncementList'),
  AnnouncementDetail: () => import('./announcements/AnnouncementDetail'),
  AnnouncementRead: () => import('./announcements/AnnouncementRead'),
};
