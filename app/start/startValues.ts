// Stored values that every start sets or removes.
import { IS_TEST_ENABLED } from '@/core/config/constants';
import { keyLogToFileEnabled, keyMQTTConnectionKey } from '@/core/config/storageKeys';
import sessionStore from '@/core/utils/sessionStore';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';
import { keepFirstOwner } from '@/framework/offline/places';

const warn = (error: unknown) => console.warn('Error in preparing stored values:', describeError(error));

export const switchTestLogsOn = () => {
  if (!IS_TEST_ENABLED) return;
  sessionStore.setItem(keyLogToFileEnabled, true);
  keyValue.setItem(keyLogToFileEnabled, 'true').catch(warn);
};

export const noteOwnerOfCaptures = () => void keepFirstOwner().catch(warn);

/** A connection of the last run is gone, and its mark would keep live data from connecting. */
export const forgetBrokerConnection = () => keyValue.multiRemove(['ConnectionKey', keyMQTTConnectionKey]).catch(warn);
