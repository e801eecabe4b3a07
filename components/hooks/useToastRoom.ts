import { useAppSelector } from '@/core/store';

const usualToast = 150;

/** What a toast takes of the screen's lower edge while one stands there: buttons that it would cover rise above it. */
export const useToastRoom = (): number => useAppSelector(state => (state.framework.toasts.length > 0 ? usualToast : 0));
