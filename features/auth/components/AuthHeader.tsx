import { StyleSheet } from 'react-native';
import { isSmallDevice } from '@/components/theme/metrics';
import { VTText } from '@/components/kit/VTText/VTText';

/** The centred title of a sign-in card. */
export const AuthHeader = ({ title }: { title: string }) => (
  <VTText fontSize="h1" fontWeight="medium" style={styles.title}>
    {title}
  </VTText>
);

const styles = StyleSheet.create({ title: { textAlign: 'center', marginVertical: isSmallDevice ? 6 : 10 } });
