import { askBeforeDeletion } from '@/core/feedback/askBeforeDeletion';
import { DIALOG_CONFIRM_DELETE_USER } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppStore } from '@/core/store';
import { dummyOrgSlug } from '@/core/utils/orgs';
import { openPickerSheet } from '../../pickers/openPickerSheet';
import { orgFieldText } from '../../pickers/orgChoices';
import { useOrgChoices } from '../../pickers/useOrgChoices';
import { isUserThere, selectKnownUser } from '../../selectors';
import type { OrgUserRecord } from '../../types';
import { RemoveUserActions } from '../actions';
import { nameOf, nameOfKnown } from '../nameOf';
import { CustomUserListField } from './CustomUserListField';
import { planMembershipChange } from './planMembershipChange';

const placesOf = ({ suborgs = [] }: OrgUserRecord, whole: string | undefined): string[] => {
  const slugs = suborgs.flatMap(({ slug }) => (slug ? [slug] : []));
  return [...new Set(slugs.map(slug => (slug === dummyOrgSlug && whole ? whole : slug)))];
};

export const CustomOrgField = ({ user, testID }: { user: OrgUserRecord; testID: string }) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug, currentName, tree, labels, isInSubOrg } = useOrgChoices();
  const whole = currentName ? slug : undefined;
  const memberships = placesOf(user, whole);
  if (isInSubOrg) return null;

  const askToDelete = () => {
    const remove = () => slug && dispatch(RemoveUserActions.removeUser({ slug, id: user.id }));
    dispatch(
      askBeforeDeletion({
        id: DIALOG_CONFIRM_DELETE_USER,
        message: 'Are you sure you want to delete the user?',
        name: nameOf(user),
        nameNow: nameOfKnown(user.id),
        remove,
        isStillMeant: isUserThere(user.id),
      }),
    );
  };

  const apply = (after: readonly string[], atFirst: readonly string[]) => {
    const plan = planMembershipChange({
      user,
      slug,
      isInvitedFromSuborg: isInSubOrg,
      before: memberships,
      now: placesOf(selectKnownUser(store.getState(), user.id) ?? user, whole),
      atFirst,
      after,
    });
    if (plan === 'delete') askToDelete();
    else if (plan) dispatch(plan);
  };

  const open = () => {
    // Without the organisation's details nothing could be ticked, and "Done" would mean to delete the user.
    if (tree.length === 0) return;
    openPickerSheet({
      title: 'Select Org',
      listData: tree,
      preSelectedIds: memberships,
      isStillMeant: isUserThere(user.id),
      onDone: apply,
    });
  };

  return (
    <CustomUserListField
      title="Org"
      selectedText={orgFieldText(memberships, labels, slug)}
      onUserListFieldclicked={open}
      isDisabled={user.suborgs?.some(org => org.slug === dummyOrgSlug)}
      testID={`${testID}/ORG`}
    />
  );
};
