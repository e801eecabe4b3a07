// One page of the web as it is, without a way to talk to the app.
import type { PageFrameProps } from './PageFrame.types';

const style = { border: 0, width: '100%', height: '100%', display: 'block' } as const;

export const PageFrame = ({ url, title, onLoadEnd }: PageFrameProps) => (
  <iframe src={url} title={title} sandbox="allow-scripts allow-forms" style={style} onLoad={onLoadEnd} />
);
