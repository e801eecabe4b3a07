import { useEffect } from 'react';
import { Keyboard } from 'react-native';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSlugContext } from '@/core/contexts';
import { toast } from '@/core/feedback/toasts';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store';
import { CreatePowertrainActions, EditPowertrainActions } from '../cloud/actions';
import { PowertrainActions } from '../form/actions';
import { createPTRequestObj } from '../requests/createBody';
import { editPowertrainRequestObject } from '../requests/editBody';
import { selectPowertrainForm, selectPowertrainRequests } from '../selectors';
import type { PowertrainResponse } from '../types';

/** Checks the form and orders what it says; `record` is the saved powertrain that is edited. */
export const useSave = (record: PowertrainResponse | undefined) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();

  return () => {
    Keyboard.dismiss();
    dispatch(PowertrainActions.updateIsSavePressed());
    const form = selectPowertrainForm(store.getState());
    if (form.isError || !slug) return;
    if (form.mode !== 'edit' || !record) {
      dispatch(CreatePowertrainActions.createPowertrain({ slug, data: createPTRequestObj(form) }));
      return;
    }
    const data = editPowertrainRequestObject(form, record);
    const { powertrain_id: powertrainId } = record;
    if (data) dispatch(EditPowertrainActions.editPowertrain({ slug, powertrainId, data }));
    else dispatch(toast({ title: '', message: 'Powertrain is unchanged.', kind: 'info', timeoutMs: 2500 }));
  };
};

export const useLeaveOnceSaved = (leave: () => void) => {
  const dispatch = useAppDispatch();
  const latest = useLatestRef(leave);
  const isCreated = useAppSelector(state => selectPowertrainRequests(state).createPowertrain.status === 'SUCCESS');
  const isEdited = useAppSelector(state => selectPowertrainRequests(state).editPowertrain.status === 'SUCCESS');
  useEffect(() => {
    if (!isCreated && !isEdited) return;
    if (isCreated) dispatch(CreatePowertrainActions.createPowertrainReset());
    if (isEdited) dispatch(EditPowertrainActions.resetEditPowertrain());
    latest.current();
  }, [isCreated, isEdited, dispatch, latest]);
};
