/**
 * The hosts the app talks to. Each is a setting of the build; without settings the app uses the local
 * services, one path prefix a host, so that a request to the wrong host fails at once.
 */
import { localServices } from './localServices';

type Setting = string | undefined;

/** Expo inlines these at build time, so each name has to stand here in full. */
const set: Record<string, Setting> = {
  baseUrl: process.env.EXPO_PUBLIC_BASE_URL,
  authUrl: process.env.EXPO_PUBLIC_AUTH_URL,
  awsUrl: process.env.EXPO_PUBLIC_FILES_URL,
  apiNotificationPath: process.env.EXPO_PUBLIC_NOTIFICATION_URL,
  comments: process.env.EXPO_PUBLIC_COMMENTS_URL,
  baseUrlTraining: process.env.EXPO_PUBLIC_TRAINING_URL,
  baseUrlCareTracker: process.env.EXPO_PUBLIC_CARETRACKER_URL,
  baseUrlAttendance: process.env.EXPO_PUBLIC_ATTENDANCE_URL,
  baseUrlEmar: process.env.EXPO_PUBLIC_EMAR_URL,
  baseMessageBoard: process.env.EXPO_PUBLIC_MESSAGE_BOARD_URL,
};

const host = (key: string, localPath: string) => set[key] || localServices() + localPath;
const comments = host('comments', '/comments/live/');

export const endpoints = {
  baseUrl: host('baseUrl', '/main'),
  authUrl: host('authUrl', '/auth'),
  awsUrl: host('awsUrl', '/files/'),
  apiNotificationPath: host('apiNotificationPath', '/notify/api'),
  listTaskCom: `${comments}section-conversations?`,
  deleteTaskComment: `${comments}delete-conversation`,
  addTaskComment: `${comments}add-section-conversion`,
  listTaskCommons: `${comments}section-conversations-with-sourceids`,
  addTaskCommons: `${comments}add-section-conversion-with-sourceids`,
  baseUrlTraining: host('baseUrlTraining', '/training'),
  baseUrlCareTracker: host('baseUrlCareTracker', '/caretracker'),
  baseUrlAttendance: host('baseUrlAttendance', '/attendance'),
  baseUrlEmar: host('baseUrlEmar', '/emar'),
  /** No error-reporting service is used; the entry stays empty. */
  rollbarKey: '',
  baseMessageBoard: host('baseMessageBoard', '/board/live/'),
} as const;

export type HostKey = Exclude<keyof typeof endpoints, 'rollbarKey'>;
