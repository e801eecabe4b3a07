// Raises a real sheet, which first has to know its room.
import { act, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import type { SheetMethods } from '@/components/kit/VTBottomSheet/types';

export const raiseSheet = async (sheet: SheetMethods): Promise<void> => {
  const { width, height } = Dimensions.get('window');
  const room = screen.UNSAFE_root.findAll(({ type, props }) => typeof type === 'string' && props.onLayout)[0]!;
  const nativeEvent = { layout: { x: 0, y: 0, width, height } };
  await act(async () => room.props.onLayout({ persist: () => {}, nativeEvent }));
  await act(async () => sheet.snapToIndex(0));
};
