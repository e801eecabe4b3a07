import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';

export const OverlayTexts = () => (
  <VTView>
    <VTImage source={pictures.noInternetConnection} style={styles.picture} />
    <VTView style={styles.texts}>
      <VTText style={styles.text} disableTrim>
        {'No internet connection. \nConnect to WiFi or cellular network'}
      </VTText>
      <VTText style={[styles.text, styles.or]}>OR</VTText>
      <VTText style={styles.text}>Select from the below options available in offline mode.</VTText>
    </VTView>
  </VTView>
);

const styles = StyleSheet.create({
  picture: { height: 100, width: 120, resizeMode: 'contain', alignSelf: 'center', marginTop: 16 },
  texts: { marginVertical: 10, marginHorizontal: 30 },
  text: { textAlign: 'center' },
  or: { marginVertical: 5 },
});
