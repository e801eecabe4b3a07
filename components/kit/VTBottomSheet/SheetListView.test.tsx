import { render, screen } from '@testing-library/react-native';
import { PaperProvider } from 'react-native-paper';
import { SheetListView } from './SheetListView';

jest.mock('@gorhom/bottom-sheet', () => ({ BottomSheetFlatList: require('react-native').FlatList }));

test('an empty list shows a spinner while its sheet is up; below the edge none turns unseen', () => {
  const list = (isDown: boolean) => (
    <SheetListView list={{ data: [], renderItem: () => null }} listRef={{ current: null }} isDown={isDown} />
  );
  const { rerender } = render(list(true), { wrapper: PaperProvider });
  expect(screen.queryByRole('progressbar')).toBeNull();
  rerender(list(false));
  expect(screen.queryByRole('progressbar')).not.toBeNull();
});
