export interface Mail {
  subject: string;
  recipients: string[];
  body: string;
  /** paths of files */
  attachments?: string[];
}

export interface MailAnswer {
  /** "not_available": the phone has no mail account or mail app */
  error?: string;
  /** what the user did with the mail, as far as the phone tells */
  event?: string;
}

export interface MailComposer {
  /** Opens the phone's composer and answers once; never rejects. */
  composeMail(mail: Mail): Promise<MailAnswer>;
}
