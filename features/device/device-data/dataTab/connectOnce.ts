import { keyMQTTConnectionKey } from '@/core/config/storageKeys';
import { AuthService } from '@/core/http';
import { keyValue } from '@/core/phone/keyValue';

/** The broker is registered once a run and sign-in: both ends remove the marker that says so. */
export const connectToBrokerOnce = async (): Promise<void> => {
  const marker = await keyValue.getItem(keyMQTTConnectionKey);
  if (!marker) new AuthService().connectToMQTTBroker();
};
