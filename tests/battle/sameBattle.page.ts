import { assets } from '#engine/Assets/assets';
import { FetchSource } from '#engine/Assets/FetchSource';
import { frameQueue } from '#engine/Base/FrameQueue';
import { installBrowserDevice } from '#engine/Device/Browser/installBrowserDevice';
import { FullBattle } from '#kit/battle/FullBattle';

installBrowserDevice();
let isOpen = false;
assets.open(new FetchSource('/build/resources/'), () => {
  isOpen = true;
});
while (!isOpen) {
  await new Promise(done => setTimeout(done));
  frameQueue.deliver();
}
await FullBattle.load();
Object.assign(window, { FullBattle });
