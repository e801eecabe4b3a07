// Checks a file of narrowbands. Its lines begin with Name, Min, Max, X/Hz and Path; one more column may follow.
import Papa from 'papaparse';
import type { NarrowbandRow } from '../form/state';

/**
 * The order counts: hasKnownColumns compares each name with the header cell at the same place.
 */
const columns = ['Name', 'Min', 'Max', 'X/Hz', 'Path'] as const;
const maxRows = 50;

/**
 * A line with fewer cells than the header lacks the keys of the missing ones, hence Partial.
 */
type Line = Partial<Record<string, string>>;

export interface Complaint {
  title: string;
  message: string;
}

const incorrect = (message: string): Complaint => ({ title: 'Incorrect File', message });
const wrongValues = (message: string): Complaint => ({ title: 'Incorrect values', message });
const invalid: Complaint = { title: 'Invalid CSV', message: 'Please select a valid CSV file' };
const tooMany: Complaint = {
  title: 'Maximum 50 records only',
  message: 'Please select a valid CSV file that has maximum 50 records',
};

/**
 * Takes 5, 5., .5, +3 and 2.5e1. Number() alone would also take 0x1 and Infinity, which this
 * pattern refuses.
 */
const decimal = /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i;

/** An empty cell counts as 0. */
const numberIn = (cell: string | undefined): number => {
  const text = cell?.trim();
  if (text === '') return 0;
  // NaN marks a missing cell or a text that is no decimal number; complaintAbout turns it into a
  // refusal.
  return text !== undefined && decimal.test(text) ? Number(text) : Number.NaN;
};

/**
 * If the first line has more cells than the header, the parser puts them into one extra field, which counts as a column
 * here.
 */
const hasKnownColumns = (header: readonly string[], first: Line | undefined): boolean => {
  // With the five-column header, a first line of four cells gives 4 and passes, so that
  // complaintAbout can name the missing value; one of three cells gives 3 and the whole file is
  // refused. Without any lines the header itself is counted.
  const count = first ? Object.keys(first).length : header.length;
  return count >= 4 && count <= 6 && columns.every((name, place) => header[place] === name);
};

const complaintAbout = (line: Line): Complaint | undefined => {
  const [min, max] = [numberIn(line.Min), numberIn(line.Max)];
  // Written as a negation because a comparison with NaN is false: 'low' becomes NaN and is refused
  // here, whereas a test for min < 0 would let it through.
  if (!(min >= 0 && max >= 0)) return wrongValues('All NBs should have +ve min & max values');
  // Equal ends pass, so a band from 5 to 5 is taken.
  if (min > max) return wrongValues('All NBs should have min < max');
  if (!line.Name) return incorrect('Name cannot be empty');
  if (!line.Path) return incorrect('Path cannot be empty');
  if (!line['X/Hz']) return incorrect('X/Hz cannot be empty');
  if (!['X', 'Hz'].includes(line['X/Hz'])) return incorrect(`Value for X/Hz is either X or Hz for name: ${line.Name}`);
  return undefined;
};

/**
 * Two lines with the path P give a set of size 1, which is less than 2.
 */
const repeats = (lines: readonly Line[], column: 'Path' | 'Name'): boolean =>
  new Set(lines.map(line => line[column])).size < lines.length;

const complaintOf = (header: readonly string[], lines: readonly Line[]): Complaint | undefined => {
  // The count comes first, so a long file is refused without a look at its lines. Repeats come
  // last, when every name and path is known to be filled.
  if (lines.length > maxRows) return tooMany;
  if (!hasKnownColumns(header, lines[0])) return invalid;
  for (const line of lines) {
    const complaint = complaintAbout(line);
    if (complaint) return complaint;
  }
  if (repeats(lines, 'Path')) return incorrect('Duplicate records with same path found');
  if (repeats(lines, 'Name')) return incorrect('Duplicate records with same name found');
  return undefined;
};

/**
 * Cells are handed on as text, so 2.5e1 does not become 25.
 */
const rowOf = (line: Line): NarrowbandRow => ({
  Name: line.Name ?? '',
  Min: line.Min ?? '',
  Max: line.Max ?? '',
  'X/Hz': line['X/Hz'] ?? '',
  Path: line.Path ?? '',
});

/** All rows, or what is wrong with the first faulty one. */
export const readNarrowbands = (text: string): { rows: NarrowbandRow[] } | { complaint: Complaint } => {
  const { data, meta } = Papa.parse<Line>(text, { header: true, skipEmptyLines: true });
  // An empty text yields no header names, which hasKnownColumns refuses.
  const complaint = complaintOf(meta.fields ?? [], data);
  return complaint ? { complaint } : { rows: data.map(rowOf) };
};
