// One look a kind: the same toast in the kind's colour.
import { Colors } from '@/components/theme/Colors';
import { BaseToast, type BaseToastProps } from './BaseToast';

const lookIn = (borderColor: string) => {
  const Look = ({ style, ...props }: BaseToastProps) => <BaseToast {...props} style={[{ borderColor }, style]} />;
  return Look;
};

export const SuccessToast = lookIn(Colors.success);
export const ErrorToast = lookIn(Colors.error);
export const InfoToast = lookIn(Colors.warning);
export const MessageToast = lookIn(Colors.tertiary);
