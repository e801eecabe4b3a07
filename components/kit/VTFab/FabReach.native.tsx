// Only browsers have a Tab key that could stop at hidden buttons.
export const FabReach = (_state: { isOpen?: boolean }) => null;
