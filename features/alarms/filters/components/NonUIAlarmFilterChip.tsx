import { StyleSheet } from 'react-native';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { Colors } from '@/components/theme/Colors';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { AlarmsListActions } from '../../list/actions';
import { allClearedAlarmFiltersValue, isUILessAlarmFiltersApplied, uiLessAlarmFilterKeys } from '../../list/filters';
import { selectAlarmList } from '../../selectors';
import { FilterFieldsTestIDs } from '../../testIds';
import { useAlarmFilterContext } from '../context';

/** Shows that another feature has filtered the list, and lets the user remove that filter. */
export const NonUIAlarmFilterChip = () => {
  const dispatch = useAppDispatch();
  const { modifyFilter } = useAlarmFilterContext();
  const { alarmFilters, redirectionFeatureName: feature } = useAppSelector(selectAlarmList);
  const clear = () => {
    dispatch(AlarmsListActions.setRedirectionFeatureName(''));
    for (const key of uiLessAlarmFilterKeys) modifyFilter(key, allClearedAlarmFiltersValue[key]);
  };
  return (
    <VTCollapsible isOpen={isUILessAlarmFiltersApplied(alarmFilters)}>
      <VTHStack style={styles.chip}>
        <VTText numberOfLines={1} ellipsizeMode="middle" style={styles.text}>
          {feature ? `Redirection filters from ${feature}` : 'Redirection filters'}
        </VTText>
        <VTIconButton
          icon="close-circle"
          size={20}
          iconColor={Colors.darkGrey}
          onPress={clear}
          testID={FilterFieldsTestIDs.BTN_CLEAR_NON_UI_FILTERS}
        />
      </VTHStack>
    </VTCollapsible>
  );
};

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'center',
    maxWidth: '100%',
    marginTop: 16,
    paddingStart: 16,
    borderRadius: 24,
    backgroundColor: Colors.backgroundTertiary,
  },
  text: { flexShrink: 1 },
});
