import { useSlugContext } from '@/core/contexts';
import { removeNotRequiredKeys } from '@/core/records/profile';
import { useAppStore } from '@/core/store';
import { selectProfileDownload, ProfileUpdateActions } from '@/features/device/records/public';
import { selectWorkingCopy } from './selectors';

/** Sends the whole working copy to where its profile came from. */
export const useSaveSettings = () => {
  const store = useAppStore();
  const { slug } = useSlugContext();
  return () => {
    const settings = selectWorkingCopy(store.getState());
    const { profileUuid } = selectProfileDownload(store.getState());
    if (slug && settings && profileUuid)
      store.dispatch(ProfileUpdateActions.updateProfile(slug, removeNotRequiredKeys(settings), profileUuid, true));
  };
};
