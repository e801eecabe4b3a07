/*
 * Draws the dashboard entry of the sidebar with a single option that opens the dashboard list and
 * closes the drawer. The entry is marked active according to the current stack.
 */
import { DrawerActions } from '@react-navigation/native';
import { pictures } from '@/assets/pictures';
import { useCurrentStackDetails } from '@/components/hooks/useCurrentStackDetails';
import { ExpandableSidebarItem } from '@/components/kit/ExpandableSidebarItem/ExpandableSidebarItem';
import { globalNavigationRef } from '@/core/navigationRef';

/**
 * On either stack the option at index 0 is active; elsewhere -1 matches none.
 */
const stacks = ['DashboardStack', 'DashboardListStack'];

/**
 * Uses the global navigation ref, so it needs no hook and can live outside the component.
 */
const viewAll = () => {
  globalNavigationRef.navigate('DashboardListStack');
  globalNavigationRef.dispatch(DrawerActions.closeDrawer());
};

const options = [{ name: 'View all', onPress: viewAll }];

/** The dashboards in the sidebar. */
export const SidebarDashboardList = ({ testID }: { testID: string }) => {
  const { name } = useCurrentStackDetails();
  return (
    <ExpandableSidebarItem
      menuTitle="Dashboard"
      menuIconSource={pictures.dashboard}
      options={options}
      activeOptionIndex={stacks.includes(name) ? 0 : -1}
      testID={testID}
    />
  );
};
