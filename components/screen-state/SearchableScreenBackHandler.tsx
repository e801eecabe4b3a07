// On a screen with a search bar the hardware back key closes the search before it leaves the screen.
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { BackHandler } from 'react-native';
import { VTBugsnag } from '@/core/logging/bugsnag';

export type SearchableScreenBackHandlerProps = {
  navigation?: { goBack: () => void };
  onBackAction?: () => void;
  isSearchBarOpen: boolean;
  onSearchClearPress: () => void;
};

export const SearchableScreenBackHandler = (props: SearchableScreenBackHandlerProps) => {
  const { isSearchBarOpen } = props;
  const latest = useRef(props);
  latest.current = props;

  useFocusEffect(
    useCallback(() => {
      const goBack = () => {
        const { navigation, onBackAction, onSearchClearPress } = latest.current;
        if (isSearchBarOpen) onSearchClearPress();
        else if (onBackAction) onBackAction();
        else if (navigation) navigation.goBack();
        else VTBugsnag.notify('no back action specified in SearchableScreenBackHandler!');
        return true;
      };
      const subscription = BackHandler.addEventListener('hardwareBackPress', goBack);
      return () => subscription.remove();
    }, [isSearchBarOpen]),
  );
  return null;
};
