import type { MailComposer } from './mail.types';
import { recordPhoneCall } from './records';

export type { Mail, MailAnswer } from './mail.types';

export const composeMail: MailComposer['composeMail'] = async mail => {
  recordPhoneCall('mail', 'compose', mail);
  return { event: 'sent' };
};
