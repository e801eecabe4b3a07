/*
 * Lists the dashboards as cards, from which the user opens one or makes it the default. A press on
 * a card goes to selectDashboard, while a press on its star first asks in a dialog and dispatches
 * the change only on Apply. The star is drawn from the record itself and no local copy is kept, so
 * it changes only when a changed record comes in. A failed load puts a notice with a retry above
 * the list and leaves the list in place.
 */
import { StyleSheet } from 'react-native';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTSafeAreaView } from '@/components/kit/VTSafeAreaView/VTSafeAreaView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import { DIALOG_SET_DEFAULT_DASHBOARD, showDialog } from '@/core/feedback/dialogs';
import type { OpensScreens, ScreenProps } from '@/core/navigation';
import { type RootState, useAppDispatch, useAppSelector } from '@/core/store';
import { selectRolesList } from '@/features/org-settings/public';
import { SetDefaultDashboardActions } from '../defaultDashboard/defaultDashboard';
import { selectDashboardList } from '../selectors';
import { selectDashboard } from '../selection/selectDashboard';
import { useUnreadDashboards } from '../selection/useDashboardLoading';
import { useFeatureConfigRestrictedDashboardList } from '../selection/useFeatureConfigRestrictedDashboardList';
import { DashboardScreenTestIDs as Ids } from '../testIds';
import type { DashboardRecord } from '../types';
import { getCommaSeparatedRoles } from './roleNames';

interface DashboardListCardItemProps {
  item: DashboardRecord;
  navigation: OpensScreens;
  /**
   * Also the stem for the star's own id: a card with "X/2" has a star with "X/2/BTN_DEFAULT". The
   * number is the position in the list, so it moves when the order changes.
   */
  testID: string;
}

/** Still listed, and not the default by another way. */
const isChoosable = (uuid: string) => (state: RootState) =>
  selectDashboardList(state).dashboardListData.some(
    ({ dashboard_uuid, is_default }) => dashboard_uuid === uuid && !is_default,
  );

/**
 * Calls hooks, so it has to run during render; what it returns is the handler for the press.
 */
const useMakeDefault = ({ dashboard_uuid: dashboardUuid, is_default, name }: DashboardRecord) => {
  const dispatch = useAppDispatch();
  const { slug = '' } = useSlugContext();
  // The outcome is not awaited here. The handler is done as soon as the action is dispatched.
  const apply = () => void dispatch(SetDefaultDashboardActions.setDefaultDashboard({ slug, dashboardUuid }));
  return () => {
    // The star of the current default does nothing, not even open the dialog, so this way there is
    // no removing a default without naming another.
    if (is_default) return;
    // isStillMeant is handed over as a function of the state and not as a finished answer, so it
    // can be judged against a later state. It turns false once the dashboard has left the list or
    // has become the default in the meantime.
    dispatch(
      showDialog({
        id: DIALOG_SET_DEFAULT_DASHBOARD,
        title: 'Confirmation',
        message: `Are you sure you want to set this dashboard as default?\n\n${name}`,
        isStillMeant: isChoosable(dashboardUuid),
        buttons: [
          { text: 'Apply', onPress: apply },
          { text: 'Cancel', onPress: () => undefined },
        ],
      }),
    );
  };
};

export const DashboardListCardItem = ({ item, navigation, testID }: DashboardListCardItemProps) => {
  const dispatch = useAppDispatch();
  // Role names are drawn only after the roles have been read. Until then, or after a failure, the
  // second line of the card is an empty text, and the dashboard can be opened all the same.
  const { status, roles } = useAppSelector(selectRolesList);
  const makeDefault = useMakeDefault(item);
  return (
    <VTCard
      enableHapticsOnPress
      onPress={() => selectDashboard(dispatch, item.dashboard_uuid, navigation)}
      testID={testID}
    >
      <VTHStack style={styles.row}>
        <VTView style={styles.texts}>
          <VTText fontWeight="medium">{item.name}</VTText>
          <VTText fontSize="h4" color={Colors.darkGrey}>
            {status === 'SUCCESS' ? getCommaSeparatedRoles(roles, item.role_uuids) : ''}
          </VTText>
        </VTView>
        <VTIconButton
          icon={item.is_default ? 'star' : 'star-outline'}
          iconColor={Colors.primary}
          onPress={makeDefault}
          testID={`${testID}/BTN_DEFAULT`}
        />
      </VTHStack>
    </VTCard>
  );
};

/**
 * In React Native, 0 lines means no limit, and the automatic height makes room for the text when
 * it wraps. Standing outside the component, the object stays the same from one render to the next.
 */
const subtitle = {
  text: 'Set your favorite dashboard here. Use the web app to assign user access.',
  numberOfLines: 0,
  viewStyleModifier: { height: 'auto', paddingBottom: 10 },
} as const;

export const DashboardListScreen = ({ navigation }: ScreenProps<'DashboardListScreen'>) => {
  const { dashboardListData } = useFeatureConfigRestrictedDashboardList();
  // Failure is tracked apart from the list, so dashboards that are already known stay usable while
  // the notice offers to ask again.
  const { hasFailed, ask } = useUnreadDashboards();
  return (
    <VTSafeAreaView>
      <VTHeader
        isMenu
        navigation={navigation as object}
        navTitle="Select Dashboard"
        subtitle={subtitle}
        testID={Ids.BTN_SIDEBAR_MENU}
      />
      {hasFailed && <UnreadNotice text="The dashboards could not be loaded." onRetry={ask} />}
      <VTFlashList
        data={dashboardListData}
        keyExtractor={({ dashboard_uuid }) => dashboard_uuid}
        renderItem={({ item, index }) => (
          <DashboardListCardItem item={item} navigation={navigation} testID={`${Ids.SELECT_DASHBOARD_CARD}/${index}`} />
        )}
        contentContainerStyle={styles.list}
      />
    </VTSafeAreaView>
  );
};

/**
 * The texts may shrink, so a long name wraps instead of pushing the star out of the row.
 */
const styles = StyleSheet.create({
  list: { paddingVertical: 8 },
  row: { flex: 1, alignItems: 'center', justifyContent: 'space-between', padding: 12, gap: 8 },
  texts: { flexShrink: 1, gap: 4 },
});
