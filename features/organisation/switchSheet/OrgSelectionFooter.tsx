import { memo, useState } from 'react';
import { Platform, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useToastRoom } from '@/components/hooks/useToastRoom';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTView } from '@/components/kit/VTView/VTView';
import { Colors } from '@/components/theme/Colors';

interface Props {
  text: string;
  onSelect: () => void;
  testID: string;
}

/**
 * The sheet reaches below the screen's edge, so the footer stands off it. It also stands above a notice that is still
 * there when the sheet opens, such as that of the last switch, and stays where it is when the notice goes.
 */
export const useFooterDistance = () => {
  const [toastRoom] = useState(useToastRoom());
  return Math.max(toastRoom, (Platform.OS === 'android' ? 50 : 40) + useSafeAreaInsets().bottom);
};

export const footerHeight = 60;

export const OrgSelectionFooter = memo(({ text, onSelect, testID }: Props) => {
  const distance = useFooterDistance();
  return (
    <>
      <VTView style={[styles.filler, { height: distance * 1.5 }]} />
      <VTHStack style={[styles.footer, { bottom: distance }]}>
        <VTView testID={testID} style={styles.text}>
          <VTText numberOfLines={1} ellipsizeMode="head">
            {text}
          </VTText>
        </VTView>
        <VTButton onPress={onSelect} testID={`${testID}/SELECT_ORG_SUBORG_BTN`}>
          Select
        </VTButton>
      </VTHStack>
    </>
  );
});

const styles = StyleSheet.create({
  filler: { position: 'absolute', start: 0, end: 0, bottom: 0, backgroundColor: Colors.background },
  footer: {
    position: 'absolute',
    start: 0,
    end: 0,
    height: footerHeight,
    alignItems: 'center',
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.borderGrey,
    backgroundColor: Colors.background,
  },
  text: { flex: 1, marginEnd: 12 },
});
