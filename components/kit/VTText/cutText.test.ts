import { renderToStaticMarkup } from 'react-dom/server';
import { cutText, endOf } from './cutText';

const lettersOf = (text: string) =>
  renderToStaticMarkup(cutText(text, { numberOfLines: 1, ellipsizeMode: 'middle' }).content).replace(/<[^>]*>/g, '');

test.each([
  'Cooling water pumps of line 2',
  'A name with a blank where the end 12',
  'A name before eight blanks        ',
  'Pump 3',
])('cut in the middle, "%s" loses no letter where there is room for all', text => expect(lettersOf(text)).toBe(text));

test.each([
  ['Imbalance: Compressor Screw Drive End', 'Drive End'],
  ['Rolling Mill Non-drive End', 'Non-drive End'],
  ['Measures vibration and temperature, Korvi1', 'Korvi1'],
  ['Anunbrokennameofamachine', 'amachine'],
])('of "%s" the end that always shows is "%s"', (text, end) => expect(endOf(text)).toBe(end));
