// The outbox: every mail that the services would send, with its links.
import { inWorld } from './world';

export type Mail = { time: number; to: string; subject: string; links: string[] };

const outbox = inWorld<Mail[]>(() => []);

export const sentMails = () => outbox();
export const sendMail = (to: string, subject: string, links: string[]) => {
  outbox().push({ time: Date.now(), to, subject, links });
};
