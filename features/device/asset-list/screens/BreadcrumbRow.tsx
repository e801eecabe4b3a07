import { memo, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { VTBreadcrumb } from '@/components/kit/VTBreadcrumb/VTBreadcrumb';
import { expandCollapseAnimationDuration } from '@/core/config/constants';
import { DeviceListTestIDs } from '@/features/device/groups/public';

interface BreadcrumbRowProps {
  names: readonly string[];
  onCrumbPress: (index: number) => void;
  /** A search looks through everything below: where the list stands is of no use then. */
  isFolded: boolean;
}

const rowHeight = 44;

export const BreadcrumbRow = memo(({ names, onCrumbPress, isFolded }: BreadcrumbRowProps) => {
  const target = isFolded ? 0 : rowHeight;
  const [height] = useState(() => new Animated.Value(target));
  useEffect(() => {
    Animated.timing(height, {
      toValue: target,
      duration: expandCollapseAnimationDuration,
      useNativeDriver: false,
    }).start();
  }, [height, target]);
  return (
    <Animated.View style={[styles.row, { height }]}>
      <VTBreadcrumb
        entities={names}
        flowDepth={names.length - 1}
        onCrumbPress={onCrumbPress}
        testID={DeviceListTestIDs.BREADCRUMBS}
      />
    </Animated.View>
  );
});

const styles = StyleSheet.create({ row: { overflow: 'hidden' } });
