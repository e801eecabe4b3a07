// The way from the answer to a pressed card: to its value, its chart or its analysis.
import { type Dispatch, type RefObject, type SetStateAction, useEffect, useRef } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useUnsavedWork } from '@/components/hooks/useUnsavedWork';
import { VANavigationSource } from '@/core/config/enums';
import { DIALOG_LIVE_TO_VA_TIMER, dismissDialog, showDialog } from '@/core/feedback/dialogs';
import { GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID, removeProgressFor } from '@/core/feedback/progress';
import type { ScreenProps } from '@/core/navigation';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { VANavigationParams } from '@/features/workflow/va/public';
import { defaultValueToIgnore } from '../polling/constants';
import type { PollingHandler } from '../polling/SingleValueSensorPollingHandler';
import { LiveToVAProgressDialog, type ProgressDialogHandle } from '../progress/LiveToVAProgressDialog';
import type { SingleValueSensorData } from '../reading/actions';
import type { PrepareLive2VAState } from '../reading/reducer';
import { selectPrepareLive2VA } from '../selectors';
import type { SensorListItem } from './extractSensorListFromProfile';

/**
 * The refs and the setter belong to SensorListScreen; this component only reads or calls them, and
 * so shares the pressed card and the polling handler with the screen.
 */
interface ReadOutcomeProps extends Pick<ScreenProps<'SensorListOscScreen'>, 'navigation'> {
  pressed: RefObject<SensorListItem | undefined>;
  polling: RefObject<PollingHandler | null>;
  setCards: Dispatch<SetStateAction<SensorListItem[]>>;
}

/**
 * Builds the function that turns one state of the read into its effect on the screen. The ref to
 * the progress dialog is kept here, because the dialog is opened at one status and its steps are
 * marked at later ones.
 */
const useFollowing = ({ navigation, pressed, polling, setCards }: ReadOutcomeProps) => {
  const dispatch = useAppDispatch();
  const progress = useRef<ProgressDialogHandle>(null);

  const showValue = (single: SingleValueSensorData) => {
    const { sensorDpid, value, timestamp } = single;
    // A missing or ignored value leaves the card with its last reading and time. Other cards keep
    // their object, so the memo in SensorCard can skip them.
    if (value !== undefined && value !== defaultValueToIgnore)
      setCards(all =>
        all.map(card => (card.selected_sensor_dpid === sensorDpid ? { ...card, value, timestamp } : card)),
      );
    // Asks the card as it was when pressed, and goes on even if the value was skipped above. A
    // single read of an unpolled card ends here; for a polled one the handler gets every answer.
    if (!pressed.current?.isPolling) return;
    polling.current?.setIsSensorDataReadSuccess(true);
    polling.current?.onSensorDataReceived(navigation, single, pressed.current);
  };

  // The flag is passed at both levels of the parameters. The start action was already sent by
  // prepareAnalysis, so the screens are told that the controller is set up. The time as key makes
  // each opening a distinct one.
  const openAnalysis = (vaNavigationParams: VANavigationParams) => {
    const isVAMasterControllerAlreadyInited = true;
    navigation.navigate('GlobalWorkflowStack', {
      screen: 'VAStackScreen',
      params: {
        isVAMasterControllerAlreadyInited,
        key: Date.now(),
        screen: 'VALoadingParamsScreen',
        params: { source: VANavigationSource.LIVE_MODE, isVAMasterControllerAlreadyInited, vaNavigationParams },
      },
    });
  };

  return (read: PrepareLive2VAState) => {
    const { status, stepId, vaNavigationParams, singleValueSensorData, live2VAProgressDialogSteps: steps } = read;
    // The dialog stays open only through these two statuses. Any other one dismisses it before its
    // own branch runs, so it is already told to close when the analysis opens.
    if (status !== 'PROGRESS' && status !== 'BULK_FETCH_STEP_DONE')
      dispatch(dismissDialog({ id: DIALOG_LIVE_TO_VA_TIMER }));
    if (status === 'PROGRESS') {
      const customComponentJSXElement = <LiveToVAProgressDialog ref={progress} initialStepsState={steps} />;
      dispatch(showDialog({ id: DIALOG_LIVE_TO_VA_TIMER, customComponentJSXElement }));
    } else if (status === 'BULK_FETCH_STEP_DONE' && stepId !== undefined) {
      progress.current?.markStepAsDone(stepId);
    } else if (status === 'BULK_FETCH_STEP_FAILED' && stepId !== undefined) {
      progress.current?.markStepAsFailed(stepId);
    } else if (status === 'ALL_BULK_FETCH_SUCCESS' && vaNavigationParams) {
      openAnalysis(vaNavigationParams);
    } else if (status === 'SINGLE_VALUE_FETCH_SUCCESS' && singleValueSensorData) {
      showValue(singleValueSensorData);
    } else if (status === 'FETCH_ERROR') {
      // A failed read must also take away the progress that startPolling showed, as readCardValue
      // removes it only after a successful read.
      polling.current?.setIsSensorDataReadSuccess(false);
      dispatch(removeProgressFor(GET_SINGLE_VALUE_SENSOR_DATA_PROCESS_ID));
    }
  };
};

/** Draws nothing, so that no step of a read draws the whole screen anew. */
export const ReadOutcome = (props: ReadOutcomeProps) => {
  const read = useAppSelector(selectPrepareLive2VA);
  const follow = useFollowing(props);
  // Holds the newest closure, so the effect below sees the current props and state without listing
  // them as dependencies.
  const latest = useLatestRef(() => follow(read));
  const { status, stepId, singleValueSensorData } = read;
  // The work counts as unsaved exactly while recordings are being fetched.
  useUnsavedWork(status === 'PROGRESS' || status === 'BULK_FETCH_STEP_DONE');
  // The status alone isn't enough: when step 1 and then step 2 are done, it stays
  // 'BULK_FETCH_STEP_DONE' and only stepId changes. In the same way a new value object runs the
  // effect again while the status stays at success.
  useEffect(() => latest.current(), [status, stepId, singleValueSensorData, latest]);
  return null;
};
