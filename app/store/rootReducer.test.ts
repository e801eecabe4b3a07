import { showDialog } from '@/core/feedback/dialogs';
import { showProgressFor } from '@/core/feedback/progress';
import { showToast } from '@/core/feedback/toasts';
import { rootReducer } from './rootReducer';

const link = {
  type: 'FEATURES/UNIVERSAL-LINKING/CREATE/SUCCESS',
  payload: { url: 'https://dev.portal.test/acme/auth/verify-email?code=1', otherInfo: {} },
};
const used = [
  { type: 'FEATURES/ORGANISATION/SWITCH/NO_ORG_FOUND' },
  showProgressFor('A'),
  showToast('A', '', 'info'),
  showDialog({ id: 'A' }),
  link,
].reduce<ReturnType<typeof rootReducer> | undefined>(rootReducer, undefined);

it.each([
  ['FEATURES/AUTH/LOGOUT_PROGRESS', 'LOGGED_OUT'],
  ['RESET_APP', 'UNKNOWN'],
])('starts afresh on %s, but for the link that waits', (type, loginStatus) => {
  const fresh = rootReducer(undefined, { type: 'start' });
  const reset = rootReducer(used, { type, payload: true } as { type: string });
  expect(used?.features.organisations.orgSelector.status).toBe('NO_ORG_FOUND');
  expect(reset.features.organisations).toEqual(fresh.features.organisations);
  expect(reset.framework).toEqual(fresh.framework);
  expect(reset.universalLinking).toBe(used?.universalLinking);
  expect(reset.features.auth.login.status).toBe(loginStatus);
});

it('lets no other link wait for the next user', () => {
  const other = { ...link, payload: { url: 'https://dev.portal.test/acme/devices/7/data', otherInfo: {} } };
  const left = rootReducer(rootReducer(used, other), { type: 'FEATURES/AUTH/LOGOUT_PROGRESS' });
  expect(left.universalLinking.status).toBe('INIT');
});

it('keeps the same state object when an action means nothing', () => {
  expect(rootReducer(used, { type: 'other' })).toBe(used);
});
