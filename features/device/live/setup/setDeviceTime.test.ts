/*
 * Checks the time text for zones ahead of, behind and at UTC; 330 minutes ahead make 22 quarters.
 */
import { getTimeObj } from './setDeviceTime';

it.each([
  [-330, '+22'],
  [300, '-20'],
  [0, '+0'],
])('tells UTC, and a zone %i minutes behind it as %s quarters', (offset, zone) => {
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(offset);
  const time = new Date(Date.UTC(2024, 2, 5, 9, 7, 2));
  expect(getTimeObj(time).current_time).toBe(`+QLTS: "2024/03/05,09:07:02${zone},0"`);
});
