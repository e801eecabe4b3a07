import type { StartAddress } from './startAddress.types';

export const readStartPath: StartAddress['readStartPath'] = () =>
  typeof location === 'undefined' ? '' : location.pathname;
