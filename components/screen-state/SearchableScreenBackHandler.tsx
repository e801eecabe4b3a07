// On a screen with a search bar the hardware back key closes the search before it leaves the screen.
import { useEffect } from 'react';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { listenToBackKey } from '@/core/phone/backKey';

export type SearchableScreenBackHandlerProps = {
  navigation?: { goBack: () => void };
  onBackAction?: () => void;
  isSearchBarOpen: boolean;
  onSearchClearPress: () => void;
};

export const SearchableScreenBackHandler = (props: SearchableScreenBackHandlerProps) => {
  const { isSearchBarOpen } = props;
  const latest = useLatestRef(props);
  const isFocused = useSafeIsFocused();

  useEffect(() => {
    if (!isFocused) return;
    return listenToBackKey(() => {
      const { navigation, onBackAction, onSearchClearPress } = latest.current;
      if (isSearchBarOpen) onSearchClearPress();
      else if (onBackAction) onBackAction();
      else if (navigation) navigation.goBack();
      else VTBugsnag.notify('no back action specified in SearchableScreenBackHandler!');
      return true;
    });
  }, [isFocused, isSearchBarOpen, latest]);
  return null;
};
