// The toast has said what failed; without a way on from here only a restart would help.
import { StyleSheet } from 'react-native';
import { VTButton, VTView } from '@/components/core';
import { Colors } from '@/components/theme/Colors';
import { useSlugContext } from '@/core/contexts';
import { useAppDispatch } from '@/core/store';
import { configureActions } from '@/features/auth/public';

export const ConfigurationFailed = () => {
  const { slug } = useSlugContext();
  const dispatch = useAppDispatch();
  return (
    <VTView style={styles.page}>
      <VTButton onPress={() => dispatch(configureActions.requestConfigs(slug ?? ''))}>Retry</VTButton>
    </VTView>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.backgroundSecondary },
});
