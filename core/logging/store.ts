// What the store root starts from here.
export { watchAutoLoggerSaga } from './autoLogger';
export { watchContactSupportSaga } from './contactSupport';
