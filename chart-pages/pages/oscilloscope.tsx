/** @jsxImportSource preact */
import { render } from 'preact';
import { helpOlderWebViews } from '../olderWebViews';
import { pageStyle } from '../styles/page';
import { connectWebViewBridgeLogger, hearApp, postToApp } from '../oscilloscope/connect';
import { OscilloscopePage } from '../oscilloscope/OscilloscopePage';
import { createPage } from '../oscilloscope/page';

helpOlderWebViews();
connectWebViewBridgeLogger(console, postToApp);

/**
 * Marks lie over the whole chart, so they let pointers through: otherwise the chart beneath would
 * get no touches.
 */
const style = document.createElement('style');
style.textContent = `${pageStyle}
/* A finger that rests on the chart or its legend moves marks; it selects no text. */
div { -webkit-user-select: none; user-select: none; -webkit-user-drag: none; -webkit-touch-callout: none; }
.marks { position: absolute; top: 0; left: 0; width: 100%; height: 100%; pointer-events: none; z-index: 1; }`;
document.head.append(style);

const page = createPage(postToApp);
// Listening starts before the fonts are there and anything is rendered, so what the app sends
// meanwhile reaches the page's state. The method is passed on its own and has to work without its
// object.
hearApp(page.receive);

/**
 * Without this element nothing is rendered.
 */
const root = document.getElementById('root');
// A canvas doesn't draw its texts again once their type has come.
void Promise.all([400, 600].map(weight => document.fonts.load(`${weight} 12px Poppins`))).then(
  () => root && render(<OscilloscopePage page={page} />, root),
);
