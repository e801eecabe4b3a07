import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { PaperProvider } from 'react-native-paper';
import { DerivedTreeCheckbox } from '@/components/kit/DerivedTreeCheckbox/DerivedTreeCheckbox';
import { type TreeListHandle, type TreeRowProps, VTTreeList } from './VTTreeList';

type Place = { id: string; name: string; children?: Place[] };
// Two groups hold a pump of the same name: their rows must never be mistaken for each other.
const places: Place[] = [
  {
    id: 'a',
    name: 'Hall A',
    children: [
      { id: 'a1', name: 'Pump' },
      { id: 'a2', name: 'Fan' },
    ],
  },
  { id: 'b', name: 'Hall B', children: [{ id: 'b1', name: 'Pump' }] },
];

const Row = ({ node, checkedValue, onCheck }: TreeRowProps<Place>) => (
  <DerivedTreeCheckbox value={checkedValue} onValueChange={onCheck} text={node.name} />
);

const tree = createRef<TreeListHandle>();
const report = jest.fn();
const draw = (data = places, preselectedIds: string[] = []) => (
  <VTTreeList<Place>
    ref={tree}
    data={data}
    RowComponent={Row}
    preselectedIds={preselectedIds}
    onSelectionChange={report}
  />
);
const names = () => screen.getAllByRole('checkbox').map(({ props }) => props['aria-label'] ?? props.accessibilityLabel);
const last = () => report.mock.lastCall![0];

beforeEach(() => {
  jest.useFakeTimers();
  report.mockClear();
});
afterEach(() => jest.useRealTimers());

test('it reports its ticks when built and after every change', () => {
  render(draw(places, ['a1']), { wrapper: PaperProvider });
  expect(report.mock.calls).toEqual([[['a1']]]);
  act(() => tree.current!.expandAll());
  fireEvent.press(screen.getByRole('checkbox', { name: 'Fan' }));
  expect(last()).toEqual(['a', 'a1', 'a2']);
  act(() => tree.current!.unselectNodes(['a2']));
  expect(last()).toEqual(['a1']);
  expect(report).toHaveBeenCalledTimes(3);
});

test('a row that takes the place of one with the same name ticks its own node', () => {
  render(draw(), { wrapper: PaperProvider });
  act(() => tree.current!.expandNodes(['a']));
  act(() => {
    tree.current!.collapseAll();
    tree.current!.expandNodes(['b']);
  });
  expect(names()).toEqual(['Hall A', 'Hall B', 'Pump']);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Pump' }));
  expect(last()).toEqual(['b', 'b1']);
});

test('a search shows its matches, and only these are selected', () => {
  render(draw(), { wrapper: PaperProvider });
  act(() => tree.current!.setSearchText('fan'));
  expect(names()).toEqual(['Hall A', 'Fan']);
  act(() => tree.current!.selectVisible());
  expect(last()).toEqual(['a2']);
});

test('new data keep the ticks of the ids that are still there', () => {
  const { rerender } = render(draw(places, ['a', 'b1']), { wrapper: PaperProvider });
  rerender(draw([places[0]!, { id: 'c', name: 'Hall C' }]));
  expect(last()).toEqual(['a', 'a1', 'a2']);
});
