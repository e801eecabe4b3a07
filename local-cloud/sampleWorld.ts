import { clearFaults } from './core/faults';
import { setOnline } from './core/network';
import { forgetRequests } from './core/requestLog';
import { resetWorld, type WorldSize } from './core/world';
import { sendSampleMails } from './identity/codes';
import { invitations } from './organisation/invitations';

/**
 * Resets everything. Open invitations add members and mails, so they are made at once and not when somebody first
 * looks.
 */
export function startSampleWorld(size?: WorldSize) {
  resetWorld(size);
  clearFaults();
  forgetRequests();
  setOnline(true);
  invitations();
  sendSampleMails();
}
