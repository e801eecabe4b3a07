/*
 * Draws orbit plots for pairs of directions, one web page per pair. The outer page decides from
 * the orientation how many to mount, and each mounted one puts its own data into its bridge.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useOrientation } from '@/components/hooks/useOrientation';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTView } from '@/components/kit/VTView/VTView';
import { useSampleChart } from '@/components/showroom/chartPages/useSampleChart';
import { orbitOf } from '@/components/showroom/chartSamples/orbit';

const pairs = ['Horizontal - Vertical', 'Horizontal - Axial', 'Vertical - Axial'] as const;

/**
 * A component of its own because hooks cannot be called a varying number of times within one
 * parent.
 */
const OrbitPage = ({ place, pair }: { place: number; pair: string }) => {
  const { bridge, WebViewWithBridge } = useSampleChart('orbit_plot');
  useEffect(() => {
    bridge.setState({ orbitPlotData: orbitOf(place, pair) });
  }, [bridge, place, pair]);
  return (
    <VTView style={styles.orbit}>
      <WebViewWithBridge errorId={`TA Orbit plot ${place}`} />
    </VTView>
  );
};

// Each orbit is a page of its own; where there is room, three stand side by side.
export const OrbitsViewPage = () => {
  // Portrait keeps only place 0, "Horizontal - Vertical". Its key and position stay the same on
  // rotation, so that page is not remounted while the other two come and go.
  const isWide = useOrientation() === 'LANDSCAPE';
  return (
    <VTHStack style={styles.row}>
      {pairs.map((pair, place) => (isWide || place === 0 ? <OrbitPage key={pair} place={place} pair={pair} /> : null))}
    </VTHStack>
  );
};

const styles = StyleSheet.create({ row: { flex: 1, gap: 4 }, orbit: { flex: 1 } });
