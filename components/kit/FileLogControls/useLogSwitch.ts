// The user's own switch for log files: kept over restarts, and in the session store for the logger.
import { useEffect, useState } from 'react';
import { keyLogToFileEnabled } from '@/core/config/storageKeys';
import sessionStore from '@/core/utils/sessionStore';
import { describeError } from '@/core/logging/describeError';
import { keyValue } from '@/core/phone/keyValue';

export const useLogSwitch = () => {
  const [isOn, setIsOn] = useState(false);
  const [isRead, setIsRead] = useState(false);

  useEffect(() => {
    keyValue
      .getItem(keyLogToFileEnabled)
      .then(kept => kept === 'true' && setIsOn(true))
      .catch(error => console.warn('Log switch not read:', describeError(error)))
      .finally(() => setIsRead(true));
  }, []);

  useEffect(() => {
    // Until the stored value has been read, "off" is only the default and must not be stored.
    if (!isRead) return;
    sessionStore.setItem(keyLogToFileEnabled, isOn);
    // Gives the log file its first line, so that there is a file to send at once.
    if (isOn) console.info('File Logger is enabled');
    keyValue
      .setItem(keyLogToFileEnabled, String(isOn))
      .catch(error => console.warn('Log switch not kept:', describeError(error)));
  }, [isOn, isRead]);

  return [isOn, setIsOn] as const;
};
