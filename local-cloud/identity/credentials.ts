// Keys to the cloud's own services for a signed-in person, and the check of what is signed with them.
import { createHmac, randomBytes } from 'node:crypto';
import type { IncomingMessage } from 'node:http';
import { localSettings } from '../../core/config/localSettings';
import { sha256Hex } from '../../core/identity/hash';
import { signatureOf, type SignedRequest } from '../../core/identity/signature';
import { Refusal } from '../core/errors';
import { uuidFor } from '../core/ids';
import { privateKey } from './keys';
import { signToken, verifyToken, type TokenClaims } from './tokens';

const region = localSettings().AUTH_REGION;
const validSeconds = 3600;

/**
 * The session token names the access key it was issued with, which lets check tie the key, the
 * signature and the identity together.
 */
type KeyClaims = TokenClaims & { accessKeyId: string };

/**
 * The secret is computed from the key's id and the private key instead of being stored, so check
 * can work it out again from the id alone. With another private key, secrets handed out earlier
 * stop matching.
 */
const secretKeyOf = (accessKeyId: string): string =>
  createHmac('sha256', privateKey.export({ type: 'pkcs8', format: 'der' }))
    .update(accessKeyId)
    .digest('base64url');

/**
 * Built from the address, not from a stored record. The word in front of it keeps the input apart
 * from that of the account's sub, which is made from the bare address.
 */
export const identityIdOf = (email: string): string => `${region}:${uuidFor(`identity ${email}`)}`;

/**
 * The key id is LOCAL followed by 16 hexadecimal digits from 8 random bytes. The same lifetime of
 * 3600 seconds goes into the token and into Expiration, which is in seconds since the epoch, not
 * milliseconds.
 */
export const issueCredentials = (identityId: string) => {
  const accessKeyId = `LOCAL${randomBytes(8).toString('hex').toUpperCase()}`;
  return {
    AccessKeyId: accessKeyId,
    SecretKey: secretKeyOf(accessKeyId),
    SessionToken: signToken('credentials', validSeconds, { sub: identityId, accessKeyId }),
    Expiration: Math.floor(Date.now() / 1000) + validSeconds,
  };
};

type Claim = { credential: string; date: string; signature: string; token: string };

/**
 * Signs the request again with the secret that belongs to the claimed key and compares the
 * results. Returns the identity from the token, or throws a 403 that does not tell which part was
 * wrong.
 */
const check = (claim: Claim, service: string, request: SignedRequest): string => {
  // A credential reads key id, date, region, service and a closing word, divided by slashes. Date
  // and region are skipped here; the signature is computed with the region from the settings.
  const [accessKeyId = '', , , claimedService] = claim.credential.split('/');
  const owner = verifyToken<KeyClaims>(claim.token, 'credentials');
  const expected = signatureOf(request, secretKeyOf(accessKeyId), { region, service, date: claim.date });
  // The token must name the same key as the credential, or somebody could sign with one key and
  // pass as the owner of another. Without a valid token the first comparison fails, as accessKeyId
  // is a string even when nothing was sent.
  const isRight = owner?.accessKeyId === accessKeyId && claimedService === service && expected === claim.signature;
  if (!isRight) throw new Refusal(403, 'The signature of the request is missing, expired or wrong', 'CLOUD__SIGNATURE');
  return owner.sub;
};

const headerOf = (request: IncomingMessage, name: string): string => String(request.headers[name] ?? '');

/** The identity that signed the request; a refusal when nobody did. Give the body, or the signature covers none. */
export const checkSignedRequest = (request: IncomingMessage, service: 'iot' | 's3', body: Buffer): string => {
  // A missing or malformed header leaves the parts empty, which leads to a refusal later instead
  // of a crash here.
  const [, credential = '', names = '', signature = ''] =
    /^AWS4-HMAC-SHA256 Credential=(\S+), ?SignedHeaders=(\S+), ?Signature=(\w+)$/.exec(
      headerOf(request, 'authorization'),
    ) ?? [];
  const payloadHash = headerOf(request, 'x-amz-content-sha256');
  // The signature covers only this hash, not the bytes, so the hash has to be compared with the
  // body that really arrived. Clients that declare the payload unsigned send this fixed word in
  // its place.
  if (payloadHash !== 'UNSIGNED-PAYLOAD' && payloadHash !== sha256Hex(body))
    throw new Refusal(403, 'The body is not the signed one', 'CLOUD__SIGNATURE');
  const claim = {
    credential,
    signature,
    date: headerOf(request, 'x-amz-date'),
    token: headerOf(request, 'x-amz-security-token'),
  };
  // Only the headers that the client listed as signed take part. The host comes from its header,
  // because request.url holds just the path and query.
  return check(claim, service, {
    method: request.method ?? '',
    url: new URL(request.url ?? '/', `http://${headerOf(request, 'host')}`),
    headers: Object.fromEntries(names.split(';').map(name => [name, headerOf(request, name)])),
    payloadHash,
  });
};

/** For the broker's websocket, whose signature stands in the address. */
export const checkSignedAddress = (url: URL, request: IncomingMessage): string => {
  const value = (name: string): string => url.searchParams.get(name) ?? '';
  const claim = {
    credential: value('X-Amz-Credential'),
    date: value('X-Amz-Date'),
    signature: value('X-Amz-Signature'),
    token: value('X-Amz-Security-Token'),
  };
  // Works on a copy, so that the caller's address keeps its parameters.
  const signed = new URL(url);
  // A signature cannot cover itself, so it must be gone before the address is signed again.
  signed.searchParams.delete('X-Amz-Signature');
  // For the broker, clients add the token after signing, so it is not part of what was signed.
  signed.searchParams.delete('X-Amz-Security-Token');
  // The websocket handshake is a GET without a body, so the method and payload hash are fixed.
  return check(claim, 'iotdevicegateway', {
    method: 'GET',
    url: signed,
    headers: { host: headerOf(request, 'host') },
    payloadHash: sha256Hex(''),
  });
};
