import { useRef } from 'react';
import { StyleSheet, TouchableOpacity, type ScrollViewInstance } from 'react-native';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { VTHapticFeedback } from '@/components/theme/haptics';
import { convertToUpperCaseAndReplace } from '@/core/utils/text';

export type VTBreadcrumbProps = {
  // Place of the current crumb.
  flowDepth: number;
  // From the top of the tree down.
  entities: readonly string[];
  onCrumbPress: (place: number) => void;
  testID?: string;
};

export const VTBreadcrumb = ({ flowDepth, entities, onCrumbPress, testID = '' }: VTBreadcrumbProps) => {
  const scroll = useRef<ScrollViewInstance>(null);
  const press = (place: number) => {
    VTHapticFeedback.soft();
    onCrumbPress(place);
  };
  return (
    <VTView style={styles.row}>
      <VTScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollViewRef={scroll}
        // The deepest crumb stays in view.
        onContentSizeChange={() => scroll.current?.scrollToEnd()}
        contentContainerStyle={styles.crumbs}
      >
        {entities.map((name, place) => {
          const id = convertToUpperCaseAndReplace(`${testID}/${name}`);
          const isCurrent = place === flowDepth;
          return (
            <TouchableOpacity
              // Two groups of a path may share a name.
              key={`${place}/${name}`}
              activeOpacity={0.6}
              disabled={isCurrent}
              onPress={() => press(place)}
              style={styles.crumb}
              testID={id}
              accessibilityLabel={id}
              accessibilityRole="link"
            >
              <VTText
                numberOfLines={1}
                ellipsizeMode="middle"
                fontWeight={isCurrent ? 'medium' : 'regular'}
                color={isCurrent ? Colors.secondary : Colors.primaryText}
                style={styles.name}
              >
                {name}
              </VTText>
              {place < entities.length - 1 ? <VTText disableTrim>{'  >'}</VTText> : null}
            </TouchableOpacity>
          );
        })}
      </VTScrollView>
    </VTView>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', height: 44 },
  crumbs: { paddingHorizontal: 12 },
  crumb: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: 4 },
  name: { maxWidth: 220 },
});
