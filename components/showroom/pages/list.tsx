import { memo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { VTCard } from '@/components/kit/VTCard/VTCard';
import { VTFlashList } from '@/components/kit/VTFlashList/VTFlashList';
import { VTRefreshControl } from '@/components/kit/VTRefreshControl/VTRefreshControl';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

type Sensor = { id: number; name: string; place: string };

const sensors: Sensor[] = Array.from({ length: 10_000 }, (_, place) => ({
  id: place + 1,
  name: `Sensor ${place + 1}`,
  place: `Hall ${(place % 12) + 1}, line ${(place % 7) + 1}`,
}));

const keyOf = ({ id }: Sensor) => String(id);

export const ListPage = () => {
  const [opened, setOpened] = useState('');
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = () => {
    setIsRefreshing(true);
    setTimeout(() => setIsRefreshing(false), 1500);
  };
  return (
    <VTView style={styles.page}>
      <VTText fontSize="h4" style={styles.note}>
        {opened ? `Opened ${opened}` : '10,000 cards'}
      </VTText>
      <VTFlashList
        data={sensors}
        keyExtractor={keyOf}
        estimatedItemSize={65}
        refreshControl={<VTRefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
        renderItem={({ item }) => <SensorCard sensor={item} onOpen={setOpened} />}
      />
    </VTView>
  );
};

const SensorCard = memo(({ sensor, onOpen }: { sensor: Sensor; onOpen: (name: string) => void }) => (
  <VTCard onPress={() => onOpen(sensor.name)} style={styles.card}>
    <VTView style={styles.mark} />
    <VTView>
      <VTText fontWeight="medium">{sensor.name}</VTText>
      <VTText fontSize="h5" color={Colors.disabledText}>
        {sensor.place}
      </VTText>
    </VTView>
  </VTCard>
));

const styles = StyleSheet.create({
  page: { flex: 1 },
  note: { marginHorizontal: 16, marginBottom: 8 },
  card: { paddingHorizontal: 12, paddingVertical: 6, gap: 12 },
  mark: { width: 10, height: 10, borderRadius: 5, backgroundColor: Colors.success },
});
