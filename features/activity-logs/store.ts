// What the store root takes from here: update functions and watchers.
export { activityLogsReducer, watchActivityLogsSagas } from './logs';
