import { useSafeIsFocused } from '@/components/hooks/useSafeIsFocused';
import type { AppNavigation } from '@/core/navigation';
import { AutoConnectionHandler } from '../scan/AutoConnectionHandler';

interface SensorFinderProps {
  navigation: Pick<AppNavigation, 'navigate'>;
  /** True while the user has something to read first: nothing is connected then. */
  isResting?: boolean;
}

/** Connects a lone sensor; several lead to the choice. Rests while another screen lies over this one. */
export const SensorFinder = ({ navigation, isResting = false }: SensorFinderProps) => (
  <AutoConnectionHandler
    autoConnectDisabled={!useSafeIsFocused() || isResting}
    onMultiDeviceDetect={() => navigation.navigate('BLEDeviceListScreen')}
  />
);
