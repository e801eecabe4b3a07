import { put } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { getVAQSettingsState, getVATraceListState } from '../selectors';
import { VAAddTracetActions } from './actions';

/**
 * Unticks the traces when other sensors are chosen. Otherwise the picker would still show those of the last machine.
 */
export function* forgetTraces() {
  const { selectedTraces } = yield* selectState(getVAQSettingsState);
  const { _selectedAddTrace: ticked } = yield* selectState(getVATraceListState);
  if (selectedTraces.length > 0) return;
  for (const trace of ticked) yield* put(VAAddTracetActions.toggleTraceSensorsSelect(trace.deviceID, [trace], false));
}
