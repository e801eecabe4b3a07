// The days on which a sensor works or reports, in the order of every such list, and how a line of text tells them.
export const daysOfWeek = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'] as const;

export interface DayChoice {
  name: string;
  isSelected: boolean;
}

export const daysTypes: readonly DayChoice[] = daysOfWeek.map(name => ({ name, isSelected: true }));

// Texts begin their week with Sunday: Sunday and Monday follow each other, Saturday and Sunday don't.
const spokenWeek = ['Sun', 'Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat'];

const runText = ([first, ...others]: readonly number[]) => {
  const last = others.at(-1);
  const start = spokenWeek[first ?? -1] ?? '';
  return last === undefined ? start : `${start} to ${spokenWeek[last]}`;
};

/** Mon, Tue, Wed and Fri become "Mon to Wed" and "Fri". */
export const sequenceOfDays = (days: readonly string[]): string[] => {
  const runs: number[][] = [[]];
  for (const place of days.map(day => spokenWeek.indexOf(day)).sort((a, b) => a - b)) {
    const run = runs.at(-1)!;
    if (run.length === 0 || run.at(-1) === place - 1) run.push(place);
    else runs.push([place]);
  }
  return runs.map(runText);
};

/** Gives each range what separates it from the next one. */
export const formatDays = (ranges: readonly string[]): string[] => {
  if (ranges.length === daysOfWeek.length) return [' everyday'];
  const endings = ['.', ' and '];
  return ranges.map((range, place) => range + (endings[ranges.length - 1 - place] ?? ', '));
};
