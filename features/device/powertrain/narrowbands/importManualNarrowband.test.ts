/*
 * Checks which picked files importManualNarrowband accepts by MIME type and name, with the picker
 * and the reading of the file mocked.
 */
import type { StoreAction } from '@/core/reducer';
import { files } from '@/core/phone/files';
import { pickDocument } from '@/core/phone/pickers';
import { importManualNarrowband } from './importManualNarrowband';

jest.mock('@/core/phone/pickers');

// The text is a valid table in every case, so a refusal can only come from the type or the name.
beforeEach(() => jest.spyOn(files, 'readText').mockResolvedValue('Name,Min,Max,X/Hz,Path\nA,1,2,X,P'));

// The refused cases need a platform other than iOS, where isTable looks at type and name.
it.each([
  ['text/csv', 'bands', true],
  ['text/plain', 'bands.csv', true],
  ['application/vnd.ms-excel', 'BANDS.CSV', true],
  ['application/vnd.ms-excel', 'bands.xls', false],
  ['image/png', 'bands.csv', false],
])('a chosen file of type %s, "%s": taken is %s', async (mime, name, isTaken) => {
  jest.mocked(pickDocument).mockResolvedValue({ kind: 'picked', item: { uri: 'blob:1', name, mime } });
  // Collects the dispatched actions, so that the toast can be found by its message.
  const said: StoreAction[] = [];
  const imported = await importManualNarrowband(((action: StoreAction) => said.push(action)) as never);
  expect(imported?.rows.length).toBe(isTaken ? 1 : undefined);
  expect(JSON.stringify(said).includes('Please select a valid CSV file')).toBe(!isTaken);
});
