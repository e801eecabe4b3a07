import { Linking } from 'react-native';
import type { Links } from './links.types';

export const readInitialLink: Links['readInitialLink'] = () => Linking.getInitialURL();

export const listenToLinks: Links['listenToLinks'] = handler => {
  const listening = Linking.addEventListener('url', ({ url }) => handler(url));
  return () => listening.remove();
};

export const canOpenLink: Links['canOpenLink'] = url => Linking.canOpenURL(url);

export const openLink: Links['openLink'] = async url => {
  await Linking.openURL(url);
};
