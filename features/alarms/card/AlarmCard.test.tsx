import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { VTModalController } from '@/components/hosts/dialogs/VTModalController';
import type { AlarmRecord } from '@/core/records/alarm';
import { AlarmsDetailsActions } from '@/features/diagnosis/public';
import { renderInApp } from '@/test/render';
import { sampleAlarm } from '../testing/sampleAlarm';
import { AlarmCardTestIDs } from '../testIds';
import { AlarmCard, type AlarmCardProps } from './AlarmCard';

const menuId = `${AlarmCardTestIDs.ALARM_CARD}/Alarm 1/MENU`;

const open = (alarm: Partial<AlarmRecord>, more: Partial<AlarmCardProps> = {}) => {
  const onNavigationIconPress = jest.fn();
  const app = renderInApp(
    <NavigationContainer>
      <AlarmCard
        alarm={sampleAlarm(1, alarm)}
        isSelected={false}
        alarmType="ASSET"
        selectedAlarmPhase="active_alarms"
        onNavigationIconPress={onNavigationIconPress}
        {...more}
      />
      <VTModalController />
    </NavigationContainer>,
    { slug: { slug: 'acme' } },
  );
  /** Returns whether the menu also leads to the analysis. */
  const choose = async (entry: string) => {
    await act(async () => fireEvent.press(screen.getByTestId(menuId)));
    const leadsOn = screen.queryByTestId(`${menuId}/Vibration Analysis`) !== null;
    await act(async () => fireEvent.press(screen.getByTestId(`${menuId}/${entry}`)));
    return leadsOn;
  };
  return { ...app, choose, onNavigationIconPress };
};

it('leads to what its alarm points to, with the sensors and events that are known', async () => {
  const { choose, onNavigationIconPress } = open({
    device_ids: [null, 5],
    event_ids: [null, 9],
    redirect_url_type: 'orbitPlot',
    redirect_url: 'https://a.test',
  });
  await choose('Orbit Plot');
  expect(onNavigationIconPress.mock.calls).toEqual([
    [[5], [9], 1000, 'orbitPlot', 'https://a.test', 'ASSET', undefined],
  ]);
});

it('an alarm without sensors leads nowhere, but still has its diagnosis', async () => {
  const { choose, dispatch } = open({ device_ids: [null] });
  expect(await choose('Show Diagnosis')).toBe(false);
  const diagnosed = sampleAlarm(1, { diagnosis: 'Wear', analyst_diagnosis: 'Crack', closed_reason: 'New belt' });
  act(() => dispatch(AlarmsDetailsActions.fetchAlarmsDetailsSuccess(diagnosed)));
  expect(screen.getByText('Crack')).toBeTruthy();
  expect(screen.queryByText('New belt')).toBeNull();
});

it('an alarm of the history also tells how it was closed', async () => {
  const { choose, dispatch } = open({ status: 'FIXED' }, { selectedAlarmPhase: 'historical_alarms' });
  expect(await choose('Show Diagnosis')).toBe(true);
  act(() => dispatch(AlarmsDetailsActions.fetchAlarmsDetailsSuccess(sampleAlarm(1, { closed_reason: 'New belt' }))));
  expect(screen.getByText('New belt')).toBeTruthy();
});
