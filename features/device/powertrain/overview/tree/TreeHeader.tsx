/*
 * Switches the top of the tree between a title with a search button and a search bar; the text
 * typed goes straight to the search function passed in and isn't kept here.
 */
import { useState } from 'react';
import { VTHeader } from '@/components/kit/VTHeader/VTHeader';
import { VTSearchBar } from '@/components/kit/VTSearch/VTSearchBar';
import { VTSearchButton } from '@/components/kit/VTSearch/VTSearchButton';
import { PowertrainsScreenTestIDs } from '../testIds';

interface TreeHeaderProps {
  close: () => void;
  search: (text: string) => void;
}

export const TreeHeader = ({ close, search }: TreeHeaderProps) => {
  const [isSearching, setIsSearching] = useState(false);
  if (!isSearching)
    return (
      <VTHeader navTitle="Select Powertrain" onBackClicked={close} testID={PowertrainsScreenTestIDs.BTN_CLOSE_TREE}>
        <VTSearchButton onSearchPress={() => setIsSearching(true)} testID={PowertrainsScreenTestIDs.BTN_SEARCH} />
      </VTHeader>
    );
  // Tells the search first: hiding the bar alone would leave the list as the last text made it.
  const endSearch = () => {
    search('');
    setIsSearching(false);
  };
  return (
    <VTSearchBar
      inAppHeader
      onChangeText={search}
      onClearPress={endSearch}
      testID={PowertrainsScreenTestIDs.SEARCH_BAR}
    />
  );
};
