import { pictures } from '@/assets/pictures';
import { ExpandableSidebarItem } from '@/components/kit/ExpandableSidebarItem/ExpandableSidebarItem';
import type { StackDetails } from '@/components/hooks/stackDetails';
import { OrgSettingsType } from '@/features/organisation/public';
import { goTo } from './goTo';
import { SidebarScreenTestIDs } from './testIds';

const openUsers = (subscreen: string) =>
  goTo('OrgSettingsStack', { screen: 'UsersList', params: { subscreen, navigateTS: Date.now() } });
const openGroups = (subscreen: string) =>
  goTo('OrgSettingsGroupsStack', { screen: 'AssetGroupList', params: { subscreen, navigateTS: Date.now() } });

const options = [
  { name: OrgSettingsType.USERS, onPress: openUsers },
  { name: OrgSettingsType.GROUPS, onPress: openGroups },
];

const activeOption = ({ name, params }: StackDetails) => {
  if (name !== 'OrgSettingsStack' && name !== 'OrgSettingsGroupsStack') return -1;
  return params?.subscreen === OrgSettingsType.GROUPS ? 1 : 0;
};

export const OrgSettingsGroup = ({ current }: { current: StackDetails }) => (
  <ExpandableSidebarItem
    menuTitle="Org Settings"
    menuIconSource={pictures['user-settings']}
    options={options}
    activeOptionIndex={activeOption(current)}
    testID={SidebarScreenTestIDs.ORGANIZATION_ITEM}
  />
);
