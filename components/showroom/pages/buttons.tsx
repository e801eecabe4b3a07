/*
 * Shows the button kit in its different states, with a counter that proves a press arrives. The
 * first filled button feeds the count, and the text below prints it after the next render.
 */
import { useState } from 'react';
import { VTButton } from '@/components/kit/VTButton/VTButton';
import { VTIconButton } from '@/components/kit/VTIconButton/VTIconButton';
import { VTText } from '@/components/kit/VTText/VTText';
import { Sample } from '@/components/showroom/Sample';
import { Colors } from '@/components/theme/Colors';

export const ButtonsPage = () => {
  // Raised by the first Save button alone; the other buttons on the page are given no press
  // handler and are there for their looks.
  const [count, setCount] = useState(0);
  return (
    <>
      <Sample title="Filled: ready, busy, disabled" isRow>
        <VTButton enableHaptics onPress={() => setCount(count + 1)} testID="SHOWROOM/BTN_COUNT">
          Save
        </VTButton>
        <VTButton loading>Saving</VTButton>
        <VTButton disabled>Save</VTButton>
      </Sample>
      <VTText>{`Pressed ${count} times`}</VTText>
      <Sample title="Text buttons bring a coloured label" isRow>
        <VTButton mode="text">
          <VTText color={Colors.primary} fontWeight="medium">
            Clear All
          </VTText>
        </VTButton>
      </Sample>
      <Sample title="Icon buttons" isRow>
        {['pencil', 'dots-vertical', 'chevron-right', 'check-circle', 'close-circle'].map(icon => (
          <VTIconButton key={icon} icon={icon} iconColor={Colors.primaryVariant} />
        ))}
        <VTIconButton icon="pencil" disabled />
      </Sample>
    </>
  );
};
