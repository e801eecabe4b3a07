/*
 * Shows the chart buttons beside a settings drawer and connects them through a context. ChartsPage
 * owns the open state and provides it; ChartScreen, rendered inside that provider, reads it and
 * opens the drawer from its settings button. The split into two components is needed because a
 * hook reads the context from providers above its component, not from one that the component
 * renders itself.
 */
import { useMemo, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useWebviewScreenRotation } from '@/components/hooks/useWebviewScreenRotation';
import { ChartSettingButton, DeviceImagesButton, ScrollLockButton } from '@/components/kit/ChartButtons/ChartButtons';
import { CircleChartButton } from '@/components/kit/ChartButtons/CircleChartButton';
import { pictures } from '@/assets/pictures';
import {
  useVTRightDrawerContext,
  VTRightDrawer,
  VTRightDrawerContext,
} from '@/components/kit/VTRightDrawer/VTRightDrawer';
import { VTText } from '@/components/kit/VTText/VTText';
import { VTTextInput } from '@/components/kit/VTTextInput/VTTextInput';
import { VTView } from '@/components/kit/VTView/VTView';
import { Sample } from '@/components/showroom/Sample';

/**
 * Defined outside the components, so the rotation hook is handed the same function on each render.
 */
const nothing = () => undefined;

const ChartScreen = () => {
  const [isScrollEnabled, setIsScrollEnabled] = useState(true);
  const drawer = useVTRightDrawerContext();
  // The hook gives two renderers that belong together: one for the button in the row, one for the
  // overlay, which is placed last in the screen, after the buttons.
  const { renderChartRotateButton, orientationChangeOverlayRenderer } = useWebviewScreenRotation(nothing);
  return (
    <VTView style={styles.screen}>
      <Sample title="Chart buttons" isRow>
        {renderChartRotateButton({}, 'SHOWROOM/BTN_ROTATE')}
        <ChartSettingButton onPress={drawer.open} testID="SHOWROOM/BTN_SETTINGS" />
        <ScrollLockButton
          isScrollEnabled={isScrollEnabled}
          onPress={() => setIsScrollEnabled(!isScrollEnabled)}
          testID="SHOWROOM/BTN_LOCK"
        />
        <DeviceImagesButton onPress={nothing} />
        <CircleChartButton tooltipTitle="Disabled" source={pictures.deviceSettings} disabled />
      </Sample>
      {orientationChangeOverlayRenderer()}
    </VTView>
  );
};

export const ChartsPage = () => {
  const [isOpen, setIsOpen] = useState(false);
  // The memo gives the context a new value when isOpen changes and at no other render, so readers
  // are not re-rendered needlessly. The two callbacks need no dependency, as React keeps the state
  // setter the same.
  const host = useMemo(() => ({ isOpen, open: () => setIsOpen(true), close: () => setIsOpen(false) }), [isOpen]);
  return (
    <VTRightDrawerContext.Provider value={host}>
      <ChartScreen />
      <VTRightDrawer isVisible={isOpen} onClose={host.close} maxDrawerWidth={320}>
        <VTView style={styles.panel}>
          <VTText fontSize="h2" fontWeight="semiBold">
            Chart settings
          </VTText>
          <VTTextInput label="Frequency limit" testID="SHOWROOM/LIMIT" />
        </VTView>
      </VTRightDrawer>
    </VTRightDrawerContext.Provider>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, paddingHorizontal: 16 }, panel: { padding: 16 } });
