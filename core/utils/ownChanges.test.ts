import { isContested, withOwnChanges } from './ownChanges';

const sensor = (port: string, range = 16) => ({ port, config: { range, rate: 100 } });

it.each([
  ['what only others changed stays', [sensor('A')], [sensor('A')], [sensor('A', 8)], [sensor('A', 8)]],
  [
    'own changes join theirs',
    [sensor('A'), sensor('B')],
    [sensor('A', 4), sensor('B')],
    [sensor('A'), sensor('B', 8)],
    [sensor('A', 4), sensor('B', 8)],
  ],
  ['what they added stays', [sensor('A')], [sensor('A', 4)], [sensor('A'), sensor('B')], [sensor('A', 4), sensor('B')]],
  [
    'what the user removed goes',
    [sensor('A'), sensor('B')],
    [sensor('B')],
    [sensor('A'), sensor('B', 8)],
    [sensor('B', 8)],
  ],
  [
    'no hour is set between an own one and theirs',
    { start: 8, end: 20, days: ['Mon'] },
    { start: 8, end: 18, days: ['Mon'] },
    { start: 20, end: 23, days: ['Sun'] },
    { start: 8, end: 18, days: ['Sun'] },
  ],
  ['plain lists count as a whole', ['Mon'], ['Tue'], ['Mon', 'Sun'], ['Tue']],
])('%s', (_, before, edited, fresh, sent) =>
  expect(withOwnChanges<unknown>(before, edited, fresh, ['port'])).toEqual(sent),
);

it('loses no entry where two have the same name', () => {
  const twice = [sensor('A'), sensor('A', 8)];
  expect(withOwnChanges<unknown>(twice, [...twice, sensor('B')], twice, ['port'])).toHaveLength(3);
});

it.each([
  ['the same setting to something else', [sensor('A', 4)], [sensor('A', 8)], true],
  ['the same setting to the same', [sensor('A', 4)], [sensor('A', 4)], false],
  ['another setting', [sensor('A', 4)], [{ port: 'A', config: { range: 16, rate: 50 } }], false],
  ['each a sensor that was added', [sensor('A'), sensor('B')], [sensor('A'), sensor('C')], false],
  ['a sensor that the user took away', [], [sensor('A', 8)], true],
])('two who change %s: contested %#', (_, edited, fresh, expected) =>
  expect(isContested([sensor('A')], edited, fresh, ['port'])).toBe(expected),
);

it('two who change one half of a pair each have changed the same', () => {
  expect(isContested({ start: 8, end: 20 }, { start: 8, end: 18 }, { start: 9, end: 20 })).toBe(true);
});
