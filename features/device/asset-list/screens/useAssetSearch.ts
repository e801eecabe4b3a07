import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { MergedAssetListActions, selectAssetSearchText } from '@/features/device/assets/public';

export const useAssetSearch = (isFocused: boolean, scrollToTop: () => void) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  // The organisation that the search was opened in: a switch to another one ends it.
  const [openFor, setOpenFor] = useState<{ slug?: string }>();
  const isOpen = openFor !== undefined && openFor.slug === slug;
  const open = useCallback(() => setOpenFor({ slug }), [slug]);
  const setText = useCallback(
    (text: string) => void dispatch(MergedAssetListActions.assetListSetSearchText(text)),
    [dispatch],
  );
  const lookFor = useCallback(
    (text: string) => {
      scrollToTop();
      setText(text);
    },
    [scrollToTop, setText],
  );
  const close = useCallback(() => setOpenFor(undefined), []);

  // Clear the text however the search has ended: without its bar nobody could tell why rows are missing.
  const hasLeftOver = useAppSelector(state => selectAssetSearchText(state) !== '') && !isOpen;
  useEffect(() => {
    if (hasLeftOver) setText('');
  }, [hasLeftOver, setText]);

  // Closes the keyboard only if the search has opened it: the next screen may have focused a field of its own already.
  useEffect(() => {
    if (isOpen && !isFocused) Keyboard.dismiss();
  }, [isOpen, isFocused]);

  return { isOpen, open, lookFor, close };
};
