// Tests draw the browser's form of a component to text.
declare module 'react-dom/server' {
  export const renderToStaticMarkup: (node: import('react').ReactNode) => string;
}
