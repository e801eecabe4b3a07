// What the store root takes from here: update functions and watchers.
export { addFCMTokenReducer as fcmTokenReducer, deleteFCMTokenReducer } from './pushToken/reducers';
export { watchAddFCMTokenRequest } from './pushToken/registration';
export { watchDeleteFCMTokenRequest } from './pushToken/removal';
