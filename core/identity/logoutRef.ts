import { createRef } from 'react';

export interface LogoutHandle {
  /** With true the user is asked only when photos would be lost. */
  initLogout: (skipConfirm?: boolean) => Promise<void>;
}

/** Any screen of the signed-in app logs its user out by it; empty while nobody is signed in. */
export const logoutRef = createRef<LogoutHandle>();
