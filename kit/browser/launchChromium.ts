import { type Browser, chromium } from 'playwright-core';
import { findBrowser } from '../../tools/run/prepare.mjs';

/** Draws WebGL on the processor, so that the pictures are the same on every machine. */
const FLAGS = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'];

export function launchChromium(): Promise<Browser> {
  const executablePath = findBrowser();
  if (!executablePath) throw new Error('Browser tests need Chromium: install it, or set CHROMIUM_PATH.');
  return chromium.launch({ executablePath, args: FLAGS });
}
