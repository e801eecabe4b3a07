// Sends a request, or opens an address, that the cloud accepts by its signature.
import { upload } from '@/core/api/upload';
import { sha256Hex } from './hash';
import {
  credentialScope,
  encodeStrictly,
  signatureOf,
  signedNames,
  signingDate,
  type SigningCredentials,
} from './signature';

/**
 * Offers two ways to carry a signature: in the authorization header of a request that is sent at
 * once, or in the query of an address that is opened later. Both take the time once and use it for
 * the scope as well as for the date they send, since the two must agree.
 */
const algorithm = 'AWS4-HMAC-SHA256';

interface Request {
  method: string;
  url: string;
  service: string;
  region: string;
  body?: string;
  /** Hashing a whole log file takes a phone half a second for each megabyte. */
  isBodyUnsigned?: boolean;
  headers?: Record<string, string>;
}

export const sendSigned = async (request: Request, credentials: SigningCredentials): Promise<Response> => {
  const url = new URL(request.url);
  const date = signingDate(new Date());
  const payloadHash = request.isBodyUnsigned ? 'UNSIGNED-PAYLOAD' : sha256Hex(request.body ?? '');
  const headers: Record<string, string> = { 'x-amz-date': date, 'x-amz-content-sha256': payloadHash };
  if (credentials.sessionToken) headers['x-amz-security-token'] = credentials.sessionToken;
  // The host is signed but not among the headers passed on, as the network layer sets it from the
  // address.
  const signed = { host: url.host, ...headers };
  const scope = { date, region: request.region, service: request.service };
  const signature = signatureOf(
    { method: request.method, url, headers: signed, payloadHash },
    credentials.secretKey,
    scope,
  );
  const authorization =
    `${algorithm} Credential=${credentials.accessKeyId}/${credentialScope(scope)}, ` +
    `SignedHeaders=${signedNames(signed)}, Signature=${signature}`;
  const { method, body } = request;
  // The caller's own headers are not signed. They come first, so that a signed header of the same
  // name wins.
  return upload({ method, url: request.url, headers: { ...request.headers, ...headers, authorization }, body });
};

/** The broker takes the session token beside the signature, not under it. */
export const signedBrokerAddress = (address: string, region: string, credentials: SigningCredentials): string => {
  const url = new URL(address);
  const scope = { date: signingDate(new Date()), region, service: 'iotdevicegateway' };
  const query = {
    'X-Amz-Algorithm': algorithm,
    'X-Amz-Credential': `${credentials.accessKeyId}/${credentialScope(scope)}`,
    'X-Amz-Date': scope.date,
    'X-Amz-SignedHeaders': 'host',
  };
  // These parameters are part of the signed query and must be in the address before the signature
  // is computed.
  for (const [name, value] of Object.entries(query)) url.searchParams.set(name, value);
  const signature = signatureOf(
    { method: 'GET', url, headers: { host: url.host }, payloadHash: sha256Hex('') },
    credentials.secretKey,
    scope,
  );
  const token = credentials.sessionToken ? `&X-Amz-Security-Token=${encodeStrictly(credentials.sessionToken)}` : '';
  // Signature and token are appended afterwards, as neither is covered by the signature; "&" fits
  // because the query is no longer empty.
  return `${url.toString()}&X-Amz-Signature=${signature}${token}`;
};
