import { deployment } from '#core/deployment';
import { assets } from '#engine/Assets/assets';
import { FetchSource } from '#engine/Assets/FetchSource';
import { installBrowserDevice } from '#engine/Device/Browser/installBrowserDevice';
import { device } from '#engine/Device/Device';
import { engine } from '#engine/Engine';
import { BrowserView } from '#engine/Render/BrowserView';
import '#engine/components';
import { Main } from '#game/Main';
import '#game/modules';

const frame = document.getElementById('game')!;

/** The page comes from the server that it plays with, unless the build was given others. */
function findServers(): void {
  const { origin } = location;
  deployment.serverHosts = import.meta.env.VELMORA_LOGIN_HOSTS?.split(',') ?? [origin];
  deployment.logUrl = import.meta.env.VELMORA_LOG_URL ?? `${origin}/api/`;
  deployment.clientKey = import.meta.env.VELMORA_CLIENT_KEY ?? deployment.clientKey;
}

/** Waits until the page has shown its own picture, which the start of WebGL would hold back. */
function pageIsSeen(): Promise<void> {
  return new Promise(done => requestAnimationFrame(() => setTimeout(done)));
}

function start(error: Error | null): void {
  if (error) {
    tell('游戏资源加载失败，请刷新页面重试。', 'The game could not be loaded. Please reload the page.');
    return;
  }
  engine.stage.addComponent(Main);
}

/** The picture that the page came with stands until the game has one of its own. */
async function reveal(view: BrowserView): Promise<void> {
  await view.complete();
  frame.classList.add('started');
}

/** Says something before the game's texts are there. */
function tell(chinese: string, english: string): void {
  const line = document.createElement('p');
  line.textContent = device.system.language === 'zh' ? chinese : english;
  frame.replaceChildren(line);
}

installBrowserDevice();
findServers();
await pageIsSeen();
try {
  reveal(await BrowserView.open(frame));
  assets.open(new FetchSource('/resources/'), start);
} catch (error) {
  tell(
    '您的浏览器不支持 WebGL 2，无法运行游戏。',
    'The game needs WebGL 2, which your browser does not support.',
  );
  throw error;
}
