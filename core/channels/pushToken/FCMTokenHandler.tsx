import { memo, useEffect } from 'react';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import { addFCMTokenAction } from './actions';

/** Draws nothing: has the phone registered for the pushes of the current organisation. */
export const FCMTokenHandler = memo(() => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (slug) dispatch(addFCMTokenAction({ slug }));
  }, [slug, dispatch]);
  return null;
});
