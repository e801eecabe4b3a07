// Only a browser's Tab key stops at what can't be seen.
export const FabReach = (_state: { isOpen?: boolean }) => null;
