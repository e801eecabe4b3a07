import { action } from '@/core/sagas/operation';

/** What the log-out clears outside the store. The setters belong to the app's layout, which outlives every screen. */
export interface LeavingUser {
  slug: string | undefined;
  setSlug?: (slug: string | undefined) => void;
  setPermissions?: (permissions: readonly string[]) => void;
  /** Absent when the user did not ask for the log-out: his work waits until he is back. */
  clearWork?: () => Promise<void>;
}

export const startLogout = action('FEATURES/AUTH/LOGOUT_START', (user: LeavingUser) => ({ user }));
