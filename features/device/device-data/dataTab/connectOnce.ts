import { keyMQTTConnectionKey } from '@/core/config/storageKeys';
import { AuthService } from '@/core/identity/AuthService';
import { keyValue } from '@/core/phone/keyValue';

/** Registers the broker unless that was done since the app's start and the sign-in: both remove the marker. */
export const connectToBrokerOnce = async (): Promise<void> => {
  const marker = await keyValue.getItem(keyMQTTConnectionKey);
  if (!marker) new AuthService().connectToMQTTBroker();
};
