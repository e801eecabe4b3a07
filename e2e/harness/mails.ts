import type { Cloud } from './cloud';
import { eventually } from './page';

interface Mail {
  to: string;
  links: string[];
}

/** The newest mailed link to the address that contains the part; waits for its mail. */
export const mailedLink = (cloud: Cloud, address: string, part: string): Promise<string> =>
  eventually(`a mail for ${address}`, async () => {
    const mails = await cloud.get<Mail[]>('mails');
    return mails
      .filter(({ to }) => to === address)
      .flatMap(({ links }) => links)
      .findLast(link => link.includes(part));
  });
