import { withOwnChanges } from './ownChanges';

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
  ['plain lists count as a whole', ['Mon'], ['Tue'], ['Mon', 'Sun'], ['Tue']],
])('%s', (_, before, edited, fresh, sent) =>
  expect(withOwnChanges<unknown>(before, edited, fresh, ['port'])).toEqual(sent),
);
