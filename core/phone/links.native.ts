import { Linking } from 'react-native';
import { hasComeBack } from '@/modules/phone-system';
import type { Links } from './links.types';

export const readInitialLink: Links['readInitialLink'] = async () => {
  const url = await Linking.getInitialURL();
  return !url || (await hasComeBack()) ? null : url;
};

export const listenToLinks: Links['listenToLinks'] = handler => {
  const listening = Linking.addEventListener('url', ({ url }) => handler(url));
  return () => listening.remove();
};

export const canOpenLink: Links['canOpenLink'] = url => Linking.canOpenURL(url);

export const openLink: Links['openLink'] = async url => {
  await Linking.openURL(url);
};
