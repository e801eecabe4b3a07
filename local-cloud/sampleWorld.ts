import { clearFaults } from './core/faults';
import { setOnline } from './core/network';
import { forgetRequests } from './core/requestLog';
import { resetWorld, type WorldSize } from './core/world';
import { sendSampleMails } from './identity/codes';
import { invitations } from './organisation/invitations';

/** Everything as new. The open invitations add members and mails, so they are sent before anybody looks. */
export function startSampleWorld(size?: WorldSize) {
  resetWorld(size);
  clearFaults();
  forgetRequests();
  setOnline(true);
  invitations();
  sendSampleMails();
}
