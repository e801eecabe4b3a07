import type { ReactElement } from 'react';

// The library's tooltip follows a held finger by itself.
export const heldAnchor = (anchor: ReactElement): ReactElement => anchor;
