// What the map says about one sensor, and the way to its alarms.
import type { Dispatch } from 'redux';
import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import type { MapBubble } from '@/components/webview/contracts/dashboard';
import { DIALOG_MAP_CHART_ALARM_INFO, dismissDialog, showDialog } from '@/core/feedback/dialogs';
import type { OpensScreens } from '@/core/navigation';
import { severityTypeTextMap } from '@/core/records/alarm';
import { AlertKey } from '@/core/records/alertKeys';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { AssetAlertIndicator } from '@/features/device/asset-status/views';
import { selectCachedDevices } from '@/features/device/assets/public';

interface MapChartAlarmDialogProps {
  bubble: MapBubble;
  navigation: OpensScreens;
}

/**
 * Uses the same id as showDialog below, otherwise the buttons would not close this dialog.
 */
const close = dismissDialog({ id: DIALOG_MAP_CHART_ALARM_INFO });

/**
 * The hooks run while rendering, and the function returned is for the press. It works with the
 * devices and the bubble of the latest render.
 */
const useGoToAlarm = ({ bubble, navigation }: MapChartAlarmDialogProps) => {
  const dispatch = useAppDispatch();
  const devices = useAppSelector(selectCachedDevices);
  const { severity, alarmInfo } = bubble;
  return () => {
    // Closing comes first, so the dialog does not stay open over the alarms screen.
    dispatch(close);
    // Ids are compared as strings, so a device with id 7 matches a deviceId of '7'. navigateTS is
    // taken at the press, so going to the same sensor again later gives different params.
    const params = {
      navigateTS: Date.now(),
      // The sensors may still be on their way: its id is enough to find its alarms.
      deviceOrGroupData: devices.find(({ id }) => String(id) === String(alarmInfo.deviceId)) ?? {
        id: alarmInfo.deviceId,
      },
      alertKey: AlertKey.ASSET,
      alarmTypeKey: 'ASSET' as const,
      severity,
    };
    // Names the stack and the screen within it, since the params are meant for AlarmsScreen and
    // not for the stack.
    navigation.navigate('AlarmsStack', { screen: 'AlarmsScreen', params, pop: true });
  };
};

export const MapChartAlarmDialog = (props: MapChartAlarmDialogProps) => {
  const dispatch = useAppDispatch();
  const goToAlarm = useGoToAlarm(props);
  const { severity, alarmInfo } = props.bubble;
  // A missing name becomes '--' and so keeps its line, while a missing age or anomaly drops out in
  // the filter. With no name, an age of '2 h' and no anomaly, two lines remain: Name with '--' and
  // Age with '2 h'.
  const lines = [
    ['Name', alarmInfo.name ?? '--'],
    ['Age', alarmInfo.age],
    ['Anomaly', alarmInfo.anomaly],
  ].filter(([, value]) => value);
  // Dismiss is offered for every severity, but the way to the alarms only when it is not
  // ALERT_NONE.
  return (
    <VTView style={styles.dialog}>
      <VTHStack style={styles.title}>
        <AssetAlertIndicator assetSeverity={severity} />
        <VTText fontSize="h2" fontWeight="semiBold">
          {severityTypeTextMap[severity]}
        </VTText>
      </VTHStack>
      {lines.map(([label, value]) => (
        <VTHStack key={label}>
          <VTText fontWeight="semiBold" disableTrim style={styles.label}>{`${label}: `}</VTText>
          <VTText style={styles.value}>{value}</VTText>
        </VTHStack>
      ))}
      <VTHStack style={styles.buttons}>
        <VTButton onPress={() => dispatch(close)}>Dismiss</VTButton>
        {severity !== 'ALERT_NONE' && <VTButton onPress={goToAlarm}>Go to alarm</VTButton>}
      </VTHStack>
    </VTView>
  );
};

/**
 * A plain function rather than a hook, so it can be called from an event handler. The caller
 * passes dispatch and navigation in, and the dialog gets navigation as a prop instead of looking
 * it up where it is drawn.
 */
export const showMapChartAlarmDialog = (dispatch: Dispatch, bubble: MapBubble, navigation: OpensScreens): void => {
  dispatch(
    showDialog({
      id: DIALOG_MAP_CHART_ALARM_INFO,
      isDismissible: true,
      customComponentJSXElement: <MapChartAlarmDialog bubble={bubble} navigation={navigation} />,
    }),
  );
};

/**
 * The components above may use styles before this line because they read it only when they render,
 * after the module has loaded. A label keeps its width while the value beside it shrinks, so a
 * long anomaly does not squeeze its label.
 */
const styles = StyleSheet.create({
  dialog: { padding: 20, gap: 10 },
  title: { justifyContent: 'center', alignItems: 'center', gap: 8 },
  label: { flexShrink: 0 },
  value: { flexShrink: 1 },
  buttons: { justifyContent: 'center', gap: 12, marginTop: 8 },
});
