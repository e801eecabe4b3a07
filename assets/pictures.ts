// The pictures that the app ships, by name. Most are drawn in one colour and tinted where they are shown.
import type { ImageSourcePropType } from 'react-native';

const pictureTable = {
  close: require('./pictures/close.png'),
  caret_up: require('./pictures/caret_up.png'),
  expand_arrow_circle: require('./pictures/expand_arrow_circle.png'),
  screen_rotate: require('./pictures/screen_rotate.png'),
  deviceSettings: require('./pictures/deviceSettings.png'),
  scroll_enabled: require('./pictures/scroll_enabled.png'),
  scroll_lock: require('./pictures/scroll_lock.png'),
  device: require('./pictures/device.png'),
  alarms: require('./pictures/alarms.png'),
  workflow: require('./pictures/workflow.png'),
  'user-settings': require('./pictures/user-settings.png'),
  deviceLogs: require('./pictures/deviceLogs.png'),
  chat: require('./pictures/chat.png'),
  logout: require('./pictures/logout.png'),
  dashboard: require('./pictures/dashboard.png'),
  noInternetConnection: require('./pictures/noInternetConnection.png'),
  reports: require('./pictures/reports.png'),
  disable_logs: require('./pictures/disable_logs.png'),
  logo: require('./pictures/logo.png'),
  splash_small: require('./pictures/splash_small.png'),
};

export const pictures: Record<keyof typeof pictureTable, ImageSourcePropType> = pictureTable;
