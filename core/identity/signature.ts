// Signs requests to the platform's cloud (signature version 4).
import { byteArrayToHex } from '@/core/utils/bytes';
import { hmac, sha256Hex } from './hash';

/**
 * Turns a request into one canonical text, hashes it, and signs the hash with a key derived from
 * the secret key. The scope of day, region and service goes into both the signed text and the key.
 * Callers build their credential and header list with the same helpers, so that what they send
 * matches what was signed.
 */
export interface SigningCredentials {
  accessKeyId: string;
  secretKey: string;
  sessionToken?: string;
}

export interface SignedRequest {
  method: string;
  url: URL;
  /** In small letters; "host" among them. */
  headers: Record<string, string>;
  /** The body's SHA-256 as hex, or "UNSIGNED-PAYLOAD". */
  payloadHash: string;
}

interface SigningScope {
  region: string;
  service: string;
  /** Form 20261202T183024Z. */
  date: string;
}

/**
 * Drops dashes, colons and milliseconds: "2026-12-02T18:30:24.123Z" becomes "20261202T183024Z".
 */
export const signingDate = (date: Date): string => date.toISOString().replace(/[-:]|\.\d+/g, '');

/**
 * encodeURIComponent leaves these five characters as they are; here "*" becomes "%2A".
 */
export const encodeStrictly = (text: string): string =>
  encodeURIComponent(text).replace(/[!'()*]/g, letter => `%${letter.charCodeAt(0).toString(16).toUpperCase()}`);

/** The object store signs a path as it is sent, every other service encodes it once more. */
const canonicalPath = ({ pathname }: URL, service: string): string =>
  service === 's3' ? pathname : pathname.split('/').map(encodeStrictly).join('/');

const inOrder = (one: string, other: string): number => Number(one > other) - Number(one < other);

/**
 * Pairs are encoded first and then sorted by code unit, not by the phone's language; equal names
 * are ordered by value.
 */
const canonicalQuery = ({ searchParams }: URL): string =>
  [...searchParams]
    .map(pair => pair.map(encodeStrictly) as [string, string])
    .sort(([keyA, valueA], [keyB, valueB]) => inOrder(keyA, keyB) || inOrder(valueA, valueB))
    .map(([key, value]) => `${key}=${value}`)
    .join('&');

export const credentialScope = ({ date, region, service }: SigningScope): string =>
  `${date.slice(0, 8)}/${region}/${service}/aws4_request`;

export const signedNames = (headers: Record<string, string>): string => Object.keys(headers).sort().join(';');

export const signatureOf = (
  { method, url, headers, payloadHash }: SignedRequest,
  secretKey: string,
  scope: SigningScope,
): string => {
  const lines = Object.keys(headers)
    .sort()
    .map(name => `${name}:${headers[name]!.trim().replace(/ +/g, ' ')}\n`);
  const request = [
    method,
    canonicalPath(url, scope.service),
    canonicalQuery(url),
    lines.join(''),
    signedNames(headers),
    payloadHash,
  ].join('\n');
  const text = ['AWS4-HMAC-SHA256', scope.date, credentialScope(scope), sha256Hex(request)].join('\n');
  const parts = [scope.date.slice(0, 8), scope.region, scope.service, 'aws4_request'];
  // Each result is the key for the next part, so the final key holds for one day, region and
  // service only.
  const key = parts.reduce<string | Uint8Array>((previous, part) => hmac(previous, part), `AWS4${secretKey}`);
  return byteArrayToHex(hmac(key, text));
};
