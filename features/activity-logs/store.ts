// What the store root takes from here: update functions and watchers.
export { activityLogsReducer } from './reducer';
export { watchActivityLogsSagas } from './saga';
