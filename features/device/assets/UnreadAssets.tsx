/*
 * Tells the user which of the two lists failed, naming the groups first and the sensors otherwise,
 * and offers a retry that fetches the merged list again.
 */
import { UnreadNotice } from '@/components/screen-state/UnreadNotice';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { MergedAssetListActions } from './actions';
import { selectAreGroupsUnread } from './selectors';

/** Shown in place of groups or sensors that could not be read. */
export const UnreadAssets = () => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  const what = useAppSelector(selectAreGroupsUnread) ? 'groups' : 'sensors';
  // Without a slug the press does nothing.
  const retry = () => slug && dispatch(MergedAssetListActions.assetListFetch(slug));
  return <UnreadNotice text={`The ${what} could not be loaded.`} onRetry={retry} />;
};
