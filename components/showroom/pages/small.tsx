/*
 * Shows a handful of small kit components live, each in its own Sample: a rich tooltip, tooltip
 * buttons, switches, badges, a banner and a ripple. The page holds the state itself and passes
 * values and callbacks down, so a press changes local state and the next render shows the result.
 * Where a variant is worth comparing, a disabled twin stands beside the working one.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { pictures } from '@/assets/pictures';
import { VTBadge } from '@/components/kit/VTBadge/VTBadge';
import { VTBanner } from '@/components/kit/VTBanner/VTBanner';
import { VTHStack } from '@/components/kit/VTHStack/VTHStack';
import { VTRichTooltip } from '@/components/kit/VTRichTooltip/VTRichTooltip';
import { VTSwitch } from '@/components/kit/VTSwitch/VTSwitch';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTooltipButton } from '@/components/kit/VTTooltipButton/VTTooltipButton';
import { VTTouchableRipple } from '@/components/kit/VTTouchableRipple/VTTouchableRipple';
import { Sample } from '@/components/showroom/Sample';
import { Colors } from '@/components/theme/Colors';

export const SmallPage = () => {
  // Drives the first switch alone. The second is pinned to false and disabled, so it has no
  // handler and needs no state.
  const [isOn, setIsOn] = useState(true);
  // Starts true so the banner is there on arrival. Its action sets false and nothing here sets it
  // back, so a dismissed banner returns only when the page is mounted afresh.
  const [isBannerShown, setIsBannerShown] = useState(true);
  // Counts short presses on the tooltip's anchor and is printed in the anchor's text. This makes
  // it visible which gesture ran the action: after two presses the text reads "Sensor 12, pressed
  // 2 times", while a hold that only opens the bubble should leave the number as it was.
  const [presses, setPresses] = useState(0);
  return (
    <>
      <Sample title="Hold for a bubble, press for the action">
        <VTRichTooltip
          content={
            <VTText color={Colors.secondaryText} style={styles.bubble}>
              Last reading 4 minutes ago
            </VTText>
          }
          onPress={() => setPresses(presses + 1)}
        >
          <VTText style={styles.anchor}>{`Sensor 12, pressed ${presses} times`}</VTText>
        </VTRichTooltip>
      </Sample>
      <Sample title="Buttons with a tooltip" isRow>
        <VTTooltipButton tooltip="Settings" imageButtonProps={{ imageSource: pictures.deviceSettings }} enableHaptics />
        <VTTooltipButton tooltip="Send" iconButtonProps={{ iconName: 'send', iconType: 'MaterialCommunityIcons' }} />
        <VTTooltipButton
          tooltip="Send"
          iconButtonProps={{ iconName: 'send', iconType: 'MaterialCommunityIcons' }}
          disabled
        />
      </Sample>
      <Sample title="Switch" isRow>
        <VTSwitch value={isOn} onValueChange={setIsOn} testID="SHOWROOM/SWITCH" />
        <VTSwitch value={false} disabled />
      </Sample>
      <Sample title="Badge" isRow>
        <VTBadge text={3} style={styles.badge} />
        <VTBadge text="99+" style={styles.badge} />
      </Sample>
      <Sample title="Banner">
        <VTBanner
          visible={isBannerShown}
          icon="information"
          actions={[{ label: 'Got it', onPress: () => setIsBannerShown(false) }]}
        >
          New firmware is ready for 12 sensors.
        </VTBanner>
      </Sample>
      <Sample title="Ripple on a dark surface">
        <VTTouchableRipple onPress={() => undefined} style={styles.dark}>
          <VTHStack>
            <VTText color={Colors.secondaryText}>Press me</VTText>
          </VTHStack>
        </VTTouchableRipple>
      </Sample>
    </>
  );
};

/**
 * The dark background sits on the ripple's own style, so the press effect is judged against a dark
 * surface.
 */
const styles = StyleSheet.create({
  anchor: { paddingVertical: 12 },
  bubble: { padding: 10 },
  badge: { alignSelf: 'center', backgroundColor: Colors.primaryVariant },
  dark: { backgroundColor: Colors.primaryBackground, padding: 14, borderRadius: 8 },
});
