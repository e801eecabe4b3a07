import { useCallback, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { MergedAssetListActions, selectAssetSearchText } from '@/features/device/assets/public';

export const useAssetSearch = (isFocused: boolean, scrollToTop: () => void) => {
  const dispatch = useAppDispatch();
  const { slug } = useSlugContext();
  // Open for one organisation: a switch ends the search.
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

  // However the search ends: a text without its bar would hide rows, and nobody could tell why.
  const hasLeftOver = useAppSelector(state => selectAssetSearchText(state) !== '') && !isOpen;
  useEffect(() => {
    if (hasLeftOver) setText('');
  }, [hasLeftOver, setText]);

  // Only the search's own keyboard: the screen that opens may have a field in focus already.
  useEffect(() => {
    if (isOpen && !isFocused) Keyboard.dismiss();
  }, [isOpen, isFocused]);

  return { isOpen, open, lookFor, close };
};
