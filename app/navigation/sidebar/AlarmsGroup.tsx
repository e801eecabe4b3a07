import { useMemo } from 'react';
import { pictures } from '@/assets/pictures';
import { ExpandableSidebarItem } from '@/components/kit/ExpandableSidebarItem/ExpandableSidebarItem';
import type { StackDetails } from '@/components/hooks/stackDetails';
import { useAppDispatch } from '@/core/store';
import { AlarmType, type AlarmTypeKey, alarmTypeKeyOf, alarmTypeKeys } from '@/core/records/alarm';
import { AlarmsListActions } from '@/features/alarms/public';
import { goTo } from './goTo';
import { SidebarScreenTestIDs } from './testIds';

const activeOption = ({ name, params }: StackDetails) =>
  name === 'AlarmsStack' ? alarmTypeKeys.indexOf(alarmTypeKeyOf(params?.alarmTypeKey)) : -1;

export const AlarmsGroup = ({ current }: { current: StackDetails }) => {
  const dispatch = useAppDispatch();
  const options = useMemo(() => {
    const open = (alarmTypeKey: AlarmTypeKey) => {
      dispatch(AlarmsListActions.resetAlarmListAllFilters('default_filters'));
      goTo('AlarmsStack', {
        screen: 'AlarmsScreen',
        params: { navigateTS: Date.now(), alarmTypeKey, deviceOrGroupData: null },
      });
    };
    return alarmTypeKeys.map(key => ({ name: AlarmType[key], onPress: () => open(key) }));
  }, [dispatch]);
  return (
    <ExpandableSidebarItem
      menuTitle="Alarms"
      menuIconSource={pictures.alarms}
      options={options}
      activeOptionIndex={activeOption(current)}
      testID={SidebarScreenTestIDs.ALARMS_ITEM}
    />
  );
};
