import type { RestingWhileProps } from './RestingWhile.types';

/** On phones hidden screens keep their size, and one that is sliding away must not lose its list on the way. */
export const RestingWhile = ({ children }: RestingWhileProps) => children;
