import { useSlugContext } from '@/core/contexts';
import { removeNotRequiredKeys } from '@/core/records/profile';
import { useAppStore } from '@/core/store';
import { selectProfileDownload, ProfileUpdateActions } from '@/features/device/records/public';
import { selectWorkingCopy } from './selectors';

/** Sends the working copy to where its profile came from, with the saved profile that it differs from. */
export const useSaveSettings = () => {
  const store = useAppStore();
  const { slug } = useSlugContext();
  return () => {
    const settings = selectWorkingCopy(store.getState());
    const { profileUuid, profileDownload } = selectProfileDownload(store.getState());
    if (!slug || !settings || !profileUuid) return;
    const sent = removeNotRequiredKeys(settings);
    store.dispatch(ProfileUpdateActions.updateProfile(slug, sent, profileUuid, true, profileDownload));
  };
};
