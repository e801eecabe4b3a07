import { resetWorld, type WorldSize } from './core/world';
import { invitations } from './organisation/invitations';

/** Everything as new. The open invitations add members and mails, so they are sent before anybody looks. */
export function startSampleWorld(size?: WorldSize) {
  resetWorld(size);
  invitations();
}
