import type { RouteLoaders } from '../core/navigation/routeLoaders';

export const workRoutes: RouteLoaders = {
  MyworkTabs: () => import('./MyworkTabs'),
  TaskDetail: () => import('./tasks/TaskDetail'),
  TaskFilter: () => import('./tasks/TaskFilters'),
  AlertDetail: () => import('./alerts/AlertDetail'),
  AlertFilter: () => import('./alerts/AlertFilters'),
  MentionDetail: () => import('./alerts/MentionDetail'),
  NotificationList: () => import('./alerts/NotificationList'),
  NotificationDetail: () => import('./alerts/NotificationDetail'),
  AnnouncementList: () => import('./announcements/AnnouncementList'),
  AnnouncementDetail: () => import('./announcements/AnnouncementDetail'),
  AnnouncementRead: () => import('./announcements/AnnouncementRead'),
};
