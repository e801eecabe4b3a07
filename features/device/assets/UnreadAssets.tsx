import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { MergedAssetListActions } from './actions';
import { selectAreGroupsUnread } from './selectors';

/** Stands where groups or sensors are missing because they could not be read. */
export const UnreadAssets = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const what = useAppSelector(selectAreGroupsUnread) ? 'groups' : 'sensors';
  const retry = () => slug && dispatch(MergedAssetListActions.assetListFetch(slug));
  return <UnreadNotice text={`The ${what} could not be loaded.`} onRetry={retry} />;
};
