import { useState } from 'react';
import { VTMenu } from '@/components/kit/VTMenu/VTMenu';
import { useSlugContext } from '@/core/contexts';
import {
  DIALOG_USER_MGMT_BLOCK_USER,
  DIALOG_USER_MGMT_DELETE_USER,
  DIALOG_USER_MGMT_UNBLOCK_USER,
  showDialog,
} from '@/core/feedback/dialogs';
import type { StoreAction } from '@/core/reducer';
import { useAppDispatch } from '@/core/store';
import { isUserThere } from '../../selectors';
import type { OrgUserRecord } from '../../types';
import { nameOf, nameOfKnown } from '../nameOf';
import { BlockUserActions, RemoveUserActions, ResendUserInviteActions } from '../actions';

const questions = {
  Block: { id: DIALOG_USER_MGMT_BLOCK_USER, message: 'Are you sure you want to block the user?' },
  Unblock: { id: DIALOG_USER_MGMT_UNBLOCK_USER, message: 'Are you sure you want to unblock the user?' },
  Delete: { id: DIALOG_USER_MGMT_DELETE_USER, message: 'Are you sure you want to delete the user?' },
};

export const UserMenu = ({ user, testID }: { user: OrgUserRecord; testID: string }) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const { id, role_id, first_name, last_name, email } = user;
  // By its id: the list draws another user in the same row.
  const [openFor, setOpenFor] = useState<string>();

  const asking = (title: keyof typeof questions, act: (slug: string) => StoreAction) => ({
    title,
    onPress: () =>
      dispatch(
        showDialog({
          id: questions[title].id,
          title: 'Confirmation',
          message: `${questions[title].message}\n\n${nameOf(user)}`,
          messageNow: state => `${questions[title].message}\n\n${nameOfKnown(id)(state) ?? nameOf(user)}`,
          isStillMeant: isUserThere(id),
          buttons: [
            { text: 'Yes', onPress: () => slug && dispatch(act(slug)) },
            { text: 'Cancel', onPress: () => undefined },
          ],
        }),
      ),
  });
  const resend = () =>
    slug &&
    dispatch(ResendUserInviteActions.resendUserInvite({ slug, reqBody: { role_id, first_name, last_name, email } }));

  const items = [
    user.blocked
      ? asking('Unblock', org => BlockUserActions.unblockUser({ slug: org, userId: id }))
      : asking('Block', org => BlockUserActions.blockUser({ slug: org, userId: id })),
    asking('Delete', org => RemoveUserActions.removeUser({ slug: org, id })),
    ...(user.status?.invite_accepted ? [] : [{ title: 'Resend Invite', onPress: resend }]),
  ];
  return (
    <VTMenu
      visible={openFor === id}
      onDismiss={() => setOpenFor(undefined)}
      showMenu={() => setOpenFor(id)}
      items={items}
      testID={`${testID}/MENU`}
    />
  );
};
