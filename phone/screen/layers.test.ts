import { fromAbove } from './layers';
import type { Props, View } from './views';

let lastTag = 0;
const view = (name: string, props: Props = {}, children: View[] = []): View => ({
  tag: ++lastTag,
  view: 'RCTView',
  props: { testID: name, ...props },
  children,
});
const menu = () => view('menu', { zIndex: 1 });

test.each<[string, Props, string[], Props?]>([
  ['rises above the next row from a row that only arranges', {}, ['menu', 'next row', 'row']],
  ['stays within a row that paints itself', { opacity: 0.9 }, ['next row', 'row']],
  ['stays within a row that takes touches', { onTouchStart: true }, ['next row', 'row']],
  ['stays below a row that throws a shadow', {}, ['next row', 'menu', 'row'], { elevation: 2 }],
])('an open menu %s', (_, row, expected, next = {}) => {
  const found = fromAbove([view('row', row, [menu()]), view('next row', next)]);
  expect(found.map(({ props }) => props.testID)).toEqual(expected);
});
