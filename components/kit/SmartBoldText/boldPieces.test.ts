import { boldPieces } from './boldPieces';

const marked = (text: string) =>
  boldPieces(text, '**')
    .map(({ text: piece, isBold }) => (isBold ? `<${piece}>` : piece))
    .join('');

test.each([
  ['a **b** c', 'a <b> c'],
  ['a **b', 'a **b'],
  ['a **b** c **d', 'a <b> c **d'],
  ['**x**', '<x>'],
  ['plain', 'plain'],
])('%s', (text, expected) => {
  expect(marked(text)).toBe(expected);
});
