import { assets } from '../../src/Engine/Assets/assets';
import { FetchSource } from '../../src/Engine/Assets/FetchSource';
import { frameQueue } from '../../src/Engine/Base/FrameQueue';
import { installBrowserDevice } from '../../src/Engine/Device/Browser/installBrowserDevice';
import { device } from '../../src/Engine/Device/Device';
import { tryNetwork, until } from './scenarios';

/** What the test reaches in the page. */
const tools = { assets, FetchSource, device, tryNetwork, until, frameQueue };
export type Tools = typeof tools;

installBrowserDevice();
device.page.expose('tools', tools);
