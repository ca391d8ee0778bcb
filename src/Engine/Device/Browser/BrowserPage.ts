/*
 * Ties the game to the window, document and address of the page it runs in. The query is parsed
 * once, when the object is made, so later changes to the address do not show in it.
 */
import type { Page } from '../Device';
import { readQuery } from '../query';

export class BrowserPage implements Page {
  readonly query = readQuery(location.search);

  global(name: string): unknown {
    return (window as unknown as Record<string, unknown>)[name];
  }

  expose(name: string, value: unknown): void {
    (window as unknown as Record<string, unknown>)[name] = value;
  }

  /** Uses a selected text field, which needs no permission and works in every host. */
  copyText(text: string): boolean {
    const area = document.createElement('textarea');
    area.value = text;
    document.body.append(area);
    try {
      area.select();
      area.setSelectionRange(0, text.length);
      return document.execCommand('copy');
    } catch {
      return false;
    } finally {
      area.remove();
    }
  }

  reload(): void {
    location.reload();
  }

  onUncaughtError(listener: (message: string, stack: string) => void): void {
    // What the default hook of `reportError` throws later arrives here too. A thrown value without
    // a stack, such as a string, gives an empty one.
    window.addEventListener('error', ({ message, error }) => listener(message, error?.stack ?? ''));
  }
}
