// Sends the group's name and turns the outcome into what the dialog does next.
import { useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { DIALOG_CREATE_EDIT_GROUP_NAME, dismissDialog } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import {
  DeviceAndGroupListActions as Actions,
  isGroupThere,
  selectGroupEdits,
  selectPathNow,
} from '@/features/device/assets/public';

interface GroupNaming {
  isCreateGroup: boolean;
  currentFQDGPath?: string;
  onNameTaken: () => void;
}

export const useGroupNaming = ({ isCreateGroup, currentFQDGPath = '', onNameTaken }: GroupNaming) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();
  const { status, error } = useAppSelector(
    state => selectGroupEdits(state)[isCreateGroup ? 'createDeviceGroup' : 'editDeviceGroup'],
  );
  const tellTaken = useLatestRef(onNameTaken);
  // True while this dialog waits for its own answer. An outcome may be left from an earlier form.
  const isAwaited = useRef(false);

  useEffect(() => {
    if (!isAwaited.current || (status !== 'SUCCESS' && status !== 'ERROR')) return;
    isAwaited.current = false;
    const isTaken = status === 'ERROR' && error.includes(isCreateGroup ? '400' : 'already exists');
    if (isTaken) tellTaken.current();
    else if (status === 'SUCCESS' || isCreateGroup) dispatch(dismissDialog({ id: DIALOG_CREATE_EDIT_GROUP_NAME }));
    dispatch(isCreateGroup ? Actions.CreateGroupResetState() : Actions.editGroupResetState());
  }, [status, error, isCreateGroup, dispatch, tellTaken]);

  const isGone = useAppSelector(state => !isGroupThere(currentFQDGPath)(state));
  useEffect(() => {
    if (isGone) dispatch(dismissDialog({ id: DIALOG_CREATE_EDIT_GROUP_NAME }));
  }, [isGone, dispatch]);

  // Also lets go of an answer that is still awaited: the next dialog is about another group.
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
    const fq_dg_path = selectPathNow(store.getState(), currentFQDGPath);
    dispatch(
      isCreateGroup
        ? Actions.createGroup({ slug, name, fq_dg_path })
        : Actions.editGroup({ slug, data: { name }, fq_dg_path }),
    );
  };
  return { isSending: status === 'PROGRESS', send };
};
