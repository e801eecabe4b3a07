/*
 * Shows the modem's number and one SIM card of the sensor, all read-only. The last known device
 * and the chosen slot go through networkOf, and its result is kept in state and handed back to it
 * on the next render, so that a slot without a card can leave the former one standing.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import type { SIMSlotType } from '@/core/config/enums';
import { networkOf, noNetwork, type SIMRecord } from './simCards';
import { styles } from './styles';
import { useLastDevice } from './useLastDevice';

/**
 * A changed value is also a changed key, which mounts a new field, since a default value counts
 * only at the start.
 */
const Field = ({ label, value }: { label: string; value: string }) => (
  <VTTextInput key={value} label={label} defaultValue={value || '--'} disabled testID={`NETWORK_SETTINGS/${label}`} />
);

/**
 * The slot may come as text: 1 and '1' both give "SIM 1", and other values give "SIM 2".
 */
const SimTitle = ({ sim }: { sim: SIMRecord }) => {
  const backgroundColor = sim.enabled ? Colors.success : Colors.disabledText;
  return (
    <VTHStack style={own.simTitle}>
      <VTView style={[own.dot, { backgroundColor }]} />
      <VTText fontWeight="medium">{Number(sim.slot_id) === 1 ? 'SIM 1' : 'SIM 2'}</VTText>
      <VTView style={[own.line, { backgroundColor }]} />
    </VTHStack>
  );
};

export const DeviceNetworkSettings = ({ selectedSIM }: { selectedSIM: SIMSlotType }) => {
  const device = useLastDevice();
  const [shown, setShown] = useState(noNetwork);
  const network = networkOf(device, selectedSIM, shown);
  // Setting state while rendering makes React render again at once. That ends because networkOf
  // returns the same object when nothing has changed.
  if (network !== shown) setShown(network);
  const { imei, sim } = network;
  return (
    <VTView style={styles.body}>
      <Field label="IMEI No." value={imei} />
      <SimTitle sim={sim} />
      <Field label="APN Name" value={sim.APN} />
      <Field label="ICCID" value={sim.ICCID} />
      <Field label="Network Provider" value={sim.CARRIER} />
    </VTView>
  );
};

const own = StyleSheet.create({
  simTitle: { alignItems: 'center', gap: 8, marginTop: 16 },
  dot: { width: 10, height: 10, borderRadius: 5 },
  line: { flex: 1, height: 1 },
});
