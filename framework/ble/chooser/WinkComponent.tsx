/*
 * Draws a card's wink button and the badge beside it. The parent's isWinked decides whether the
 * badge is there, and the light from useWinkLight decides whether it says Winking with a coloured
 * dot or just Winked. A press starts the light and asks the parent for the wink.
 */
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { useWinkLight } from './useWinkLight';

interface WinkComponentProps {
  isWinked: boolean;
  startWink: () => void;
  testID?: string;
}

/**
 * Defined outside the component so that the icon keeps one component type; a function made on each
 * render would be mounted anew each time.
 */
const Thunder = () => <VTImage source={pictures.thunder} style={styles.picture} />;

/**
 * A running light shows nothing by itself: without isWinked there is no badge to hold it.
 */
export const WinkComponent = ({ isWinked, startWink, testID }: WinkComponentProps) => {
  const light = useWinkLight();
  const press = () => {
    light.start();
    startWink();
  };
  return (
    <VTHStack style={styles.row}>
      {isWinked ? (
        <VTHStack style={styles.badge}>
          <VTText fontSize="h4">{light.isRunning ? 'Winking' : 'Winked'}</VTText>
          {light.isRunning ? <VTView style={[styles.light, { backgroundColor: light.colour }]} /> : null}
        </VTHStack>
      ) : null}
      <VTIconButton icon={Thunder} size={24} style={styles.button} onPress={press} testID={testID} />
    </VTHStack>
  );
};

/**
 * The light and the button are circles because each radius is half the side: 5 of 10 and 22 of 44.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  badge: {
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 12,
    backgroundColor: Colors.backgroundTertiary,
  },
  light: { width: 10, height: 10, borderRadius: 5 },
  button: { width: 44, height: 44, borderRadius: 22, borderWidth: 1, borderColor: Colors.borderBlueGrey },
  picture: { width: 22, height: 22, resizeMode: 'contain' },
});
