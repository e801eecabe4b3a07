import { useState } from 'react';
import { VTHeader, VTSearchBar, VTSearchButton } from '@/components/component';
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
