import { Activity } from 'react';
import type { RestingWhileProps } from './RestingWhile.types';

/**
 * Screens that aren't on top stay mounted, but a browser gives them no size. A recycling list would then find
 * that its rows have no height and draw every one of its thousands, so it rests until its screen is back.
 */
export const RestingWhile = ({ isHidden, children }: RestingWhileProps) => <Activity mode={isHidden ? 'hidden' : 'visible'}>{children}</Activity>;
