/*
 * Tests the lookup of a domain's identity provider, and the dialog for a refused sign-in. The
 * lookup runs as a whole: a prepared answer of the service goes through the saga into the reducer,
 * and the resulting state and toasts are compared. The dialog is tested alone, with a dispatch
 * that collects what it would show.
 */
import type { StoreAction } from '@/core/reducer';
import { fakeCloud } from '@/test/fakeCloud';
import { quieten } from '@/test/quietConsole';
import { toastsIn } from '@/test/toasts';
import { startWorkflow } from '@/test/workflow';
import { AuthProviderActions } from './actions';
import { provider, PROVIDER_STATUS } from './reducer';
import { watchProviderSaga } from './saga';
import { showSSOLoginErrorDialog } from './showSSOLoginErrorDialog';

quieten('info', 'warn', 'error');

const { READY, ERROR } = PROVIDER_STATUS;
/**
 * The one error that counts as an answer: despite status 400 the state becomes READY and no toast
 * appears.
 */
const unknownDomain = { err_code: 'ORG-SERVICE__DOMAIN-DOES-NOT-EXIST', message: 'The domain does not exist' };

test.each([
  [
    'names a provider',
    200,
    { provider: 'Sample' },
    { status: READY, providerType: 'federated', providerName: 'Sample' },
    undefined,
  ],
  ['names none', 200, {}, { status: READY, providerType: 'normal', providerName: '' }, undefined],
  ['does not know the domain', 400, unknownDomain, { status: READY, providerType: 'normal' }, undefined],
  [
    'fails',
    500,
    { message: 'Broken' },
    { status: ERROR },
    'Error while fetching login identity provider: Broken. Please try again.',
  ],
  [
    'fails without a word',
    502,
    {},
    { status: ERROR },
    'Unknown error occurred while fetching login identity provider. Please try again.',
  ],
])('a service that %s', async (_, status, body, state, message) => {
  fakeCloud.answers('GET orgs/id_provider?domain=device.test', body, status);
  const flow = startWorkflow(watchProviderSaga, { reducer: provider });
  flow.send(AuthProviderActions.getProviderForDomain('device.test'));
  // Waiting for the actions lets the request and its answer pass, so the requests and the state
  // below are read only after that.
  const toasts = toastsIn(await flow.actions());
  expect(fakeCloud.requests()).toMatchObject([{ service: 'organisation' }]);
  // Compares only the fields a row names: after a failure nothing is said here about the provider
  // that remains in the state.
  expect(flow.state).toMatchObject(state);
  expect(toasts).toMatchObject(message ? [{ title: 'Login failed', message }] : []);
});

// The first two rows differ only in "+" and blanks, since a link's description can arrive in
// either form. The last has no description, so the text must go on without an "Error:" line.
test.each([
  ['PreSignUp failed with error User+not+invited', 'Invalid User', 'not invited'],
  ['PreSignUp failed with error User not invited', 'Invalid User', 'not invited'],
  ['access denied', 'Authentication Failed', '\nError: access denied\n\n'],
  [undefined, 'Authentication Failed', 'in our system. \n\nPlease'],
])('the refusal "%s" reads as "%s"', (description, title, part) => {
  const shown: StoreAction[] = [];
  showSSOLoginErrorDialog(((action: StoreAction) => shown.push(action)) as never, description);
  expect(shown).toMatchObject([{ payload: { title, message: expect.stringContaining(part) } }]);
});
