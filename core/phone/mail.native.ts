import * as Composer from 'expo-mail-composer';
import { files } from '@/core/phone/files';
import type { MailComposer } from './mail.types';

export type { Mail, MailAnswer } from './mail.types';

export const composeMail: MailComposer['composeMail'] = async mail => {
  try {
    if (!(await Composer.isAvailableAsync())) return { error: 'not_available' };
    const attachments = await Promise.all((mail.attachments ?? []).map(path => files.viewUri(path)));
    const { status } = await Composer.composeAsync({
      subject: mail.subject,
      recipients: mail.recipients,
      body: mail.body,
      isHtml: false,
      attachments,
    });
    return { event: status };
  } catch (error) {
    return { error: error instanceof Error ? error.message : String(error) };
  }
};
