import { type Ref, useImperativeHandle } from 'react';
import { useNavigation } from '@react-navigation/native';
import { useSlugContext } from '@/core/contexts';
import { VTBugsnag } from '@/core/logging/bugsnag';
import type { AppNavigation } from '@/core/navigation';
import type { AlarmTypeKey } from '@/core/records/alarm';
import { useAppDispatch } from '@/core/store';
import { type AlarmNavigationSource, openAlarmTarget } from './openAlarmTarget';

export type OnNavigationIconPress = (
  deviceIds: readonly number[],
  eventIds: readonly (number | string)[],
  latest: number,
  redirectType: string,
  redirectURL: string | undefined,
  alarmType: AlarmTypeKey,
  source?: AlarmNavigationSource,
) => void;

export interface AlarmRedirectionHandle {
  onNavigationIconPress: OnNavigationIconPress;
}

/** Draws nothing. Its ref lets a screen open what an alarm points to. */
export const AlarmRedirectionHandler = ({ ref }: { ref: Ref<AlarmRedirectionHandle> }) => {
  const { slug } = useSlugContext();
  const navigation = useNavigation<AppNavigation>();
  const dispatch = useAppDispatch();
  useImperativeHandle(
    ref,
    () => ({
      onNavigationIconPress: (deviceIds, eventIds, latest, type, url, alarmType, source) => {
        const target = { deviceIds, eventIds, latest, type, url, alarmType, source };
        openAlarmTarget(target, { slug, navigation, dispatch }).catch((error: unknown) =>
          VTBugsnag.notify("An alarm's target could not be opened", error),
        );
      },
    }),
    [slug, navigation, dispatch],
  );
  return null;
};
