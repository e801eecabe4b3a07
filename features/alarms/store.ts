// What the store root takes from here: update functions and watchers.
import { idleSlice } from '@/core/reducer';
import { idleWatcher } from '@/core/sagas/idleWatcher';

export const alarms = idleSlice({ status: 'INIT' });
export const alarmNotesReducer = idleSlice({ status: 'INIT' });

export const watchAlarmsSaga = idleWatcher;
export const watchAlarmNotesSaga = idleWatcher;
