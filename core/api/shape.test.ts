import { flag, id, key, list, listOf, record, recordOf, resultsOf, text } from './shape';

const org = { name: text, slug: key(text), is_invited: flag, suborgs: list(record({ name: text, slug: key(text) })) };

test.each([
  ['a name that is no text', [{ name: 7, slug: 'a' }], [{ slug: 'a' }]],
  ['a null among the records', [null, { slug: 'a' }, 'b'], [{ slug: 'a' }]],
  ['a record without its key', [{ name: 'A' }, { slug: 'b', suborgs: [{ slug: 7 }] }], [{ slug: 'b', suborgs: [] }]],
  ['a record where a list is due', { 0: { slug: 'a' } }, []],
  ['no answer at all', undefined, []],
  [
    'an odd field deep inside',
    [{ slug: 'a', suborgs: [{ name: null, slug: 'p' }, null] }],
    [{ slug: 'a', suborgs: [{ slug: 'p' }] }],
  ],
  ['a field that the shape does not know', [{ slug: 'a', more: [1] }], [{ slug: 'a', more: [1] }]],
])('%s costs nothing else', (_, answer, expected) => expect(listOf(answer, org)).toEqual(expected));

test('what is in order stays the same one', () => {
  const self = { id: 3, name: 'Ada', groups: [1, 2] };
  expect(recordOf(self, { id, name: text, groups: list(id) })).toBe(self);
  const answer = [self];
  expect(listOf(answer, { groups: list(id) })).toBe(answer);
  expect(recordOf('no', { id })).toEqual({});
  // Whoever asks for one record knows which it is.
  expect(recordOf({ name: 'Ada' }, { id: key(id) })).toEqual({ name: 'Ada' });
});

test('an answer that lacks its list is no empty list', () => {
  expect(resultsOf({ results: null }, org)).toEqual([]);
  for (const answer of ['', null, {}]) expect(() => resultsOf(answer, org)).toThrow('The answer holds no list');
});
