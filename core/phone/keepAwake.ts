import type { KeepAwake } from './keepAwake.types';
import { recordPhoneCall } from './records';

export const keepAwake: KeepAwake['keepAwake'] = holder => recordPhoneCall('keepAwake', 'keep', holder);

export const allowSleep: KeepAwake['allowSleep'] = holder => recordPhoneCall('keepAwake', 'allow', holder);
