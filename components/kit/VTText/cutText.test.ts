import { renderToStaticMarkup } from 'react-dom/server';
import { cutText } from './cutText';

const lettersOf = (text: string) =>
  renderToStaticMarkup(cutText(text, { numberOfLines: 1, ellipsizeMode: 'middle' }).content).replace(/<[^>]*>/g, '');

test.each([
  'Cooling water pumps of line 2',
  'A name with a blank where the end 12',
  'A name before eight blanks        ',
  'Pump 3',
])('cut in the middle, "%s" loses no letter where there is room for all', text => expect(lettersOf(text)).toBe(text));
