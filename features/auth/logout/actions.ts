import { action } from '@/core/sagas/operation';

/** What the log-out clears outside the store. The setters belong to the app's layout, which outlives every screen. */
export interface LeavingUser {
  slug: string | undefined;
  setSlug?: (slug: string | undefined) => void;
  setPermissions?: (permissions: readonly string[]) => void;
}

export const startLogout = action('FEATURES/AUTH/LOGOUT_START', (user: LeavingUser) => ({ user }));
