import { VTButton } from '@/components/kit/VTButton/VTButton';
import { useIsRunning } from '@/components/hooks/useIsRunning';
import { UPLOAD_DEVICE_PROFILE_PROCESS_ID } from '@/core/feedback/progress';
import { useAppSelector } from '@/core/store';
import { selectIsSaved } from '../workingCopy/selectors';
import { useMayUpdateProfile } from './rights';
import { pageStyles } from './styles';

/** Takes presses while there is something to save, and only from those who may. */
export const SaveButton = ({ onPress, testID }: { onPress: () => void; testID?: string }) => {
  const mayUpdate = useMayUpdateProfile();
  const isSaved = useAppSelector(selectIsSaved);
  const isSaving = useIsRunning(UPLOAD_DEVICE_PROFILE_PROCESS_ID);
  return (
    <VTButton
      onPress={onPress}
      disabled={!mayUpdate || isSaved}
      loading={isSaving}
      style={pageStyles.save}
      testID={testID}
    >
      Save
    </VTButton>
  );
};
