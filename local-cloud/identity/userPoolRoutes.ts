// The user pool: one address, the operation stands in a header.
import { Reply, route, type Call, type Route } from '../core/route';
import { accountOperations } from './accountOperations';
import { sendSampleMails } from './codes';
import { PoolRefusal } from './refusal';
import { signInOperations, type PoolRequest } from './signInOperations';

export const json = { 'Content-Type': 'application/x-amz-json-1.1' };

/**
 * On a name found in both, the later spread would win. The value type admits undefined, so handle
 * has to check its find.
 */
const operations: Record<string, ((request: PoolRequest) => object) | undefined> = {
  ...signInOperations,
  ...accountOperations,
};

/**
 * Takes what follows the last dot: "AWSCognitoIdentityProviderService.InitiateAuth" gives
 * "InitiateAuth". Without the header the name is the text "undefined".
 */
export const operationOf = ({ request }: Pick<Call, 'request'>): string =>
  String(request.headers['x-amz-target']).split('.').pop() ?? '';

/** Clients read the code from `__type`; without it some of them crash. */
export const answerPool = (answer: () => object): Reply => {
  try {
    return new Reply(200, JSON.stringify(answer()), json);
  } catch (error) {
    // Only a refusal becomes a 400 for the client; an error of another kind goes on to the caller
    // and isn't passed off as an answer of the pool.
    if (!(error instanceof PoolRefusal)) throw error;
    return new Reply(400, JSON.stringify({ __type: error.code, message: error.message }), json);
  }
};

const handle = (call: Call): Reply =>
  answerPool(() => {
    sendSampleMails();
    const operation = operations[operationOf(call)];
    if (!operation) throw new PoolRefusal('UnknownOperationException', `The user pool has no ${operationOf(call)}`);
    return operation(call.body as PoolRequest);
  });

export const routes: Route[] = [route('userpool', 'POST', '', handle, { open: true })];
