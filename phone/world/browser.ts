// A browser shows the web pages inside the app (charts, maps) and makes pictures of screens.
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Browser, Page } from 'playwright-core';
import { findChromium } from '@/scripts/lib/browser';
import { launchChromium } from '@/scripts/lib/launchChromium';
import type { PlacedView, Point } from '../screen/views';
import type { PhoneFacts } from '../types';
import { openPage, pageCommands, pageSize, scrollPage } from './pages';
import type { Tell } from './wire';

interface Options {
  phone: PhoneFacts;
  tell: Tell;
  complain: (line: string) => void;
}
interface OpenPage {
  opened: Promise<Page | undefined>;
  size: { width: number; height: number };
}

export const createBrowser = ({ phone, tell, complain }: Options) => {
  let browser: Promise<Browser> | undefined;
  const launch = () => {
    if (!findChromium()) throw new Error('No Chromium was found: `npm test` installs one.');
    // Pictures of screens take their fonts from files, and letters as wide as phones draw them: not fitted to pixels.
    return (browser ??= launchChromium(['--allow-file-access-from-files', '--font-render-hinting=none']));
  };
  const pages = new Map<number, OpenPage>();
  const quietly = <T>(work: Promise<T>) =>
    work.catch((error: Error) => {
      complain(`Web page: ${error.message.split('\n')[0]}`);
      return undefined;
    });

  const open = async (view: PlacedView) => openPage(await launch(), view, { tell, complain });
  const photograph = async (html: string, path: string) => {
    const scratch = mkdtempSync(join(tmpdir(), 'phone-'));
    const file = join(scratch, 'screen.html');
    writeFileSync(file, html);
    mkdirSync(dirname(path), { recursive: true });
    const { width, height, scale } = phone.screen;
    const options = { viewport: { width, height }, deviceScaleFactor: Math.min(2, scale) };
    const page = await (await launch()).newPage(options);
    await page.goto(pathToFileURL(file).href);
    await page.evaluate('document.fonts.ready');
    await page.screenshot({ path });
    await page.close();
    rmSync(scratch, { recursive: true });
  };
  return {
    photograph,
    /** Opens the page of a view, or gives it the size that the view has now. */
    show: (view: PlacedView) => {
      const known = pages.get(view.tag);
      const size = pageSize(view);
      if (!known) pages.set(view.tag, { opened: quietly(open(view)), size });
      else if (known.size.width !== size.width || known.size.height !== size.height) {
        known.size = size;
        void known.opened.then(page => page && quietly(page.setViewportSize(size)));
      }
    },
    command: async (tag: number, name: string, args: string[]) => {
      const page = await pages.get(tag)?.opened;
      if (page) await quietly(Promise.resolve(pageCommands(phone.isAndroid)[name]?.(page, args[0] ?? '')));
    },
    press: async (tag: number, x: number, y: number) => (await pages.get(tag)?.opened)?.mouse.click(x, y),
    scroll: async (tag: number, at: Point, by: Point) => {
      const page = await pages.get(tag)?.opened;
      return page ? scrollPage(page, at, by) : false;
    },
    /** By the tags of their views. */
    picturesOfPages: async () => {
      const pictures = new Map<number, string>();
      for (const [tag, { opened }] of pages) {
        const picture = await (await opened)?.screenshot().catch(() => undefined);
        if (picture) pictures.set(tag, `data:image/png;base64,${picture.toString('base64')}`);
      }
      return pictures;
    },
    closePages: async () => {
      const open = [...pages.values()];
      pages.clear();
      for (const { opened } of open) await (await opened)?.close().catch(() => undefined);
    },
    close: async () => (await browser)?.close(),
  };
};

export type PhoneBrowser = ReturnType<typeof createBrowser>;
