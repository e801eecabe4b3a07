import { pictures } from '@/assets/pictures';
import { ExpandableSidebarItem } from '@/components/kit/ExpandableSidebarItem/ExpandableSidebarItem';
import type { StackDetails } from '@/components/hooks/stackDetails';
import { OrgSettingsType } from '@/features/organisation/public';
import { goTo } from './goTo';
import { SidebarScreenTestIDs } from './testIds';

const open = (stack: string, screen: string) => (subscreen: string) =>
  goTo(stack, screen, { subscreen, navigateTS: Date.now() });

const options = [
  { name: OrgSettingsType.USERS, onPress: open('OrgSettingsStack', 'UsersList') },
  { name: OrgSettingsType.GROUPS, onPress: open('OrgSettingsGroupsStack', 'AssetGroupList') },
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
