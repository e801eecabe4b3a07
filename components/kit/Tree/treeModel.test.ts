import { visibleRows } from './expansion';
import { tickValue } from './ticks';
import * as model from './treeModel';

type Place = { id: string; name: string; children?: Place[] };

const hall: Place = {
  id: 'h',
  name: 'Hall',
  children: [
    { id: 'p1', name: 'Pump 1' },
    { id: 'p2', name: 'Pump 2' },
  ],
};
const places: Place[] = [
  { id: 'n', name: 'North', children: [hall, { id: 'f', name: 'Fan', children: [] }] },
  { id: 's', name: 'South' },
];

const ticks = (state: model.TreeModel<Place>) => model.tickedIds(state.tree, state.ticks);
const valueOf = (state: model.TreeModel<Place>, id: string) =>
  tickValue(state.tree, state.ticks, state.tree.positions.get(id)!);
const rows = ({ tree, expansion, searchExpansion, search }: model.TreeModel<Place>) =>
  visibleRows(tree, searchExpansion ?? expansion, search).map(at => tree.nodes[at]!.id);

test('a parent follows its children, and ticking it takes them all along', () => {
  const first = model.openTree(places, ['p1']);
  expect([valueOf(first, 'p1'), valueOf(first, 'h'), valueOf(first, 'n'), valueOf(first, 's')]).toEqual([
    true,
    'indeterminate',
    'indeterminate',
    false,
  ]);

  const full = model.tickToggled(first, 'p2');
  expect(ticks(full)).toEqual(['h', 'p1', 'p2']);

  const north = model.tickToggled(full, 'n');
  expect(ticks(north)).toEqual(['n', 'h', 'p1', 'p2', 'f']);
  expect(ticks(model.tickToggled(north, 'n'))).toEqual([]);
  expect(ticks(model.ticked(north, ['f', 'unknown'], false))).toEqual(['h', 'p1', 'p2']);
});

test('a step that changes no tick gives back the same ticks, so that nothing is reported', () => {
  const first = model.openTree(places, ['h']);
  expect(model.ticked(first, ['p1', 'h'], true)).toBe(first);
});

test('only open branches have rows, and revealing a node opens the way to it', () => {
  const first = model.openTree(places);
  expect(rows(first)).toEqual(['n', 's']);
  expect(rows(model.expansionToggled(first, 'n'))).toEqual(['n', 'h', 'f', 's']);
  expect(rows(model.expanded(first, ['h']))).toEqual(['n', 'h', 'p1', 'p2', 'f', 's']);
  expect(rows(model.allCollapsed(model.allExpanded(first)))).toEqual(['n', 's']);
});

test('only what has something below it is told as open', () => {
  const { tree, expansion } = model.allExpanded(model.openTree(places));
  expect(model.openIds(tree, expansion)).toEqual(['n', 'h']);
});

test.each([
  ['PUMP 2', ['n', 'h', 'p2']],
  ['hall', ['n', 'h']],
  ['nothing', []],
  ['', ['n', 's']],
])('searching "%s" opens the way to each match', (text, expected) => {
  expect(rows(model.searched(model.openTree(places), text))).toEqual(expected);
});

test('typing on and back finds the same as searching at once', () => {
  let state = model.openTree(places);
  for (const text of ['p', 'pu', 'pump 2', 'pu', 'a']) {
    state = model.searched(state, text);
    expect(rows(state)).toEqual(rows(model.searched(model.openTree(places), text)));
  }
  expect(rows(model.searched(state, ''))).toEqual(['n', 's']);
});

test('all that a search shows is ticked or unticked, nothing that it hides', () => {
  const searched = model.searched(model.openTree(places, ['s']), 'pump 1');
  const more = model.visibleTicked(searched, true);
  expect(ticks(more)).toEqual(['p1', 's']);
  expect(ticks(model.visibleTicked(more, false))).toEqual(['s']);
});

test('new nodes keep the ticks, open branches and search of the ids that stay', () => {
  const before = model.searched(model.expanded(model.openTree(places, ['h']), ['h']), 'pump');
  const grown: Place = { ...hall, children: [...hall.children!, { id: 'p3', name: 'Pump 3' }] };
  const after = model.withNodes(before, [grown]);
  expect(ticks(after)).toEqual(['p1', 'p2']);
  expect(rows(after)).toEqual(['h', 'p1', 'p2', 'p3']);
  expect(rows(model.searched(after, ''))).toEqual(['h', 'p1', 'p2', 'p3']);
});
