// Which way a phone is held, and which way its screen lies: that follows unless the app has locked it.
import { insetsOf } from './facts';
import type { PhoneFacts, Way } from './types';

const wayOf = ({ width, height }: PhoneFacts['screen']): Way => (width > height ? 'side' : 'upright');

export const makeTurning = (phone: PhoneFacts, onTurn: () => void) => {
  let held = wayOf(phone.screen);
  let locked: Way | undefined;
  const follow = () => {
    if (wayOf(phone.screen) === (locked ?? held)) return;
    const { width, height, scale } = phone.screen;
    phone.screen = { width: height, height: width, scale };
    phone.insets = insetsOf(phone.isAndroid, phone.screen);
    onTurn();
  };
  return {
    /** null lets the screen turn freely, as it does once the app has ended. */
    lock: (way: Way | null) => {
      locked = way ?? undefined;
      follow();
    },
    /** Answers which way it is held now. */
    turn: () => {
      held = held === 'side' ? 'upright' : 'side';
      follow();
      return held;
    },
  };
};
