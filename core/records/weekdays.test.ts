import { formatDays, sequenceOfDays } from './weekdays';

it.each([
  [['Mon', 'Wed', 'Fri'], 'Mon, Wed and Fri.'],
  [['Mon', 'Tue', 'Wed', 'Fri', 'Sun'], 'Sun to Wed and Fri.'],
  [['Sat', 'Sun'], 'Sun and Sat.'],
  [['Thu', 'Tue', 'Wed'], 'Tue to Thu.'],
  [['Tue'], 'Tue.'],
  [[], '.'],
])('%j reads "%s"', (days, text) => {
  expect(formatDays(sequenceOfDays(days)).join('')).toBe(text);
});
