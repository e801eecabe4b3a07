// A browser has no protected place for a key, and one beside the tokens would protect nothing.
import type { Sealing } from './sealing.types';

export const isSealed: Sealing['isSealed'] = () => true;
export const seal: Sealing['seal'] = async value => value;
export const open: Sealing['open'] = async stored => stored;
