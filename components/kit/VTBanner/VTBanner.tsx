import type { ReactNode } from 'react';
import { Banner, type BannerProps } from 'react-native-paper';
import { Colors } from '@/components/theme/Colors';

export type VTBannerProps = {
  visible: boolean;
  icon?: BannerProps['icon'];
  actions?: BannerProps['actions'];
  children: ReactNode;
};

export const VTBanner = (props: VTBannerProps) => (
  <Banner {...props} style={{ backgroundColor: Colors.backgroundTertiary }} />
);
