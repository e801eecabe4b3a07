/*
 * Shows the dashboards as an expandable entry of the sidebar and opens the one that is pressed.
 * The hooks supply the loading and the restricted list, and sidebarRows turns that list into the
 * rows. Rows, key and active row are all derived from the same list, so they change together.
 */
import { DrawerActions } from '@react-navigation/native';
import { useMemo } from 'react';
import { pictures } from '@/assets/pictures';
import { useCurrentStackDetails } from '@/components/hooks/useCurrentStackDetails';
import { ExpandableSidebarItem } from '@/components/kit/ExpandableSidebarItem/ExpandableSidebarItem';
import { globalNavigationRef } from '@/core/navigationRef';
import { useAppDispatch } from '@/core/store';
import { selectDashboard } from './selectDashboard';
import { activeRow, sidebarRows } from './sidebarRows';
import { useDashboardLoading } from './useDashboardLoading';
import { useFeatureConfigRestrictedDashboardList } from './useFeatureConfigRestrictedDashboardList';

/** The dashboards in the sidebar. */
export const SidebarDashboardList = ({ testID }: { testID: string }) => {
  const dispatch = useAppDispatch();
  const { name: stackName } = useCurrentStackDetails();
  const list = useFeatureConfigRestrictedDashboardList();
  // Called for its effect alone; the dashboards themselves come from the list hook above.
  useDashboardLoading();
  const options = useMemo(
    () =>
      sidebarRows(list).map(({ name, uuid }) => ({
        name,
        // The sidebar is given no navigation prop, so both steps use the global reference. The
        // dashboard is selected first and the drawer closed afterwards.
        onPress: () => {
          selectDashboard(dispatch, uuid, globalNavigationRef);
          globalNavigationRef.dispatch(DrawerActions.closeDrawer());
        },
      })),
    [dispatch, list],
  );
  // The key joins the uuids, such as "a,b". When a dashboard is added, removed or moved, the key
  // changes and React mounts the entry afresh, dropping its inner state; a mere renaming keeps it.
  return (
    <ExpandableSidebarItem
      key={sidebarRows(list)
        .map(({ uuid }) => uuid)
        .join()}
      menuTitle="Dashboard"
      menuIconSource={pictures.dashboard}
      options={options}
      activeOptionIndex={activeRow(list, stackName)}
      testID={testID}
    />
  );
};
