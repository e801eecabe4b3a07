import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';
import { writeOrbit } from '@/components/showroom/chartSamples/fillBridge';
import { orbitPoints } from '@/components/showroom/chartSamples/orbit';

const pairs = ['Horizontal - Vertical', 'Horizontal - Axial', 'Vertical - Axial'] as const;

const OrbitPage = ({ place }: { place: number }) => {
  const { bridge, WebViewWithBridge } = useSampleChart('orbit_plot');
  useEffect(() => {
    const radians = 0.7 * (place + 1);
    const degreeValue = (radians * 180) / Math.PI;
    writeOrbit(bridge, 'type.orbitPlotReadyData', {
      chartData: orbitPoints(radians, place),
      degreeValue,
      radianValue: radians,
      axisFullName: pairs[place],
    });
  }, [bridge, place]);
  return (
    <VTView style={styles.orbit}>
      <WebViewWithBridge errorId={`TA Orbit plot ${place}`} />
    </VTView>
  );
};

// Each orbit is a page of its own; where there is room, three stand side by side.
export const OrbitsViewPage = () => {
  const isWide = useOrientation() === 'LANDSCAPE';
  return (
    <VTHStack style={styles.row}>
      {pairs.map((pair, place) => (isWide || place === 0 ? <OrbitPage key={pair} place={place} /> : null))}
    </VTHStack>
  );
};

const styles = StyleSheet.create({ row: { flex: 1, gap: 4 }, orbit: { flex: 1 } });
