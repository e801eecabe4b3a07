// The one function of the browser's drawing library that the app calls itself.
declare module 'react-dom' {
  import type { ReactNode, ReactPortal } from 'react';

  export const createPortal: (children: ReactNode, container: Element) => ReactPortal;
}
