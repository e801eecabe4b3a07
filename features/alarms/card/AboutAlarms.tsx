// Names the alarms that a dialog is about: the list lies covered below it, and may have changed since the press.
import { StyleSheet } from 'react-native';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import type { AlarmRecord } from '@/core/records/alarm';
import { usePath } from './usePath';

/** Machines of a kind raise alarms of the same name. */
const OneAlarm = ({ alarm }: { alarm: AlarmRecord }) => {
  const path = usePath(alarm.device_ids);
  return (
    <>
      <VTText fontWeight="medium" numberOfLines={3}>
        {alarm.name || '--'}
      </VTText>
      {path && path !== '--' ? (
        <VTText fontSize="h4" numberOfLines={3}>
          {path}
        </VTText>
      ) : null}
    </>
  );
};

export const AboutAlarms = ({ alarms }: { alarms: readonly AlarmRecord[] }) => {
  const [first, ...others] = alarms;
  if (!first) return null;
  return (
    <VTView style={styles.about}>
      {others.length === 0 ? (
        <OneAlarm alarm={first} />
      ) : (
        <VTText numberOfLines={4}>
          {`${alarms.length} alarms: ${alarms.map(({ name }) => name || '--').join(', ')}`}
        </VTText>
      )}
    </VTView>
  );
};

const styles = StyleSheet.create({ about: { paddingHorizontal: 16, paddingTop: 12, gap: 2 } });
