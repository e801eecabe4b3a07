/*
 * Returns the handler for the schedule page's save button. It saves at once, asks first if the
 * settings would drain the battery, or does nothing if they can't be saved as they are.
 */
import { DIALOG_SAME_AS_POWER_IN_PROFILE, showDialog } from '@/core/feedback/dialogs';
import { useAppStore } from '@/core/store';
import { selectWorkingCopy } from '../workingCopy/selectors';
import { useSaveSettings } from '../workingCopy/useSaveSettings';
import { drainsBattery, lacksLoggingHours } from './rules';

/** Asks first when sensors on battery are to work as on external power. */
export const useSaveSchedule = () => {
  const store = useAppStore();
  const save = useSaveSettings();
  const confirm = () =>
    store.dispatch(
      showDialog({
        id: DIALOG_SAME_AS_POWER_IN_PROFILE,
        title: 'Confirmation',
        message:
          '"Same as Power" settings on Battery is going to drain the battery faster. Press "Save" if you still want to continue or "Cancel" to discard the changes.',
        buttons: [
          { text: 'Save', onPress: save },
          { text: 'Cancel', onPress: () => {} },
        ],
      }),
    );
  return () => {
    // Read on press, so the check applies to the latest working copy and the page needn't
    // subscribe to it.
    const settings = selectWorkingCopy(store.getState());
    // Missing logging hours are checked before the battery question, so nobody is asked to confirm
    // something that would not be saved.
    if (!settings || lacksLoggingHours(settings)) return;
    if (drainsBattery(settings)) confirm();
    else save();
  };
};
