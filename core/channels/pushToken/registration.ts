// Registers the phone's push token for one organisation: again after a failure, a few times, and
// again when the push service replaces the token.
import { maxFCMTokenPostRetries } from '@/core/config/constants';
import { keyFcmToken } from '@/core/config/storageKeys';
import { removeToast, toast } from '@/core/feedback/toasts';
import { AuthService } from '@/core/identity/AuthService';
import { VTBugsnag } from '@/core/logging/bugsnag';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { pushMessaging } from '@/core/phone/push';
import type { StoreAction } from '@/core/reducer';
import { addFCMTokenAction, deleteFCMTokenAction } from './actions';
import { claimPushToken } from './tokenOwner';

/** Also makes sure that nobody else's pushes reach the phone. */
const isUserKnown = async (): Promise<boolean> => {
  try {
    const { username, attributes } = await new AuthService().getCurrentUserInfo();
    await claimPushToken(username);
    return Object.keys(attributes).length > 0;
  } catch (error) {
    console.warn('No push registration without a user:', describeError(error));
    return false;
  }
};

const storeToken = (token: string) =>
  keyValue
    .setItem(keyFcmToken, token)
    .catch((error: unknown) => console.warn('Push token not stored:', describeError(error)));

export class PushTokenRegistration {
  private failures = 0;
  private pendingToken: string | undefined;
  /** True while the token is neither registered nor on its way to the cloud. */
  private isUndone = true;
  private isOver = false;
  /** The toast about pushes that won't come. */
  private toldKey: string | undefined;
  private stopListening: (() => void) | undefined;

  constructor(
    private readonly slug: string,
    private readonly dispatch: (action: StoreAction) => void,
  ) {}

  async start(): Promise<void> {
    this.stopListening = pushMessaging.listenToTokenChange(() => void this.replaceToken());
    await this.register();
  }

  /** The network or the service may have been away: what failed then may succeed now. */
  async tryAgain(): Promise<void> {
    if (!this.isUndone) return;
    this.failures = 0;
    await this.register();
  }

  stop(): void {
    this.isOver = true;
    this.stopListening?.();
  }

  async succeeded(): Promise<void> {
    if (this.pendingToken === undefined) return;
    this.failures = 0;
    if (this.toldKey) this.dispatch(removeToast(this.toldKey));
    this.toldKey = undefined;
    await storeToken(this.pendingToken);
  }

  async failed(): Promise<void> {
    if (this.pendingToken === undefined) return;
    this.failures += 1;
    await storeToken('');
    this.isUndone = !(await this.sendNotifTokenToCloud());
  }

  private async register(): Promise<void> {
    this.isUndone = false;
    this.isUndone = !((await isUserKnown()) && (await this.sendNotifTokenToCloud()));
  }

  /** Returns whether a request went out, so that an answer will come. */
  private async sendNotifTokenToCloud(): Promise<boolean> {
    if (this.isOver) return false;
    if (this.failures >= maxFCMTokenPostRetries) {
      this.giveUp();
      return false;
    }
    try {
      const token = await pushMessaging.readToken();
      if (this.isOver) return false;
      if (token === '') {
        await storeToken('');
        VTBugsnag.notify('Error getting FCM Token:', "User's device does not have a device token. FCM Toke is blank.");
        return false;
      }
      this.pendingToken = token;
      this.dispatch(addFCMTokenAction({ token, slug: this.slug }));
      return true;
    } catch (error) {
      VTBugsnag.notify('Error getting FCM Token:', error);
      return false;
    }
  }

  private giveUp(): void {
    if (this.toldKey) return;
    const told = toast({
      title: 'Notification linking error',
      message: 'Please logout and login again to receive notifications',
      kind: 'error',
    });
    this.toldKey = told.notification.key;
    this.dispatch(told);
  }

  /** Does nothing without a stored token: it was never registered, or the user is logging out. */
  private async replaceToken(): Promise<void> {
    try {
      const former = await keyValue.getItem(keyFcmToken);
      if (!former || this.isOver) return;
      this.dispatch(deleteFCMTokenAction({ token: former, slug: this.slug }));
      this.isUndone = !(await this.sendNotifTokenToCloud());
    } catch (error) {
      console.warn('Push token not replaced:', describeError(error));
      this.isUndone = true;
    }
  }
}
