import { DIALOG_ACCELEROMETER_SETTINGS, showDialog } from '@/core/feedback/dialogs';
import { useAppStore } from '@/core/store';
import { selectAccelerometer } from '../workingCopy/selectors';
import { useSaveSettings } from '../workingCopy/useSaveSettings';
import { isAnyRateOn } from './odrRows';

/** An accelerometer that measures at no rate isn't saved. */
export const useSaveWithRate = () => {
  const store = useAppStore();
  const save = useSaveSettings();
  const warn = () =>
    store.dispatch(
      showDialog({
        id: DIALOG_ACCELEROMETER_SETTINGS,
        title: 'Warning',
        message: 'Select atleast 3200 ODR',
        buttons: [{ text: 'Ok', onPress: () => {} }],
      }),
    );
  return () => {
    if (isAnyRateOn(selectAccelerometer(store.getState())?.config.datapoints ?? [])) save();
    else warn();
  };
};
