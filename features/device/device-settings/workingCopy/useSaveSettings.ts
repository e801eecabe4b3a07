import { useSlugContext } from '@/core/contexts';
import { removeNotRequiredKeys } from '@/core/records/profile';
import { useAppStore } from '@/core/store';
import { selectProfileDownload, ProfileUpdateActions } from '@/features/device/records/public';
import { selectSensorSettings } from './selectors';

/** Sends the working copy to where its profile came from, with the saved profile that it differs from. */
export const useSaveSettings = () => {
  const store = useAppStore();
  const { slug } = useSlugContext();
  return () => {
    const { newSettings: settings, copied } = selectSensorSettings(store.getState());
    const { profileUuid } = selectProfileDownload(store.getState());
    if (!slug || !settings || !copied || !profileUuid) return;
    const sent = removeNotRequiredKeys(settings);
    store.dispatch(ProfileUpdateActions.updateProfile(slug, sent, profileUuid, true, copied));
  };
};
