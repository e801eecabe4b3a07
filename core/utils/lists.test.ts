import { deepCopy, deepEqual } from './deep';
import {
  arrayMoveElement,
  chunkArray,
  compareArrays,
  compareKeys,
  findCommonElements,
  getCircularArrayElement,
  getLastNElements,
  inPlaces,
  isArrayOfArrayEmpty,
  isKeyValuePairExist,
  isNumberArray,
  removeElementFromArray,
  replaceArrayElementAt,
} from './lists';
import { filterObjArrayWithValueIncludes, getSearchedListFromFullList } from './search';

const oneToTen = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

it.each([
  [3, undefined, [8, 9, 10]],
  [3, 1, [6, 8, 10]],
  [3, 2, [4, 7, 10]],
  [20, 0, oneToTen],
  [0, 0, []],
  [3, -1, []],
])('takes the last %i with %p left out between', (n, skip, expected) =>
  expect(getLastNElements(oneToTen, n, skip)).toEqual(expected),
);

it.each([
  [3, 'a'],
  [-1, 'c'],
  [-4, 'c'],
])('runs past both ends of a list: %i', (place, expected) =>
  expect(getCircularArrayElement(['a', 'b', 'c'], place)).toBe(expected),
);

it('cuts a list into pieces', () => {
  expect(chunkArray([1, 2, 3, 4, 5], 2)).toEqual([[1, 2], [3, 4], [5]]);
  expect(chunkArray([], 2)).toEqual([]);
});

it('tells what came and what went, by value and with repeats', () => {
  expect(compareArrays([1, 2, 2], [2, 3, 3])).toEqual({ added: [3, 3], removed: [1] });
  expect(compareArrays([{ id: 1 }], [{ id: 1 }, { id: 2 }])).toEqual({ added: [{ id: 2 }], removed: [] });
  expect(findCommonElements([{ id: 1 }, { id: 2 }], [{ id: 3 }, { id: 2 }])).toEqual([{ id: 2 }]);
});

it.each([
  ['5', undefined, false],
  ['5', false, true],
  [5, true, true],
  ['', false, false],
])('finds the value %p, strictly: %p', (value, strict, expected) =>
  expect(isKeyValuePairExist([{ id: 5 }, { id: 0 }], 'id', value, strict)).toBe(expected),
);

it('replaces, moves and removes elements', () => {
  expect(replaceArrayElementAt<number | number[]>([1, 2], 1, [7, 8])).toEqual([1, 7]);
  expect(replaceArrayElementAt<number | number[]>([1, 2], 1, [7, 8], false)).toEqual([1, [7, 8]]);
  const letters = ['a', 'b', 'c', 'a'];
  arrayMoveElement(letters, 0, 2);
  expect(letters).toEqual(['b', 'c', 'a', 'a']);
  expect(removeElementFromArray(letters, 'a')).toBe(letters);
  removeElementFromArray(letters, 'x');
  expect(letters).toEqual(['b', 'c', 'a']);
  expect(removeElementFromArray(letters, 'b')).toEqual(['c', 'a']);
});

it.each([
  [isArrayOfArrayEmpty([]), true],
  [isArrayOfArrayEmpty([[], [[]]]), true],
  [isArrayOfArrayEmpty([[0]]), false],
  [isArrayOfArrayEmpty('x'), false],
  [isNumberArray([]), true],
  [isNumberArray([1, 2.5]), true],
  [isNumberArray([1, '2']), false],
  [compareKeys({ a: 1, b: 2 }, { b: 3, a: 4 }), true],
  [compareKeys({ a: 1, b: 1 }, { a: 1, c: 1 }), false],
])('judges the shape of a value (%#)', (result, expected) => expect(result).toBe(expected));

const pumps = [{ name: 'Pump', id: 12 }, { name: 'Big PUMP', id: 3 }, { name: 'Fan', id: 30 }, { id: 4 }];

it('searches one field and hands out copies', () => {
  const found = getSearchedListFromFullList(pumps, 'pump', 'name');
  expect(found).toEqual([pumps[0], pumps[1]]);
  expect(found[0]).not.toBe(pumps[0]);
  expect(getSearchedListFromFullList(pumps, 'pump', ' ')).toEqual(pumps);
  expect(getSearchedListFromFullList(pumps, '', 'name')).toHaveLength(3);
});

it('leaves out a record that cannot be read, and says so', () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  expect(getSearchedListFromFullList([null as never, pumps[0] as object], 'pump', 'name')).toEqual([pumps[0]]);
  expect(warn).toHaveBeenCalledWith('Error while searching fullList with searchText = pump | searchKey = name');
  warn.mockRestore();
});

it('searches every filled field', () => {
  expect(filterObjArrayWithValueIncludes(pumps, '3')).toEqual([pumps[1], pumps[2]]);
  expect(filterObjArrayWithValueIncludes([{ on: false, id: 0 }], 'false')).toEqual([]);
});

it('copies and compares what is inside', () => {
  const press = () => undefined;
  const value = { list: [{ at: new Date(5) }], press };
  const copy = deepCopy(value);
  expect(deepEqual(copy, value)).toBe(true);
  expect(copy.list[0]).not.toBe(value.list[0]);
  expect(copy.press).toBe(press);
  expect(deepEqual({ a: undefined }, { b: undefined })).toBe(false);
  expect(deepEqual([1, 2], [1, 2, 3])).toBe(false);
});

it.each([
  ['new ones come first', 'ab', 'nab', 'abn'],
  ['the order changes', 'abc', 'cab', 'abc'],
  ['one goes and one comes', 'abc', 'nac', 'acn'],
  ['all are others', 'ab', 'xy', 'xy'],
  ['nothing was there', '', 'ba', 'ba'],
])('rows stay in their places when %s', (_, before, now, expected) => {
  const rows = (ids: string, state: string) => ids.split('').map(id => ({ id, state }));
  const placed = inPlaces(rows(now, 'new'), rows(before, 'old'), ({ id }) => id);
  expect(placed).toEqual(rows(expected, 'new'));
});
