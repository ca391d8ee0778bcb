import { assets } from '#engine/Assets/assets';
import { FetchSource } from '#engine/Assets/FetchSource';
import { frameQueue } from '#engine/Base/FrameQueue';
import { installBrowserDevice } from '#engine/Device/Browser/installBrowserDevice';
import { device } from '#engine/Device/Device';
import { TextInputBrowser } from '#engine/Device/TextInputBrowser';
import { Color } from '#engine/Math/Color';
import { Rect } from '#engine/Math/Rect';
import { tryNetwork, until } from './scenarios';

/** What the test reaches in the page. */
const tools = { assets, FetchSource, device, tryNetwork, until, frameQueue, openField };
export type Tools = typeof tools;

/** A text field of the game, and what it tells. */
function openField(): string[] {
  const told: string[] = [];
  const page = { left: 0, top: 100, width: 200, height: 30 };
  new TextInputBrowser({ toPage: () => page, isEditBox: () => true }).open({
    ...{ text: '', fontSize: 20, color: Color.BLACK, multiline: false, password: false, maxLength: -1 },
    box: () => new Rect(0, 0, 200, 30),
    onInput: text => told.push(text),
    onReturn: () => told.push('return'),
    onEnd: () => told.push('end'),
  });
  return told;
}

installBrowserDevice();
device.page.expose('tools', tools);
