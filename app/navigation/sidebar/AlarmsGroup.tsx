import { useMemo } from 'react';
import { pictures } from '@/assets/pictures';
import { ExpandableSidebarItem } from '@/components/kit/ExpandableSidebarItem/ExpandableSidebarItem';
import type { StackDetails } from '@/components/hooks/stackDetails';
import { useAppDispatch } from '@/core/store';
import { AlarmType } from '@/core/records/alarm';
import { AlarmsListActions } from '@/features/alarms/public';
import { goTo } from './goTo';
import { SidebarScreenTestIDs } from './testIds';

const keyOf = (name: string) => (name === AlarmType.SENSOR ? 'SENSOR' : 'ASSET');

const activeOption = ({ name, params }: StackDetails) => {
  if (name !== 'AlarmsStack') return -1;
  return params?.alarmTypeKey === 'SENSOR' ? 1 : 0;
};

export const AlarmsGroup = ({ current }: { current: StackDetails }) => {
  const dispatch = useAppDispatch();
  const options = useMemo(() => {
    const onPress = (name: string) => {
      dispatch(AlarmsListActions.resetAlarmListAllFilters('default_filters'));
      goTo('AlarmsStack', {
        screen: 'AlarmsScreen',
        params: { navigateTS: Date.now(), alarmTypeKey: keyOf(name), deviceOrGroupData: null },
      });
    };
    return [AlarmType.ASSET, AlarmType.SENSOR].map(name => ({ name, onPress }));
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
