import type { ReactNode } from 'react';
import { AccessPermit, useCheckAccess } from '@/core/identity/rights';

interface CanAccessProps {
  /** A name of the permission tables. */
  action: string;
  data?: unknown;
  /** Shown until the user's rights have arrived. */
  notReady?: ReactNode;
  /** Shown to a user without the right. */
  no?: ReactNode;
  children?: ReactNode;
}

export const CanAccess = ({ action, data, notReady = null, no = null, children }: CanAccessProps): ReactNode => {
  const content = { [AccessPermit.NOT_READY]: notReady, [AccessPermit.ALLOW]: children, [AccessPermit.DENY]: no };
  return content[useCheckAccess(action, data)];
};
