import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act } from '@testing-library/react-native';
import { type AlarmRecord, AlarmPhase } from '@/core/records/alarm';
import { useAppDispatch } from '@/core/store';
import { quieten } from '@/test/quietConsole';
import { renderInApp } from '@/test/render';
import { AlarmsListActions } from '../list/actions';
import type { AlarmsRoutes, AlarmVisit } from '../routes';
import { selectAlarmList } from '../selectors';
import { sampleAlarm } from '../testing/sampleAlarm';
import { AlarmRouteParamBasedFilterHandler } from './AlarmRouteParamBasedFilterHandler';

jest.mock('@/features/device/assets/public', () => ({
  ...jest.requireActual('@/features/device/assets/public'),
  selectAssetListStatus: () => 'SUCCESS',
}));

quieten('warn');

const Stack = createStackNavigator<AlarmsRoutes>();

const Screen = () => {
  const dispatch = useAppDispatch();
  return (
    <AlarmRouteParamBasedFilterHandler
      alarmType="ASSET"
      setAlarmPhase={phase => dispatch(AlarmsListActions.changeAlarmPhase(phase))}
      closeSearch={() => undefined}
    />
  );
};

const alarms = (['NEW', 'ACK', 'FIXED', 'FALSE'] satisfies AlarmRecord['status'][]).map((status, place) =>
  sampleAlarm(place + 1, { status }),
);
const { ACTIVE, HISTORICAL } = AlarmPhase;

it.each<[string, AlarmVisit, AlarmPhase, number[]]>([
  ['a link to open alarms', { universalLinkingOtherInfo: { state: 'ACK' } }, ACTIVE, [2]],
  ['a link to closed ones', { universalLinkingOtherInfo: { state: 'FIXED' } }, HISTORICAL, [3]],
  ['one alarm of the history', { otherFeatureRedirection: { alarmIds: [4], alarmPhase: HISTORICAL } }, HISTORICAL, [4]],
])('%s shows them, whatever the last visit was narrowed to', async (_, visit, phase, shown) => {
  const { dispatch, state } = renderInApp(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="AlarmsScreen" component={Screen} initialParams={{ navigateTS: 1, ...visit }} />
      </Stack.Navigator>
    </NavigationContainer>,
    {
      before: [
        AlarmsListActions.modifyAlarmFilter('name', 'Belt'),
        AlarmsListActions.modifyAlarmFilter('subOrgUUIDs', ['x']),
      ],
    },
  );
  const question = { phase, alarmStatusTypes: [], apiAlarmSeverityType: [] };
  await act(async () => dispatch(AlarmsListActions.fetchAlarmsListSuccess({ results: alarms }, question)));
  const { selectedAlarmPhase, filteredAlarmList } = selectAlarmList(state());
  expect([selectedAlarmPhase, filteredAlarmList.map(({ alarm_id }) => alarm_id)]).toEqual([phase, shown]);
});
