// What a press on a status button does with the selected alarms.
import { useSlugContext } from '@/core/contexts';
import { DIALOG_ALARM_STATUS_DETAILS, type DialogRecord, showDialog } from '@/core/feedback/dialogs';
import { toast, TOAST_ALARM_STATUS_CHANGE_WARNING } from '@/core/feedback/toasts';
import {
  type AlarmRecord,
  type AlarmStatus,
  allowedStatusToNewTransition,
  displayableAlarmStatusFullNameMap,
} from '@/core/records/alarm';
import { useAppDispatch, useAppStore } from '@/core/store';
import { selectStatusUpdate } from '../selectors';
import { type AlarmStatusChange, UpdateAlarmsStatusActions } from './marking';
import { EnterReasonDialog } from './dialogs/EnterReasonDialog';
import { ReviewToNewAnalystNotesDialog } from './dialogs/ReviewToNewAnalystNotesDialog';

const idsOf = (alarms: readonly AlarmRecord[]) => alarms.map(({ alarm_id }) => alarm_id);

/**
 * `count` only chooses between "alarm is" and "alarms are".
 */
const notInReview = (count: number) =>
  toast({
    title: 'Warning',
    message: `Not allowed since selected alarm${count > 1 ? 's are' : ' is'} not in the Review / New state`,
    kind: 'info',
    id: TOAST_ALARM_STATUS_CHANGE_WARNING,
  });

/**
 * Returns the function to call with the pressed status. NEW leads to the analyst's dialog, FIXED
 * and FALSE to the one that asks for a reason, and any other status is sent at once. All of these
 * end in `update`.
 */
export const useStatusMark = (selected: readonly AlarmRecord[]) => {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const { slug } = useSlugContext();

  // Without a slug or without ids it does nothing, so callers needn't check. That covers a press
  // on a status which all selected alarms already have.
  const update = (alarmStatus: AlarmStatus, alarmIds: readonly number[], texts: Partial<AlarmStatusChange> = {}) => {
    if (!slug || alarmIds.length === 0) return;
    const toastDisplayableAlarmState = displayableAlarmStatusFullNameMap[alarmStatus];
    const change = { slug, alarmStatus, alarmIds, toastDisplayableAlarmState, ...texts };
    dispatch(UpdateAlarmsStatusActions.updateAlarmStatus(change));
  };
  /** What was written for these alarms before, if the cloud has refused it. */
  const refusedFor = (alarmStatus: AlarmStatus, alarmIds: readonly number[]) => {
    // Read from the store at the moment of the press; a subscription would rerender for a value
    // that only matters when a dialog opens.
    const { unfinished } = selectStatusUpdate(store.getState());
    // Also returns when nothing is unfinished, because a missing `alarmStatus` never equals the
    // one asked for. The next line relies on that.
    if (unfinished?.slug !== slug || unfinished?.alarmStatus !== alarmStatus) return undefined;
    // Each alarm must have been part of the earlier request, though not the other way round: texts
    // written for 1 and 2 return for 1 alone, but not for 1 and 3.
    return alarmIds.every(id => unfinished.alarmIds.includes(id)) ? unfinished : undefined;
  };
  // Both dialogs share one id, which is also the id they dismiss themselves by.
  const ask = (customComponentJSXElement: DialogRecord['customComponentJSXElement']) =>
    dispatch(showDialog({ id: DIALOG_ALARM_STATUS_DETAILS, isDismissible: true, customComponentJSXElement }));

  const release = () => {
    // Decides whether to open the dialog and which refused texts fit. The dialog gets the whole
    // selection nonetheless, so that it can name the alarms it leaves out.
    const targets = idsOf(selected.filter(({ status }) => allowedStatusToNewTransition.includes(status)));
    if (targets.length === 0) return void dispatch(notInReview(selected.length));
    ask(
      <ReviewToNewAnalystNotesDialog
        status="NEW"
        allSelectedAlarmsList={selected}
        refused={refusedFor('NEW', targets)}
        onSavePress={([analystDiagnosis, analystRecommendation, analystNotes], alarmIds) =>
          update('NEW', alarmIds, { analystDiagnosis, analystRecommendation, analystNotes })
        }
      />,
    );
  };

  return (status: AlarmStatus) => {
    if (status === 'NEW') return release();
    // Alarms that already have the status are left out: of one FIXED and one NEW alarm, a press on
    // FIXED asks about the second only.
    const alarms = selected.filter(alarm => alarm.status !== status);
    const targets = idsOf(alarms);
    if (status !== 'FIXED' && status !== 'FALSE') return update(status, targets);
    ask(
      <EnterReasonDialog
        status={status}
        alarms={alarms}
        refusedReason={refusedFor(status, targets)?.repairSummary}
        onSavePress={(repairSummary, alarmIds) => update(status, alarmIds, { repairSummary })}
      />,
    );
  };
};
