// The picture of a sensor that has no alert level of its own yet: where its provisioning stands.
import { type ImageSourcePropType, StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { SpinningImage } from '@/components/kit/SpinningImage/SpinningImage';
import { VTSkeleton } from '@/components/kit/VTSkeleton/VTSkeleton';
import { VTImage } from '@/components/kit/VTImage/VTImage';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { assetStatusIndicatorSize as size } from './severity';

interface AssetStatusImageIconProps {
  isLoading?: boolean;
  provisioningStatus?: string;
  /** Its data comes from outside: no unit will ever be attached. */
  isExtDatasource?: boolean;
}

/**
 * A status that is neither here nor in underWay, an absent one included, finds no picture and is
 * drawn as a plain disc in the disabled colour.
 */
const still = new Map<string | undefined, ImageSourcePropType>([
  ['DE-PROVISIONED', pictures.cloud],
  ['NEVER-PROVISIONED', pictures.cloud],
  ['PROV-SERIAL-NUMBER-ATTACHED', pictures.cloud],
  ['PROV-FAILED', pictures.cross],
  ['PROV-INITIATED', pictures.prov_initiated],
]);

/**
 * Kept apart from the still pictures because these two are drawn turning.
 */
const underWay = new Set<string | undefined>(['PROV-IN-PROGRESS', 'PROV-CERTS-GENERATED']);

const Picture = ({ provisioningStatus, isExtDatasource }: AssetStatusImageIconProps) => {
  // An outside data source is tested first and wins over the status: with 'PROV-IN-PROGRESS'
  // beside it, the virtual device is still shown and nothing turns.
  if (!isExtDatasource && underWay.has(provisioningStatus))
    return <SpinningImage imageSource={pictures.process_new} imageStyle={styles.turning} />;
  const source = isExtDatasource ? pictures.virtual_device : still.get(provisioningStatus);
  return source ? <VTImage source={source} style={styles.image} /> : <VTView style={styles.unknown} />;
};

/**
 * The skeleton has the size of the icon, so a row does not move when loading ends.
 */
export const AssetStatusImageIcon = (props: AssetStatusImageIconProps) => (
  <VTSkeleton show={props.isLoading ?? false} width={size} height={size} radius="round">
    <VTView style={styles.area}>
      <Picture {...props} />
    </VTView>
  </VTSkeleton>
);

/**
 * The turning picture is given 26 points in an area of 22. Being centred, it reaches 2 points over
 * each edge.
 */
const styles = StyleSheet.create({
  area: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  image: { width: size, height: size, resizeMode: 'contain' },
  turning: { width: 26, height: 26 },
  unknown: { width: size, height: size, borderRadius: size / 2, backgroundColor: Colors.disabledText },
});
