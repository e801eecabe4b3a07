import { memo, useEffect, useState } from 'react';
import { Platform } from 'react-native';
import { settings } from '@/core/config/settings';
import { useAppDispatch } from '@/core/store';
import { getEnvName } from '@/core/utils/urls';
import { checkVersionUpdate } from './checkVersionUpdate';
import { DownloadBar } from './DownloadBar';
import { UpdateType } from './updateType';

// Test deployments are installed by hand: no store knows them.
const isProduction = getEnvName() === settings.PRODUCTION_ENV_NAME;

/** Once per start: asks for an update when the store has a newer version. */
export const InAppUpdateChecker = memo(() => {
  const dispatch = useAppDispatch();
  const [updateType, setUpdateType] = useState<UpdateType | undefined>();

  useEffect(() => {
    if (isProduction) void checkVersionUpdate(dispatch, setUpdateType);
    else console.info('The update check is skipped outside production');
  }, [dispatch]);

  return Platform.OS === 'android' && updateType === UpdateType.OPTIONAL ? <DownloadBar /> : null;
});
