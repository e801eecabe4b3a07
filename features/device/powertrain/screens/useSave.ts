/*
 * Turns a press of save into a create or edit request and closes the editor once that request
 * succeeds. The request statuses live in the store and are shared by all editors, so a local ref
 * records whether this one has sent anything. A success is first reset in the store and then, only
 * if the ref is set, followed by leave. The returned isSaving is true while either request is in
 * progress.
 */
import { useEffect, useRef } from 'react';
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

/**
 * Checks the form and orders what it says; `record` is the saved powertrain that is edited. Leaves once the cloud has
 * taken the order.
 */
export const useSave = (record: PowertrainResponse | undefined, leave: () => void) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();
  const latest = useLatestRef(leave);
  const { createPowertrain, editPowertrain } = useAppSelector(selectPowertrainRequests);
  const statuses = [createPowertrain.status, editPowertrain.status];
  const isTaken = statuses.includes('SUCCESS');
  // The answer to an editor that was left before it came must not close the next one.
  const hasSent = useRef(false);

  // Both requests are reset even when the success belongs to another editor. Otherwise isTaken
  // would stay true, and this effect wouldn't run again for the editor's own success.
  useEffect(() => {
    if (!isTaken) return;
    dispatch(CreatePowertrainActions.createPowertrainReset());
    dispatch(EditPowertrainActions.resetEditPowertrain());
    if (hasSent.current) latest.current();
  }, [isTaken, dispatch, latest]);

  const save = () => {
    Keyboard.dismiss();
    dispatch(PowertrainActions.updateIsSavePressed());
    // Read from the store after the dispatch above, because the form of the last render wouldn't
    // show what that press changed, such as isError.
    const form = selectPowertrainForm(store.getState());
    if (form.isError || !slug) return;
    // An edit without a record can't be compared with anything, so it goes the way of a new
    // powertrain.
    if (form.mode !== 'edit' || !record) {
      hasSent.current = true;
      dispatch(CreatePowertrainActions.createPowertrain({ slug, data: createPTRequestObj(form) }));
      return;
    }
    const data = editPowertrainRequestObject(form, record);
    const { powertrain_id: powertrainId } = record;
    // No body means that nothing differs from the record. hasSent then stays as it was, and the
    // editor remains open with a message.
    if (data) {
      hasSent.current = true;
      dispatch(EditPowertrainActions.editPowertrain({ slug, powertrainId, data, before: record }));
    } else dispatch(toast({ title: '', message: 'Powertrain is unchanged.', kind: 'info', timeoutMs: 2500 }));
  };
  return { save, isSaving: statuses.includes('PROGRESS') };
};
