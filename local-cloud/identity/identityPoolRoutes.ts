// The identity pool, and the IoT management that lets an identity use the broker.
import { isRecord, text } from '../core/fields';
import { route, type Call, type Route } from '../core/route';
import { inWorld } from '../core/world';
import { checkSignedRequest, identityIdOf, issueCredentials } from './credentials';
import { PoolRefusal } from './refusal';
import { verifyIdToken } from './tokens';
import { answerPool, operationOf } from './userPoolRoutes';

const open = { open: true };

/**
 * Logins maps a provider's name to a token. Only the first token is used and the name is not
 * looked at; what counts is that the token verifies as an ID token. The same address leads to the
 * same identity.
 */
const identityOf = (body: unknown): string => {
  const [token] = isRecord(body) && isRecord(body.Logins) ? Object.values(body.Logins) : [];
  const claims = verifyIdToken(typeof token === 'string' ? token : undefined);
  if (!claims) throw new PoolRefusal('NotAuthorizedException', 'Invalid login token. Token expired or not issued here');
  return identityIdOf(claims.email);
};

/**
 * Both operations start from the verified token, so credentials are issued for the identity of its
 * owner and not for one named in the body. The work stands inside the callback so that refusals
 * are thrown within answerPool.
 */
const handle = (call: Call) =>
  answerPool(() => {
    const IdentityId = identityOf(call.body);
    return operationOf(call) === 'GetId' ? { IdentityId } : { IdentityId, Credentials: issueCredentials(IdentityId) };
  });

const policies = inWorld(() => new Map<string, Set<string>>());
/**
 * The empty set for an unknown identity is not stored, so whoever adds to it must put it into the
 * map.
 */
const policiesOf = (identityId: string): Set<string> => policies().get(identityId) ?? new Set();

/**
 * Hands out a copy, so callers cannot change the stored set.
 */
export const attachedPolicies = (identityId: string): string[] => [...policiesOf(identityId)];

export const routes: Route[] = [
  route('identitypool', 'POST', '', handle, open),
  route(
    'iot',
    'PUT',
    'target-policies/:policy',
    ({ params, body, bytes, request }) => {
      // Takes the raw bytes, because the signed hash was made from them and the parsed body might
      // not be written out the same way again.
      checkSignedRequest(request, 'iot', bytes);
      const target = text(body, 'target');
      // Stores the set again, as it may be a new one. Attaching the same policy twice changes
      // nothing.
      policies().set(target, policiesOf(target).add(params.policy));
      return {};
    },
    open,
  ),
  route(
    'iot',
    'POST',
    'attached-policies/:identity',
    ({ params, bytes, request }) => {
      checkSignedRequest(request, 'iot', bytes);
      return {
        policies: attachedPolicies(params.identity).map(policyName => ({
          policyName,
          policyArn: `arn:local:iot:policy/${policyName}`,
        })),
      };
    },
    open,
  ),
];
