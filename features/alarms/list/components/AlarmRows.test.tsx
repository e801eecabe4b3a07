import { act, fireEvent, screen } from '@testing-library/react-native';
import { notePress } from '@/components/kit/VTModal/secondPress';
import { fromTheTop } from '@/test/fromTheTop';
import { renderInApp } from '@/test/render';
import { selectAlarmList } from '../../selectors';
import { sampleAlarm } from '../../testing/sampleAlarm';
import { AlarmsListActions } from '../actions';
import { AlarmRows } from './AlarmRows';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const told = (...ids: number[]) =>
  AlarmsListActions.fetchAlarmsListSuccess(
    { results: ids.map(id => sampleAlarm(id, { latest: id })) },
    { phase: 'active_alarms', alarmStatusTypes: ['NEW'], apiAlarmSeverityType: ['ALERT_FATAL'] },
  );

it('a new alarm takes its place above a selected one after a minute, and that one stays selected', () => {
  const toggle = (alarmId: number) => app.dispatch(AlarmsListActions.toggleAlarmSelection({ alarmId }));
  const app = renderInApp(
    <AlarmRows
      toggleIsSelected={toggle}
      alarmType="ASSET"
      phase="active_alarms"
      onNavigationIconPress={() => undefined}
      isRefreshing={false}
      refresh={() => undefined}
    />,
    { before: [told(1, 2)] },
  );
  notePress(0, 0);
  fireEvent(screen.getByText('Alarm 1'), 'longPress');
  act(() => app.dispatch(told(1, 2, 3)));
  act(() => jest.advanceTimersByTime(50_000));
  expect(fromTheTop(/^Alarm/)).toEqual(['Alarm 2', 'Alarm 1', 'Alarm 3']);
  act(() => jest.advanceTimersByTime(15_000));
  expect(fromTheTop(/^Alarm/)).toEqual(['Alarm 3', 'Alarm 2', 'Alarm 1']);
  expect([...selectAlarmList(app.state()).selectedAlarmIds]).toEqual([1]);
});
