import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import type { AppNavigation } from '@/core/navigation';
import { AutoConnectionHandler } from '../scan/AutoConnectionHandler';

/** Connects a lone sensor; several lead to the choice. Rests while another screen lies over this one. */
export const SensorFinder = ({ navigation }: { navigation: Pick<AppNavigation, 'navigate'> }) => (
  <AutoConnectionHandler
    autoConnectDisabled={!useSafeIsFocused()}
    onMultiDeviceDetect={() => navigation.navigate('BLEDeviceListScreen')}
  />
);
