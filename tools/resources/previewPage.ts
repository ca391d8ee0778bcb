import { assets } from '../../src/Engine/Assets/assets';
import { FetchSource } from '../../src/Engine/Assets/FetchSource';
import '../../src/Engine/components';
import { installBrowserDevice } from '../../src/Engine/Device/Browser/installBrowserDevice';
import { engine } from '../../src/Engine/Engine';
import { SceneRenderer } from '../../src/Engine/Render/SceneRenderer';
import { assetsOf, type NodeData, Prefab } from '../../src/Engine/Scene/Prefab';

/** Draws one view as the game would. `preview.ts` opens this page and takes its picture. */
async function show(view: NodeData, width: number, height: number): Promise<void> {
  installBrowserDevice();
  await answered(answer => assets.open(new FetchSource('/build/resources/'), answer));
  await Promise.all(
    assetsOf(view).map(({ type, path }) => answered(answer => assets.load(type, path, answer))),
  );

  const renderer = await SceneRenderer.create(document.querySelector('canvas')!);
  engine.stage.fit(width, height);
  renderer.resize(width, height, width * devicePixelRatio, height * devicePixelRatio);
  engine.stage.addChild(new Prefab('', view, (type, path) => assets.get(type, path)).instantiate());
  // Characters come a little after they were first asked for.
  for (let frame = 0; frame < 30; frame++) {
    engine.step(1 / 60);
    renderer.draw(engine.stage);
    await new Promise(requestAnimationFrame);
  }
}

/** Waits for an answer, which comes from the frame queue. */
function answered(ask: (answer: (error: Error | null) => void) => void): Promise<void> {
  return new Promise((resolve, reject) => {
    const timer = setInterval(() => engine.step(0), 10);
    ask(error => {
      clearInterval(timer);
      if (error) reject(error);
      else resolve();
    });
  });
}

Object.assign(window, { show });
