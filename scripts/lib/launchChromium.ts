import { chromium, type Browser } from 'playwright-core';
import { findChromium } from './browser';

/** Chromium refuses its sandbox to the root user, as whom containers run. */
export const launchChromium = (args: string[] = []): Promise<Browser> =>
  chromium.launch({ executablePath: findChromium(), chromiumSandbox: process.getuid?.() !== 0, args });
