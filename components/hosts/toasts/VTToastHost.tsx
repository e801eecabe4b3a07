// Draws one toast at a time above all screens. Mounted once, at the top of the tree.
import Toast, { type ToastConfig, type ToastConfigParams } from 'react-native-toast-message';
import type { ToastVariant } from '@/core/feedback/toasts';
import type { BaseToastProps } from './BaseToast';
import { ErrorToast, InfoToast, MessageToast, SuccessToast } from './looks';

interface Waiting {
  badgeCount?: number;
}

const propsOf = ({ text1, text2, hide, props }: ToastConfigParams<Waiting>): BaseToastProps => ({
  text1,
  text2,
  badgeCount: props.badgeCount,
  onTrailingIconPress: () => hide(),
});

const looks: Record<ToastVariant, ToastConfig[string]> = {
  success: host => <SuccessToast {...propsOf(host)} />,
  error: host => <ErrorToast {...propsOf(host)} />,
  info: host => <InfoToast {...propsOf(host)} />,
  message: host => <MessageToast {...propsOf(host)} />,
};

export const VTToastHost = () => <Toast config={looks} />;
