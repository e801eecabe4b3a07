// The system's own windows, for mails and whatever else is shared: what would open one is told instead, and counts as sent.
import { expoModules } from '../expoModules';
import { modules } from '../modules';
import { soon } from '../tasks';
import { log } from '../wire';

const told =
  <T>(title: string, answer: T) =>
  (...args: unknown[]): T => {
    log(title, ...args);
    return answer;
  };

expoModules.ExpoClipboard = { setStringAsync: told('Copies', true), getStringAsync: () => '' };
expoModules.ExpoMailComposer = {
  isAvailableAsync: () => true,
  composeAsync: told('Writes a mail', { status: 'sent' }),
};
expoModules.ExpoSharing = { isAvailableAsync: () => true, shareAsync: told('Shares', null) };

const share = told('Shares', { action: 'sharedAction' });
type Done = (isShared: boolean, way: string) => void;
modules.ShareModule = { share: (content: object) => Promise.resolve(share(content)) };
modules.ActionSheetManager = {
  showShareActionSheetWithOptions: (content: object, _onError: unknown, done: Done) => {
    share(content);
    soon(() => done(true, 'com.apple.UIKit.activity.Mail'));
  },
};
