import { action } from '@/core/sagas/operation';

/** What the log-out clears outside the store. The setters belong to the app's layout, which outlives every screen. */
export interface LeavingUser {
  slug: string | undefined;
  setSlug?: (slug: string | undefined) => void;
  setPermissions?: (permissions: undefined) => void;
  /** Absent when the user did not ask for the log-out: his work waits until he is back. */
  clearWork?: () => Promise<void>;
  /** What he reads at the log-in, when he did not ask for the log-out. */
  farewell?: string;
}

export const sessionEndedText = 'Your session has ended. Please log in again.';

export const startLogout = action('FEATURES/AUTH/LOGOUT_START', (user: LeavingUser) => ({ user }));
