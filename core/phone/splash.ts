import { recordPhoneCall } from './records';
import type { Splash } from './splash.types';

export const keepSplash: Splash['keepSplash'] = () => recordPhoneCall('splash', 'keep');

export const hideSplash: Splash['hideSplash'] = () => recordPhoneCall('splash', 'hide');
