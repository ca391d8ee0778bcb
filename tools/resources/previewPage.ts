import { assets } from '#engine/Assets/assets';
import { FetchSource } from '#engine/Assets/FetchSource';
import '#engine/components';
import { installBrowserDevice } from '#engine/Device/Browser/installBrowserDevice';
import { engine } from '#engine/Engine';
import { BrowserView } from '#engine/Render/BrowserView';
import { assetsOf, type NodeData, Prefab } from '#engine/Scene/Prefab';

/** Draws one view as the game would. `preview.ts` opens this page and takes its picture. */
async function show(view: NodeData): Promise<void> {
  installBrowserDevice();
  await BrowserView.open(document.querySelector('main')!);
  await answered(answer => assets.open(new FetchSource('/build/resources/'), answer));
  await Promise.all(
    assetsOf(view).map(({ type, path }) => answered(answer => assets.load(type, path, answer))),
  );
  engine.stage.addChild(new Prefab('', view, (type, path) => assets.get(type, path)).instantiate());
  // The parts of the font are asked for when the first frame needs them.
  await new Promise(resolve => setTimeout(resolve, 200));
  await document.fonts.ready;
  await new Promise(resolve => setTimeout(resolve, 300));
}

function answered(ask: (answer: (error: Error | null) => void) => void): Promise<void> {
  return new Promise((resolve, reject) => ask(error => (error ? reject(error) : resolve())));
}

Object.assign(window, { show });
