// The header of a list that can be searched: the search bar takes its place while it is open.
import type { ReactNode } from 'react';
import { useSearchBar } from '@/components/hooks/useSearchBar';
import { VTHeader, type VTHeaderProps } from '@/components/kit/VTHeader/VTHeader';
import { VTSearchBar } from '@/components/kit/VTSearch/VTSearchBar';
import { SearchableScreenBackHandler } from './SearchableScreenBackHandler';

type SearchableHeaderProps = Omit<VTHeaderProps, 'children' | 'navigation'> & {
  navigation: { goBack: () => void; toggleDrawer?: () => void };
  search: (text: string) => void;
  searchBarTestID: string;
  // The buttons at the right; one of them opens the search.
  children: (openSearch: () => void) => ReactNode;
};

export const SearchableHeader = ({ search, searchBarTestID, children, ...header }: SearchableHeaderProps) => {
  const searchBar = useSearchBar(search);
  return (
    <>
      <SearchableScreenBackHandler
        navigation={header.navigation}
        isSearchBarOpen={searchBar.isOpen}
        onSearchClearPress={searchBar.close}
      />
      {searchBar.isOpen ? (
        <VTSearchBar inAppHeader onChangeText={search} onClearPress={searchBar.close} testID={searchBarTestID} />
      ) : (
        <VTHeader {...header}>{children(searchBar.open)}</VTHeader>
      )}
    </>
  );
};
