// Draws one toast at a time above all screens and dialogs. Mounted once, at the top of the tree.
import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import Toast, { type ToastConfig, type ToastConfigParams } from 'react-native-toast-message';
import { VTView } from '@/components/kit/VTView/VTView';
import type { ToastVariant } from '@/core/feedback/toasts';
import { type BaseToastProps, HEIGHT } from './BaseToast';
import { ErrorToast, InfoToast, MessageToast, SuccessToast } from './looks';
import { ToastLayer } from './ToastLayer';

const slidingOutMs = 600;

interface Props {
  Look: ComponentType<BaseToastProps>;
  host: ToastConfigParams<{ badgeCount?: number }>;
}

/**
 * Once it has slid out, only an empty view of the same size is left: screen readers would still find the old message
 * below the edge of the screen.
 */
const HostedToast = ({ Look, host: { isVisible, text1, text2, hide, props } }: Props) => {
  const [isGone, setGone] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setGone(!isVisible), isVisible ? 0 : slidingOutMs);
    return () => clearTimeout(timer);
  }, [isVisible]);
  if (isGone && !isVisible) return <VTView style={styles.room} />;
  return <Look text1={text1} text2={text2} badgeCount={props.badgeCount} onTrailingIconPress={() => hide()} />;
};

const looks: Record<ToastVariant, ToastConfig[string]> = {
  success: host => <HostedToast Look={SuccessToast} host={host} />,
  error: host => <HostedToast Look={ErrorToast} host={host} />,
  info: host => <HostedToast Look={InfoToast} host={host} />,
  message: host => <HostedToast Look={MessageToast} host={host} />,
};

export const VTToastHost = () => (
  <ToastLayer>
    <Toast config={looks} />
  </ToastLayer>
);

const styles = StyleSheet.create({ room: { height: HEIGHT } });
