import { screen } from '@testing-library/react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { renderInApp } from '@/test/render';
import { SearchableRows } from './SearchableRows';

const idle = () => undefined;

it('lists two sites of the same name', () => {
  const sites = [{ label: 'Plant' }, { label: 'Mill' }, { label: 'Plant' }];
  renderInApp(
    <SearchableRows
      items={sites}
      textOf={({ label }) => label}
      chosen={[]}
      onAll={idle}
      expandSheet={idle}
      renderRow={({ label }) => <VTText>{label}</VTText>}
      testID="SITES"
    />,
  );
  expect(screen.getAllByText(/Plant|Mill/)).toHaveLength(3);
});
