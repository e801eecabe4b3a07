/*
 * Tells about one sensor in labelled lines under its name. A sensor at ALERT_NONE is described
 * from its own record: description, provisioning, level and last contact. With a different level,
 * or none given, the lines are the alarm texts passed in beside the device. The dialog keeps no
 * state; Ok dispatches a dismissal by the dialog's id.
 */
import { StyleSheet } from 'react-native';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { DIALOG_ASSET_IMAGE_STATUS, dismissDialog } from '@/core/feedback/dialogs';
import { useAppDispatch } from '@/core/store';
import { lastContactText } from '@/core/records/lastContact';
import type { DeviceRecord } from '@/core/records/device';
import type { AlarmTexts } from './alarmTexts';

/**
 * A line without a value is still drawn, with '--' in its place.
 */
type Line = [label: string, value?: string];

/**
 * Generated certificates are shown as provisioning in progress, so the user reads one status for
 * both steps.
 */
const quietLines = (device: DeviceRecord): Line[] => [
  ['Description', device.description],
  [
    'Provisioning Status',
    device.provisioning_status === 'PROV-CERTS-GENERATED' ? 'PROV-IN-PROGRESS' : device.provisioning_status,
  ],
  ['Alert Level', device.alert_level],
  ['Last Connected', lastContactText(device.last_connected_ts)],
];

const alarmLines = ({ anomaly, diagnosis, recommendation }: AlarmTexts): Line[] => [
  ['Anomaly', anomaly],
  ['Diagnosis', diagnosis],
  ['Rec. ', recommendation],
];

export const DeviceInfoAlarmDialog = ({
  selectedDevice: device,
  ...texts
}: AlarmTexts & { selectedDevice: DeviceRecord }) => {
  const dispatch = useAppDispatch();
  const isQuiet = device.alert_level === 'ALERT_NONE';
  // Matters only for a quiet sensor: one with an alarm gets no hint to provision, even if it has
  // no unit.
  const hasNoUnit =
    device.provisioning_status === 'DE-PROVISIONED' || device.provisioning_status === 'NEVER-PROVISIONED';
  // The labels are also the React keys of the lines, so they must stay different within one list,
  // 'Name' included.
  const lines: Line[] = [['Name', device.name], ...(isQuiet ? quietLines(device) : alarmLines(texts))];
  return (
    <VTView style={styles.dialog}>
      {lines.map(([label, value]) => (
        <VTHStack key={label}>
          <VTText fontSize="h4" fontWeight="semiBold" disableTrim style={styles.label}>
            {`${label}: `}
          </VTText>
          <VTText fontSize="h4" style={styles.value}>
            {value ?? '--'}
          </VTText>
        </VTHStack>
      ))}
      {isQuiet && hasNoUnit ? <VTText fontSize="h4">Provision to capture data</VTText> : null}
      <VTButton onPress={() => dispatch(dismissDialog({ id: DIALOG_ASSET_IMAGE_STATUS }))} style={styles.button}>
        Ok
      </VTButton>
    </VTView>
  );
};

const styles = StyleSheet.create({
  dialog: { padding: 20, gap: 10 },
  label: { flexShrink: 0 },
  value: { maxWidth: '80%', flexShrink: 1 },
  button: { width: 100, alignSelf: 'center', marginTop: 8 },
});
