// Sends the group's name and turns the outcome into what the dialog does next.
import { useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { DIALOG_CREATE_EDIT_GROUP_NAME, dismissDialog } from '@/core/feedback/dialogs';
import { toast } from '@/core/feedback/toasts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import {
  DeviceAndGroupListActions as Actions,
  type GroupNamingState,
  selectGroupEdits,
} from '@/features/device/assets/public';

interface GroupNaming {
  isCreateGroup: boolean;
  currentFQDGPath?: string;
  onNameTaken: () => void;
}

export const useGroupNaming = ({ isCreateGroup, currentFQDGPath = '', onNameTaken }: GroupNaming) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const outcome: GroupNamingState = useAppSelector(
    state => selectGroupEdits(state)[isCreateGroup ? 'createDeviceGroup' : 'editDeviceGroup'],
  );
  const tellTaken = useLatestRef(onNameTaken);
  // True while this dialog waits for its own answer. Others may belong to an earlier dialog that was closed.
  const isAwaited = useRef(false);

  useEffect(() => {
    const { status, error } = outcome;
    if (!isAwaited.current || (status !== 'SUCCESS' && status !== 'ERROR')) return;
    isAwaited.current = false;
    const close = () => dispatch(dismissDialog({ id: DIALOG_CREATE_EDIT_GROUP_NAME }));
    const isTaken = status === 'ERROR' && error.includes(isCreateGroup ? '400' : 'already exists');
    if (isTaken) tellTaken.current();
    else {
      if (status === 'SUCCESS' || isCreateGroup) close();
      if (status === 'ERROR') dispatch(toast({ title: 'Error', message: error, kind: 'error' }));
    }
    dispatch(isCreateGroup ? Actions.CreateGroupResetState() : Actions.editGroupResetState());
  }, [outcome, isCreateGroup, dispatch, tellTaken]);

  useEffect(
    () => () => {
      dispatch(Actions.CreateGroupResetState());
      dispatch(Actions.editGroupResetState());
    },
    [dispatch],
  );

  const send = (name: string) => {
    if (!slug) return;
    isAwaited.current = true;
    dispatch(
      isCreateGroup
        ? Actions.createGroup({ slug, name, fq_dg_path: currentFQDGPath })
        : Actions.editGroup({ slug, data: { name }, fq_dg_path: currentFQDGPath }),
    );
  };
  return { isSending: outcome.status === 'PROGRESS', send };
};
