import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { notePress } from '@/components/kit/VTModal/secondPress';
import { fromTheTop } from '@/test/fromTheTop';
import { renderInApp } from '@/test/render';
import { selectAlarmList } from '../../selectors';
import { AlarmCardTestIDs } from '../../testIds';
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

const open = (...ids: number[]) => {
  const app = renderInApp(
    <NavigationContainer>
      <AlarmRows
        toggleIsSelected={alarmId => app.dispatch(AlarmsListActions.toggleAlarmSelection({ alarmId }))}
        alarmType="ASSET"
        phase="active_alarms"
        onNavigationIconPress={() => undefined}
        isRefreshing={false}
        refresh={() => undefined}
      />
    </NavigationContainer>,
    { before: [told(...ids)] },
  );
  notePress(0, 0);
  return app;
};

it('a new alarm takes its place above a selected one after a minute, and that one stays selected', () => {
  const app = open(1, 2);
  fireEvent(screen.getByText('Alarm 1'), 'longPress');
  act(() => app.dispatch(told(1, 2, 3)));
  act(() => jest.advanceTimersByTime(50_000));
  expect(fromTheTop(/^Alarm/)).toEqual(['Alarm 2', 'Alarm 1', 'Alarm 3']);
  act(() => jest.advanceTimersByTime(15_000));
  expect(fromTheTop(/^Alarm/)).toEqual(['Alarm 3', 'Alarm 2', 'Alarm 1']);
  expect([...selectAlarmList(app.state()).selectedAlarmIds]).toEqual([1]);
});

it('once somebody else has closed the selected alarm, a new one is on top as soon as usual', () => {
  const app = open(1, 2);
  fireEvent(screen.getByText('Alarm 1'), 'longPress');
  act(() => app.dispatch(told(2)));
  act(() => app.dispatch(told(2, 3)));
  act(() => jest.advanceTimersByTime(10_000));
  expect(fromTheTop(/^Alarm/)).toEqual(['Alarm 3', 'Alarm 2']);
});

it('a new alarm moves no row while the menu of one is open, nor while its card still is', async () => {
  const app = open(1, 2);
  const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const press = async (row: ReturnType<typeof screen.getByText>) => {
    fireEvent.press(row);
    await wait(1000);
  };
  // An open card has its name twice.
  const inOrder = () => [...new Set(fromTheTop(/^Alarm \d/))];
  const card = () => screen.getByTestId(`${AlarmCardTestIDs.ALARM_CARD}/ALARM_1`);
  await press(card());
  await press(screen.getByTestId(`${AlarmCardTestIDs.ALARM_CARD}/Alarm 1/MENU`));
  await press(screen.getByLabelText('Close menu', { includeHiddenElements: true }));
  act(() => app.dispatch(told(1, 2, 3)));
  await wait(20_000);
  expect(inOrder()).toEqual(['Alarm 2', 'Alarm 1', 'Alarm 3']);
  await press(card());
  await wait(3000);
  expect(inOrder()).toEqual(['Alarm 3', 'Alarm 2', 'Alarm 1']);
  await press(screen.getByTestId(`${AlarmCardTestIDs.ALARM_CARD}/Alarm 1/MENU`));
  act(() => app.dispatch(told(1, 2, 3, 4)));
  await wait(20_000);
  expect(inOrder()).toEqual(['Alarm 3', 'Alarm 2', 'Alarm 1', 'Alarm 4']);
});
