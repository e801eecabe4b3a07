/*
 * Shows a copy icon with the label Copy, or a check mark with Copied, as the parent's flag says.
 * It handles no press and keeps no timer, so the parent does the copying and turns the flag back.
 */
import { StyleSheet } from 'react-native';
import { VTIcon } from '@/components/kit/VTIcon/VTIcon';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';
import type { FontSizeToken } from '@/components/theme/fonts';

export type CopyTextWithAckProps = {
  copyAcknowledged: boolean;
  /**
   * Either colour may be given alone.
   */
  copyIconColors?: { beforeCopy?: string; afterCopy?: string };
  copyTextColor?: string;
  fontSize?: FontSizeToken;
};

export const CopyTextWithAck = ({
  copyAcknowledged,
  copyIconColors = {},
  copyTextColor = Colors.secondaryText,
  fontSize,
}: CopyTextWithAckProps) => {
  // The defaults apply to each key by itself: { afterCopy: 'red' } still leaves beforeCopy at
  // Colors.secondaryText.
  const { beforeCopy = Colors.secondaryText, afterCopy = Colors.success } = copyIconColors;
  return (
    <VTView style={styles.row}>
      {copyAcknowledged ? (
        <VTIcon type="FontAwesome" name="check" size={18} color={afterCopy} />
      ) : (
        <VTIcon type="MaterialCommunityIcons" name="content-copy" size={18} color={beforeCopy} />
      )}
      <VTText fontSize={fontSize} color={copyTextColor}>
        {copyAcknowledged ? 'Copied' : 'Copy'}
      </VTText>
    </VTView>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
