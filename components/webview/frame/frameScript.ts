// Put before anything else in a page that a browser frame shows: gives it what a phone's web view gives its pages.
// Everything travels as {frame: kind, value} through a channel that ends with the page: whatever the frame might show
// after it hears nothing of the app.
export type FromFrame =
  | { frame: 'message'; value: string }
  | { frame: 'scroll'; value: { x: number; y: number } }
  | { frame: 'open'; value: string };
export type ToFrame =
  | { frame: 'message'; value: string }
  | { frame: 'script'; value: string }
  | { frame: 'scrollable'; value: boolean };

/** The page's first word to the window around it; the channel comes along. */
export const portMessage = 'frame.port';

const script = `(function () {
  var channel = new MessageChannel();
  var tell = function (kind, value) { channel.port1.postMessage({ frame: kind, value: value }); };
  window.ReactNativeWebView = { postMessage: function (text) { tell('message', String(text)); } };
  channel.port1.onmessage = function (event) {
    var value = event.data.value;
    if (event.data.frame === 'message') window.dispatchEvent(new MessageEvent('message', { data: value }));
    if (event.data.frame === 'script') (0, eval)(value);
    if (event.data.frame === 'scrollable') document.documentElement.style.overflow = value ? '' : 'hidden';
  };
  window.parent.postMessage('${portMessage}', '*', [channel.port2]);
  var told = false;
  window.addEventListener('scroll', function () {
    if (told) return;
    told = true;
    requestAnimationFrame(function () { told = false; tell('scroll', { x: window.scrollX, y: window.scrollY }); });
  }, { passive: true });
  document.addEventListener('click', function (event) {
    var link = event.target && event.target.closest && event.target.closest('a[href]');
    if (!link || event.defaultPrevented || !/^https?:/.test(link.href)) return;
    event.preventDefault();
    tell('open', link.href);
  });
})();`;

const opening = /<head[^>]*>/i;

export const withFrameScript = (html: string): string => {
  const tag = `<script>${script}</script>`;
  const head = opening.exec(html);
  if (!head) return tag + html;
  const place = head.index + head[0].length;
  return html.slice(0, place) + tag + html.slice(place);
};
