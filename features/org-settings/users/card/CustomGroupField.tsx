import { useSlugContext } from '@/core/contexts';
import { segmentsOf } from '@/core/records/groupPaths';
import { useAppDispatch } from '@/core/store';
import { groupTreeOf, useGroupListRequest } from '../../pickers/groupTree';
import { openPickerSheet } from '../../pickers/openPickerSheet';
import { isUserThere } from '../../selectors';
import type { OrgUserRecord } from '../../types';
import { SetGroupToUserActions } from '../../userGroups/userGroups';
import { CustomUserListField } from './CustomUserListField';
import { planGroupChange } from './planGroupChange';
import { useGroupsOfUser } from './useGroupsOfUser';

export const CustomGroupField = ({ user, testID }: { user: OrgUserRecord; testID: string }) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { groups, joined } = useGroupsOfUser(user.id);
  useGroupListRequest();

  const joinedIds = joined.map(({ id }) => id);
  const above = (id: string) => segmentsOf(groups.find(group => group.id === id)?.fq_dg_path ?? '').slice(0, -1);
  const open = () =>
    openPickerSheet({
      title: 'Select Group',
      listData: groupTreeOf(groups),
      preSelectedIds: joinedIds,
      isGroup: true,
      subOrgs: user.suborgs ?? [],
      isStillMeant: isUserThere(user.id),
      onDone: (after, atFirst) => {
        const change = planGroupChange({ joined: joinedIds, atFirst, after, above });
        if (change) dispatch(SetGroupToUserActions.setGroupToUser({ id: user.id, slug: slug ?? '', ...change }));
      },
    });

  return (
    <CustomUserListField
      title="Group"
      selectedText={joined.map(({ name }) => name).join(', ') || 'No group selected'}
      onUserListFieldclicked={open}
      isDisabled={!user.suborgs?.some(org => org.invite_accepted)}
      testID={`${testID}/GROUP`}
    />
  );
};
