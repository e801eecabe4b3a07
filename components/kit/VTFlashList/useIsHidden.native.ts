/** On phones whatever is covered or hidden keeps its size. */
export const useIsHidden = (): boolean => false;
