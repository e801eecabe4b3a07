import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { Sample } from '@/components/showroom/Sample';
import { type DialogRecord, showDialog } from '@/core/feedback/dialogs';
import { removeProgressFor, showProgressFor } from '@/core/feedback/progress';
import { closeAllToasts, showToast, type ToastVariant } from '@/core/feedback/toasts';
import { useAppDispatch } from '@/core/store';

const toasts: [ToastVariant, string, string][] = [
  ['success', 'Success', 'Sensor added successfully'],
  ['error', 'Error', 'Failed to move the group. A group of the same name exists in the place that was chosen.'],
  ['info', 'PDF download started', 'You may continue using the app while the PDF is being downloaded.'],
  ['message', 'Vibration is high', 'Pump 3, drive end'],
];

const nothing = () => undefined;
const dialogs: DialogRecord[] = [
  {
    id: 'QUESTION',
    title: 'Delete group',
    message: 'Its sensors move to the group above.',
    buttons: [
      { text: 'Cancel', onPress: nothing },
      { text: 'Delete', onPress: nothing, icon: { type: 'Feather', name: 'trash-2' } },
    ],
  },
  {
    id: 'CHOICES',
    title: 'Bluetooth is off',
    message: 'The sensor can only be reached over Bluetooth.',
    isDismissible: true,
    forceButtonsInColumn: true,
    buttons: ['Switch it on', 'Open the settings', 'Go on without'].map(text => ({ text, onPress: nothing })),
  },
  {
    id: 'RULES',
    message: 'Keep the sensor away from the coupling, and tighten its screw by hand before the wrench is used. '.repeat(
      20,
    ),
    buttons: [{ text: 'Agreed', onPress: nothing }],
  },
  {
    id: 'CONTENT',
    title: 'Rename sensor',
    isDismissible: true,
    customComponentJSXElement: (
      <VTView style={{ width: 280, padding: 20 }}>
        <VTTextInput label="Name" defaultValue="Pump 3" />
      </VTView>
    ),
  },
];

const waitMs = 2000;

export const FeedbackPage = () => {
  const dispatch = useAppDispatch();
  const wait = () => {
    dispatch(showProgressFor('SHOWROOM'));
    setTimeout(() => dispatch(removeProgressFor('SHOWROOM')), waitMs);
  };
  return (
    <>
      <Sample title="Toasts" isRow>
        {toasts.map(([variant, title, message]) => (
          <VTButton
            key={variant}
            onPress={() => dispatch(showToast(title, message, variant))}
            testID={`SHOWROOM/TOAST/${variant}`}
          >
            {variant}
          </VTButton>
        ))}
        <VTButton onPress={() => dispatch(closeAllToasts())}>close all</VTButton>
      </Sample>
      <Sample title="Dialogs" isRow>
        {dialogs.map(dialog => (
          <VTButton
            key={dialog.id}
            onPress={() => dispatch(showDialog(dialog))}
            testID={`SHOWROOM/DIALOG/${dialog.id}`}
          >
            {dialog.title ?? 'Long rules'}
          </VTButton>
        ))}
      </Sample>
      <Sample title="The app waits" isRow>
        <VTButton onPress={wait} testID="SHOWROOM/WAIT">
          Wait
        </VTButton>
      </Sample>
    </>
  );
};
