// Only browsers scroll by themselves.
export const SheetClip = () => null;
