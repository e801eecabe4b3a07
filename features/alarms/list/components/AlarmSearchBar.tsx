import { type RefObject, useCallback, useEffect, useRef } from 'react';
import { VTSearchBar } from '@/components/kit/VTSearch/VTSearchBar';
import { VTCollapsible } from '@/components/kit/VTCollapsible/VTCollapsible';
import { useLatestRef } from '@/components/hooks/useLatestRef';
import type { VTTextInputRef } from '@/components/kit/VTTextInput/VTTextInput';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { selectAlarmList } from '../../selectors';
import { AlarmsScreenTestIDs } from '../../testIds';
import { AlarmsListActions } from '../actions';

interface AlarmSearchBarProps {
  isSearchBarOpen: boolean;
  setIsSearchBarOpen: (isOpen: boolean) => void;
  searchBarTextInputRef: RefObject<VTTextInputRef | null>;
}

/** Narrows the list by name. However it closes, the whole list is back. */
export const AlarmSearchBar = (props: AlarmSearchBarProps) => {
  const { isSearchBarOpen, setIsSearchBarOpen, searchBarTextInputRef } = props;
  const dispatch = useAppDispatch();
  const isOpen = useLatestRef(isSearchBarOpen);
  const name = useAppSelector(state => selectAlarmList(state).alarmFilters.name);
  const searched = useRef(name);

  const search = useCallback(
    (text: string) => {
      if (searched.current === text) return;
      searched.current = text;
      dispatch(AlarmsListActions.modifyAlarmFilter('name', text));
      dispatch(AlarmsListActions.alarmListApplyFilter());
    },
    [dispatch],
  );
  useEffect(() => {
    if (!isSearchBarOpen) search('');
  }, [isSearchBarOpen, search]);

  // The text in the store was changed elsewhere, by a sidebar entry or another organisation: that ends the search.
  useEffect(() => {
    if (searched.current === name) return;
    searched.current = name;
    setIsSearchBarOpen(false);
  }, [name, setIsSearchBarOpen]);

  // The field forgets its text when the list goes to load other alarms.
  useEffect(() => () => setIsSearchBarOpen(false), [setIsSearchBarOpen]);

  const clear = () => {
    searchBarTextInputRef.current?.textInput?.clear();
    search('');
    setTimeout(() => setIsSearchBarOpen(false), expandCollapseAnimationDuration);
  };
  return (
    <VTCollapsible isOpen={isSearchBarOpen}>
      <VTSearchBar
        // The bar reports its text with a delay, which may fall due after the search was closed.
        onChangeText={text => isOpen.current && search(text)}
        onClearPress={clear}
        textInputRef={searchBarTextInputRef}
        testID={AlarmsScreenTestIDs.SEARCH_BAR}
      />
    </VTCollapsible>
  );
};
