import { openDatabase } from '@/core/phone/sql';
import { deleteAP, getAPNamePwd, insertAP } from './accessPoints';

const settled = async (count: number) => {
  for (let round = 0; round < 100; round += 1) {
    const rows = await getAPNamePwd();
    if (rows.length === count) return rows;
    await new Promise(resolve => setTimeout(resolve, 20));
  }
  throw new Error('The networks did not settle');
};

it('remembers the newest password of a network, readable only with the key of this phone', async () => {
  expect(await getAPNamePwd()).toEqual([]);
  insertAP('Workshop', 'old');
  await settled(1);
  insertAP('Workshop', "new' --");
  insertAP('  ', 'nobody');
  insertAP('Guests', 'guest');
  expect(await settled(2)).toEqual(
    expect.arrayContaining([
      { ap_name: 'Workshop', pwd: "new' --" },
      { ap_name: 'Guests', pwd: 'guest' },
    ]),
  );
  const stored = await (await openDatabase('veltrane_ap.db')).all('select pwd from access_points');
  expect(JSON.stringify(stored)).not.toMatch(/guest|new/);
  deleteAP('Workshop');
  deleteAP('Unknown');
  expect(await settled(1)).toEqual([{ ap_name: 'Guests', pwd: 'guest' }]);
});
