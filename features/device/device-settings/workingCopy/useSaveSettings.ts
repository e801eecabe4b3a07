import { useSlugContext } from '@/core/contexts';
import { removeNotRequiredKeys } from '@/core/records/profile';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectProfileDownload } from '../profiles/selectors';
import { ProfileUpdateActions } from '../profileUpdate/actions';
import { selectWorkingCopy } from './selectors';

/** Sends the whole working copy to where its profile came from. */
export const useSaveSettings = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const settings = useAppSelector(selectWorkingCopy);
  const uuid = useAppSelector(state => selectProfileDownload(state).profileUuid);
  return () => {
    if (slug && settings && uuid)
      dispatch(ProfileUpdateActions.updateProfile(slug, removeNotRequiredKeys(settings), uuid, true));
  };
};
