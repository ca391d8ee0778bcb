import { expect, test, vi } from 'vitest';
import { frameQueue } from '#engine/Base/FrameQueue';
import { FontLoader } from '#engine/Render/fonts';

test('texts are drawn anew when their part of the font has come, whoever has fetched it', async () => {
  const parts = ['守', '城', '门'].map(character => ({ character, status: 'unloaded' }));
  const fetchPart = async (_font: string, character: string) => {
    const found = parts.filter(part => part.character === character);
    for (const part of found) part.status = 'loaded';
    return found;
  };
  vi.stubGlobal('document', { fonts: Object.assign(parts, { load: fetchPart }) });
  const onLoad = vi.fn();
  const loader = new FontLoader(onLoad);
  const draw = async (character: string, meanwhile = () => {}) => {
    loader.want(character, false);
    meanwhile();
    frameQueue.deliver();
    await new Promise(setImmediate);
    frameQueue.deliver();
    return onLoad.mock.calls.length;
  };
  expect(await draw('守')).toBe(1);
  // Drawing it is enough to make the browser load it, which may be finished before the next frame.
  expect(await draw('城', () => void fetchPart('', '城'))).toBe(2);
  void fetchPart('', '门');
  expect(await draw('门'), 'it was there').toBe(2);
  vi.unstubAllGlobals();
});
