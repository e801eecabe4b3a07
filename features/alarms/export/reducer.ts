import { type FetchStatus, reducerOf } from '@/core/reducer';
import { alarmsExportActions } from './actions';

const initial: { status: FetchStatus } = { status: 'INIT' };

export const alarmsExportReducer = reducerOf(initial, on => {
  on(alarmsExportActions.fetchAlarmsExport, () => ({ status: 'PROGRESS' }));
  on(alarmsExportActions.fetchAlarmsExportSuccess, () => ({ status: 'SUCCESS' }));
  on(alarmsExportActions.fetchAlarmsExportFailure, () => ({ status: 'ERROR' }));
  on(alarmsExportActions.fetchAlarmsExportReset, () => initial);
});
