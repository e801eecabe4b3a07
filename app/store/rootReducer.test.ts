import { showDialog } from '@/core/feedback/dialogs';
import { showProgressFor } from '@/core/feedback/progress';
import { showToast } from '@/core/feedback/toasts';
import { rootReducer } from './rootReducer';

const link = {
  type: 'FEATURES/UNIVERSAL-LINKING/CREATE/SUCCESS',
  payload: { url: 'https://dev.portal.test/x', otherInfo: {} },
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

it('keeps the same state object when an action means nothing', () => {
  expect(rootReducer(used, { type: 'other' })).toBe(used);
});
