/*
 * Offers sharing and diagnosis for the selected event, and draws nothing when the source is
 * offline. The share press goes straight back to the parent, while the diagnosis press dispatches
 * a dialog to the store with the event and device ids from the settings.
 */
import { VTTooltipButton } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { pictures } from '@/assets/pictures';
import { Colors } from '@/components/theme/Colors';
import { DIALOG_VA_DIAGNOSIS, showDialog } from '@/core/feedback/dialogs';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { AlarmAndVADiagnosisDialog } from '@/features/diagnosis/views';
import { getVAMasterControllerState } from '../selectors';
import { isOffline } from '../vaSource';

/** Shares the view, and shows what is known about the chosen event. A reading that never reached the cloud has neither. */
export const DetailButtons = ({ share, testID }: { share: () => void; testID: string }) => {
  const dispatch = useAppDispatch();
  const { vaSource, trendlineState, qSettings } = useAppSelector(getVAMasterControllerState);
  // This return comes after both hooks, so React sees the same hooks in each render when the
  // source changes between offline and online.
  if (isOffline(vaSource)) return null;
  const { eventID, deviceID } = qSettings.selectedEvent;
  // The ids are fixed in the element at the moment of the press. An open dialog keeps its event
  // even if another one is selected later.
  const diagnose = () =>
    dispatch(
      showDialog({
        id: DIALOG_VA_DIAGNOSIS,
        customComponentJSXElement: (
          <AlarmAndVADiagnosisDialog selectedDiagnosis="va" alarmOrEventId={eventID} deviceID={deviceID} />
        ),
        isDismissible: true,
      }),
    );
  // Diagnosis waits for exactly "SUCCESS", so it is also disabled during "UPDATING", while old
  // data is still on screen. Sharing has no such condition.
  return (
    <>
      <VTTooltipButton
        tooltip="Share bookmark"
        iconButtonProps={{ iconType: 'SimpleLineIcons', iconName: 'share', iconColor: Colors.primaryVariant }}
        size={22}
        onPress={share}
        testID={`${testID}/BTN_SHARE`}
      />
      <VTTooltipButton
        tooltip="Show Diagnosis"
        imageButtonProps={{ imageSource: pictures.diagnosis }}
        disabled={trendlineState.status !== 'SUCCESS'}
        onPress={diagnose}
        testID={`${testID}/BTN_DIAGNOSIS`}
      />
    </>
  );
};
