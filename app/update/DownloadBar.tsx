// Android: how far the download of an optional update is, and the button that installs it.
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTProgress } from '@/components/kit/VTProgress/VTProgress';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import { appUpdate, type InstallStatus } from '@/core/phone/appUpdate';

const barHeight = 50;

const fractionOf = ({ bytesDownloaded, totalBytesToDownload }: InstallStatus) =>
  totalBytesToDownload > 0 ? bytesDownloaded / totalBytesToDownload : 0;

export const DownloadBar = () => {
  const [install, setInstall] = useState<InstallStatus | undefined>();
  useEffect(() => appUpdate.listenToInstallStatus(setInstall), []);
  const { bottom } = useSafeAreaInsets();
  if (!install || install.status === 'other') return null;

  const isDownloaded = install.status === 'downloaded';
  return (
    // The phone's own bar lies over the screen's lower edge.
    <VTHStack style={[styles.bar, { height: barHeight + bottom, paddingBottom: bottom }]}>
      <VTText style={styles.text}>{isDownloaded ? 'Update downloaded' : 'Downloading update'}</VTText>
      {isDownloaded ? (
        <VTTouchableRipple style={styles.reload} onPress={() => appUpdate.installUpdate()}>
          <VTText color={Colors.tertiary}>Reload</VTText>
        </VTTouchableRipple>
      ) : (
        <VTView style={styles.progressBox}>
          <VTProgress value={fractionOf(install)} color={Colors.tertiary} style={styles.progress} />
        </VTView>
      )}
    </VTHStack>
  );
};

const styles = StyleSheet.create({
  bar: { width: '100%', backgroundColor: Colors.bottomBarGrey, justifyContent: 'space-between', alignItems: 'center' },
  text: { marginStart: 25, color: Colors.secondaryText },
  reload: { marginEnd: 25, paddingVertical: 12 },
  progressBox: { width: '50%', paddingHorizontal: 30 },
  progress: { height: 2, borderRadius: 6 },
});
