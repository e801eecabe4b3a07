import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { deviceWidth, isTablet } from '@/components/theme/metrics';

/** The product's mark with its name, on the screens of sign-in and account. */
export const VTLogo = () => <VTImage source={pictures.logo} style={styles.logo} />;

const width = deviceWidth * (isTablet ? 0.5 : 0.8);

const styles = StyleSheet.create({
  logo: { width, height: Math.min(width / 4, 96), alignSelf: 'center', resizeMode: 'contain' },
});
