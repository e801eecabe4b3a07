// Addresses that work without a token for a while, for uploads and downloads.
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { serviceLink } from './address';
import { Refusal } from './errors';

const key = randomBytes(32);
const sign = (method: string, name: string, expires: string) =>
  createHmac('sha256', key).update(`${method}\n${name}\n${expires}`).digest('hex');

/** `name` may hold blanks and colons; it is the path of the stored file. */
export function signedLink(method: 'GET' | 'PUT', name: string, validMs = 15 * 60_000): string {
  const expires = String(Date.now() + validMs);
  const path = name.split('/').map(encodeURIComponent).join('/');
  return serviceLink(`uploads/${path}?expires=${expires}&signature=${sign(method, name, expires)}`);
}

export function checkLink(method: 'GET' | 'PUT', name: string, query: URLSearchParams) {
  const expires = query.get('expires') ?? '';
  const given = Buffer.from(query.get('signature') ?? '');
  const right = Buffer.from(sign(method, name, expires));
  const isOurs = given.length === right.length && timingSafeEqual(given, right);
  if (!isOurs || Number(expires) < Date.now()) throw new Refusal(403, 'The link is not valid or no longer valid');
}
