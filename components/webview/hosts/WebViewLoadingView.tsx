import { StyleSheet } from 'react-native';
import { VTScrollView } from '@/components/kit/VTScrollView/VTScrollView';
import { VTView } from '@/components/kit/VTView/VTView';
import { VTRefreshControl } from '@/components/kit/VTRefreshControl/VTRefreshControl';
import { Colors } from '@/components/theme/Colors';

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    width: '100%',
    height: '100%',
    backgroundColor: Colors.backgroundSecondary,
    zIndex: 2,
  },
  fill: { flex: 1 },
});

export const WebViewLoadingView = ({ isWVLoaded }: { isWVLoaded?: boolean }) =>
  isWVLoaded ? null : (
    <VTView style={styles.cover} testID="COMPONENTS/WEBVIEW/LOADING">
      <VTScrollView style={styles.fill} refreshControl={<VTRefreshControl refreshing />} />
    </VTView>
  );
