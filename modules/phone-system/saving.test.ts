import { Platform } from 'react-native';
import { FileSaveMediaStore } from './index';

jest.mock('expo', () => ({ requireOptionalNativeModule: () => ({ saveCSVFile: async () => undefined }) }));
jest.mock('react-native', () => ({ Platform: {}, PermissionsAndroid: { PERMISSIONS: {}, request: async () => mockAnswer } }));

let mockAnswer: string;

it.each([
  ['Android 10 lets the app save unasked', 29, 'denied', 'saved'],
  ['older ones save once the user agrees', 28, 'granted', 'saved'],
  ['and report a refusal', 28, 'denied', 'The phone does not let the app save files'],
])('%s', async (_, version, answer, outcome) => {
  Object.assign(Platform, { Version: version });
  mockAnswer = answer;
  const saved = new Promise(resolve => FileSaveMediaStore!.saveCSVFile('a,b', 'readings', error => resolve((error as Error).message), () => resolve('saved')));
  expect(await saved).toBe(outcome);
});
