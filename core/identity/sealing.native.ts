/*
 * Encrypts values with one kept key and puts a mark before the result. Reading goes by that mark:
 * it is cut off before decryption, and unmarked text comes back unchanged.
 */
import { decrypt, encrypt } from '@/core/phone/cipher';
import { keptKey } from '@/core/phone/keptKey';
import type { Sealing } from './sealing.types';

const mark = 'sealed:';
const sessionKey = keptKey('SESSION_KEY');

export const isSealed: Sealing['isSealed'] = stored => stored.startsWith(mark);
export const seal: Sealing['seal'] = async value => mark + (await encrypt(value, await sessionKey()));

/** Sessions that older versions of the app stored are not encrypted. */
export const open: Sealing['open'] = async stored =>
  isSealed(stored) ? decrypt(stored.slice(mark.length), await sessionKey()) : stored;
