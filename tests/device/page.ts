import { assets } from '#engine/Assets/assets';
import { FetchSource } from '#engine/Assets/FetchSource';
import { frameQueue } from '#engine/Base/FrameQueue';
import { installBrowserDevice } from '#engine/Device/Browser/installBrowserDevice';
import { device } from '#engine/Device/Device';
import { tryNetwork, until } from './scenarios';

/** What the test reaches in the page. */
const tools = { assets, FetchSource, device, tryNetwork, until, frameQueue };
export type Tools = typeof tools;

installBrowserDevice();
device.page.expose('tools', tools);
