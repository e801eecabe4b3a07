import type { ViewProps } from 'react-native';

// In a browser the press itself would take the focus, and buttons that show only while the field
// is focused would be gone before the press ends.
export const keepFieldFocus = { onMouseDown: (event: Event) => event.preventDefault() } as ViewProps;
