import { put } from 'typed-redux-saga';
import { selectState } from '@/core/store';
import { getVAQSettingsState, getVATraceListState } from '../selectors';
import { VAAddTracetActions } from './actions';

/** Other sensors are drawn without traces: left ticked, those of the machine before would come back with the picker. */
export function* forgetTraces() {
  const { selectedTraces } = yield* selectState(getVAQSettingsState);
  const { _selectedAddTrace: ticked } = yield* selectState(getVATraceListState);
  if (selectedTraces.length > 0) return;
  for (const trace of ticked) yield* put(VAAddTracetActions.toggleTraceSensorsSelect(trace.deviceID, [trace], false));
}
