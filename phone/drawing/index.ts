// Writes the laid-out views as a web page of absolutely placed boxes, of which a browser makes a picture.
import { resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Device } from '../device';
import { faceFiles } from '../screen/fonts';
import { isAway, isPage, isPicture, isPlaced, type PlacedView, type View } from '../screen/views';
import { cssOf, escapeHtml } from './css';
import { makePictureFinder, pictureHtml } from './pictures';
import { svgHtml } from './shapes';
import { textHtml } from './texts';

const faces = () =>
  [...faceFiles].map(
    ([name, file]) => `@font-face{font-family:'${name}';src:url('${pathToFileURL(resolve(file)).href}')}`,
  );
const pageHtml = ({ width, height }: { width: number; height: number }, body: string) => `<!doctype html>
<meta charset="utf8"><style>
${faces().join('\n')}
body{margin:0;position:relative;width:${width}px;height:${height}px;overflow:hidden;background:white}
div{position:absolute;box-sizing:border-box} p{margin:0} img{display:block}
</style><body>${body}`;

/** brought: the files of the app's own pictures. */
export const drawScreen = async (device: Device, brought: string[]): Promise<string> => {
  const pages = await device.browser.picturesOfPages();
  const urlOf = makePictureFinder(device, brought);
  const insideOf = (view: PlacedView): string => {
    if (isPage(view)) return `<img src="${pages.get(view.tag) ?? ''}" style="width:100%">`;
    if (view.view.startsWith('RNSVGSvgView')) return svgHtml(view);
    const inner = view.spans ? textHtml(view, view.spans, device.screen.text) : view.children.map(viewHtml).join('');
    return isPicture(view) ? pictureHtml(view.props, urlOf) + inner : inner;
  };
  const viewHtml = (view: View): string =>
    isPlaced(view) && !isAway(view) ? `<div style="${escapeHtml(cssOf(view))}">${insideOf(view)}</div>` : '';
  return pageHtml(device.phone.screen, device.screen.tops().map(viewHtml).join(''));
};
