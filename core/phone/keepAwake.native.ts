import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake';
import type { KeepAwake } from './keepAwake.types';

// It throws while the app has no window, and then the screen is off anyway.
const ignore = (): void => undefined;

export const keepAwake: KeepAwake['keepAwake'] = holder => void activateKeepAwakeAsync(holder).catch(ignore);

export const allowSleep: KeepAwake['allowSleep'] = holder => void deactivateKeepAwake(holder).catch(ignore);
