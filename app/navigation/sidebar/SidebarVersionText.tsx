// Deployment and version; tapped often enough, it offers the log controls.
import { type RefObject, useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import type { FileLogControlsHandle } from '@/components/kit/FileLogControls/FileLogControls';
import { Colors } from '@/components/theme/Colors';
import { companyName } from '@/core/config/constants';
import { appManifest } from '@/core/config/manifest';
import { settings } from '@/core/config/settings';
import { getEnvName } from '@/core/utils/urls';

const footerHeight = 75;

const versionText = () => {
  const envName = getEnvName();
  const version = `v${appManifest.version}`;
  return envName === settings.PRODUCTION_ENV_NAME ? version : `${envName.toUpperCase()} ${version}`;
};

export const SidebarVersionText = ({
  fileLogControlsRef,
  style,
}: {
  fileLogControlsRef: RefObject<FileLogControlsHandle | null>;
  style?: StyleProp<ViewStyle>;
}) => {
  const [text] = useState(versionText);
  const { bottom } = useSafeAreaInsets();
  const press = () => {
    if (fileLogControlsRef.current) fileLogControlsRef.current.onVersionClick();
    else console.warn('Called onVersion click before FileLogControl ref is initialized!');
  };
  return (
    <VTView style={[styles.footer, { height: footerHeight + bottom }, style]}>
      <TouchableOpacity activeOpacity={0.2} onPress={press} style={styles.version} testID="SRC/CONFIG/SIDEBAR/VERSION">
        <VTText fontSize="h4" color={Colors.secondaryText}>
          {text}
        </VTText>
      </TouchableOpacity>
      {/* Lies over the lower half of the version's touch area, and must not take its presses. */}
      <VTView style={styles.maker} pointerEvents="none">
        <VTText fontSize="h4" fontWeight="light" color={Colors.secondaryText}>
          {`Powered by ${companyName}`}
        </VTText>
      </VTView>
    </VTView>
  );
};

const styles = StyleSheet.create({
  footer: {
    position: 'absolute',
    bottom: 0,
    width: '100%',
    // Nothing of it may show beyond a folded drawer.
    overflow: 'hidden',
    alignItems: 'center',
    backgroundColor: Colors.primaryVariant,
    borderTopWidth: 0.5,
    borderTopColor: Colors.primary,
  },
  version: { height: 50, marginVertical: 5, paddingTop: 4, alignSelf: 'stretch', alignItems: 'center' },
  maker: { marginTop: -32, opacity: 0.6 },
});
