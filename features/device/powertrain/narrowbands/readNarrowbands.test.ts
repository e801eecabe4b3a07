/*
 * Pins down which CSV texts readNarrowbands refuses, with the exact complaint, and which it turns
 * into rows. The table of refusals also fixes the order of the checks, since some texts have more
 * than one fault. Accepted rows are compared as text, because the reader checks numbers without
 * converting them.
 */
import { readNarrowbands } from './readNarrowbands';

const header = 'Name,Min,Max,X/Hz,Path';
const file = (...lines: string[]) => [header, ...lines].join('\n');
/**
 * many(2) gives the header, N0,1,2,X,P0 and N1,1,2,X,P1. Names and paths differ, so only the count
 * can be at fault.
 */
const many = (count: number) => file(...Array.from({ length: count }, (_, place) => `N${place},1,2,X,P${place}`));

const negative = ['Incorrect values', 'All NBs should have +ve min & max values'];
const wrongFile = ['Invalid CSV', 'Please select a valid CSV file'];

// Where a text breaks several rules, the earliest check decides: 51 lines win over the bad number
// in N1, and a repeated path wins over a repeated name. 0x1 is listed because Number() alone would
// read it as 1.
it.each([
  [
    '51 lines, whatever else is wrong',
    many(51).replace('N1,1', 'N1,x'),
    ['Maximum 50 records only', 'Please select a valid CSV file that has maximum 50 records'],
  ],
  ['another header', `Band,From,To,Unit,Place\nA,1,2,X,P`, wrongFile],
  ['the columns in another order', `Min,Name,Max,X/Hz,Path\n1,A,2,X,P`, wrongFile],
  ['a seventh column', `${header},Note,More\nA,1,2,X,P,n,m`, wrongFile],
  ['three columns', 'Name,Min,Max\nA,1,2', wrongFile],
  ['no text at all', '', wrongFile],
  ['a text for a number', file('A,low,2,X,P'), negative],
  ['a number that is not decimal', file('A,0x1,2,X,P'), negative],
  ['a negative number', file('A,-1,2,X,P'), negative],
  ['a band the wrong way round', file('A,10,5,X,P'), ['Incorrect values', 'All NBs should have min < max']],
  ['no name', file(',1,2,X,P'), ['Incorrect File', 'Name cannot be empty']],
  ['no path', file('A,1,2,X,'), ['Incorrect File', 'Path cannot be empty']],
  ['a line that ends early', file('A,1,2,X,P', 'B,1,2'), ['Incorrect File', 'Path cannot be empty']],
  ['no unit', file('A,1,2,,P'), ['Incorrect File', 'X/Hz cannot be empty']],
  ['an unknown unit', file('A,1,2,hz,P'), ['Incorrect File', 'Value for X/Hz is either X or Hz for name: A']],
  ['path and name twice', file('A,1,2,X,P', 'A,1,2,X,P'), ['Incorrect File', 'Duplicate records with same path found']],
  ['a name twice', file('A,1,2,X,P', 'A,1,2,X,Q'), ['Incorrect File', 'Duplicate records with same name found']],
])('refuses %s', (_, text, [title, message]) => {
  expect(readNarrowbands(text)).toEqual({ complaint: { title, message } });
});

const row = (Name: string, Min: string, Max: string, unit: string, Path: string) => ({
  Name,
  Min,
  Max,
  'X/Hz': unit,
  Path,
});

// The empty Min of B counts as 0 when compared with 25 but stays '' in the row, and 2.5e1 stays as
// written. A header alone is valid and gives no rows.
it.each([
  [
    'equal ends, an empty one as 0, and quotes',
    file('"1X, motor",5,5,X,P', 'B,,2.5e1,Hz,Q'),
    [row('1X, motor', '5', '5', 'X', 'P'), row('B', '', '2.5e1', 'Hz', 'Q')],
  ],
  [
    'a further column and empty lines',
    `\uFEFF${header},Note\r\n\r\nA,1,2,X,P,mine\r\n\r\n`,
    [row('A', '1', '2', 'X', 'P')],
  ],
  ['semicolons', file('A,1,2,X,P').replaceAll(',', ';'), [row('A', '1', '2', 'X', 'P')]],
  ['a header alone', header, []],
])('takes %s', (_, text, rows) => {
  expect(readNarrowbands(text)).toEqual({ rows });
});

// 50 is the highest count taken; the 51 in the table of refusals is the first beyond it.
it('takes 50 lines', () => {
  expect(readNarrowbands(many(50))).toMatchObject({ rows: { length: 50 } });
});
