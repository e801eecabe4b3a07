export interface PageFrameProps {
  /** Address of the page to show. */
  url: string;
  title: string;
  /** After every load, also of one that failed. */
  onLoadEnd: () => void;
}
