// Opens a mail to the support team that names the report whose log was sent.
import { call, put, takeLatest } from 'typed-redux-saga';
import { supportTeamEmailID } from '@/core/config/constants';
import { toast } from '@/core/feedback/toasts';
import { composeMail } from '@/core/phone/mail';
import { action } from '@/core/sagas/operation';

export interface SupportDetails {
  reportID: string;
  orgName: string;
  userLoginEmail: string;
}

export const ContactSupportActions = {
  emailSupport: action('FRAMEWORK/CONTACT_SUPPORT_OPEN_MAIL', (details: SupportDetails) => ({ ...details })),
};

export const CONTACT_SUPPORT_OPEN_MAIL = ContactSupportActions.emailSupport.type;

const detailsText = ({ reportID, orgName, userLoginEmail }: SupportDetails): string =>
  `\nMobile App Report ID: ${reportID}\nSite Name: ${orgName}\nLogin Email: ${userLoginEmail}`;

const bodyWith = (details: string): string =>
  `\n\n\n\n##- Please type your message above this line. -##\n\nPlease do not edit the below details.\n${details}\n`;

function* openSupportMail(details: ReturnType<typeof ContactSupportActions.emailSupport>) {
  const { event, error } = yield* call(composeMail, {
    subject: `${details.orgName} - Needs support`,
    recipients: [supportTeamEmailID],
    body: bodyWith(detailsText(details)),
  });
  console.error(`Support contact email error event: ${event} | Error: ${error}`);
  if (error === undefined) return;
  yield* put(
    error === 'not_available'
      ? toast({
          title: 'Email sending failed',
          message: 'Verify if the Mail app is installed and configured with your email',
          kind: 'error',
        })
      : toast({ title: 'Email send failed', message: error, kind: 'error' }),
  );
}

export function* watchContactSupportSaga() {
  yield* takeLatest(CONTACT_SUPPORT_OPEN_MAIL, openSupportMail);
}
