import { flag, id, list, listOf, record, recordOf, text } from './shape';

const org = { name: text, slug: text, is_invited: flag, suborgs: list(record({ name: text, slug: text })) };

test.each([
  ['a name that is no text', [{ name: 7, slug: 'a' }], [{ slug: 'a' }]],
  ['a null among the records', [null, { slug: 'a' }, 'b'], [{ slug: 'a' }]],
  ['a record where a list is due', { 0: { slug: 'a' } }, []],
  ['no answer at all', undefined, []],
  [
    'an odd field deep inside',
    [{ slug: 'a', suborgs: [{ name: null, slug: 'p' }, null] }],
    [{ slug: 'a', suborgs: [{ slug: 'p' }] }],
  ],
  ['a field that the shape does not know', [{ slug: 'a', more: [1] }], [{ slug: 'a', more: [1] }]],
])('%s costs nothing else', (_, answer, expected) => expect(listOf(answer, org)).toEqual(expected));

test('a record that is in order stays the same one', () => {
  const self = { id: 3, name: 'Ada' };
  expect(recordOf(self, { id, name: text })).toBe(self);
  expect(recordOf('no', { id })).toEqual({});
});
