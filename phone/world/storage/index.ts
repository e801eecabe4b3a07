// What stays on the phone when the app ends.
import type { PhoneFacts } from '../../types';
import type { Handlers } from '../wire';
import { makeCamera } from './camera';
import { createDatabases } from './databases';
import { createFiles } from './files';
import { secrecy } from './secrecy';
import { createValues } from './values';

export const createStorage = async ({ isAndroid, folders }: PhoneFacts) => {
  const files = createFiles(isAndroid, folders);
  const handlers: Handlers = {
    ...createValues(),
    ...(await createDatabases(isAndroid)),
    ...secrecy,
    ...files.handlers,
    'picture.take': makeCamera(files, isAndroid),
  };
  return { files, handlers };
};
