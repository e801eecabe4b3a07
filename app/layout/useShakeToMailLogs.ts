// Testers shake the phone to send what it logged.
import { useEffect } from 'react';
import { IS_TEST_ENABLED } from '@/core/config/constants';
import { sendLogsViaMail } from '@/core/logging/loggerUpload';
import { listenToShake } from '@/core/phone/shake';
import { debounce } from '@/core/utils/debounce';

// A shake is a burst of jolts, and one mail is enough.
const burstMs = 500;

export const useShakeToMailLogs = () => {
  useEffect(() => {
    if (!IS_TEST_ENABLED) return;
    console.info('Running in Testing mode, enabling shake detection for log emailing');
    const sendLogs = debounce(() => {
      console.info('Detected shake, opening email app to send logs');
      void sendLogsViaMail();
    }, burstMs);
    const stop = listenToShake(sendLogs);
    return () => {
      stop();
      sendLogs.cancel();
    };
  }, []);
};
