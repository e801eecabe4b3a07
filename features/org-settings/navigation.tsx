import { emptyStack } from '@/components/screen-state/emptyStack';

export const OrgSettingsStackScreen = emptyStack({ title: 'Users', routes: ['UsersList'] });
export const OrgSettingsGroupListStackScreen = emptyStack({ title: 'Groups', routes: ['AssetGroupList'] });
