import { afterEach, expect, test, vi } from 'vitest';
import { frameQueue } from '#engine/Base/FrameQueue';
import { FontLoader } from '#engine/Render/fonts';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

const settle = async () => {
  frameQueue.deliver();
  await new Promise(setImmediate);
  frameQueue.deliver();
};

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
    await settle();
    return onLoad.mock.calls.length;
  };
  expect(await draw('守')).toBe(1);
  // Drawing it is enough to make the browser load it, which may be finished before the next frame.
  expect(await draw('城', () => void fetchPart('', '城'))).toBe(2);
  void fetchPart('', '门');
  expect(await draw('门'), 'it was there').toBe(2);
});

test('a part that gets lost comes when the line is back', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  const part = { status: 'unloaded' };
  const style = { textContent: '@font-face' };
  let isAway = true;
  let lostRules = '';
  // Like a browser, which does not try again with the same rules.
  const load = async () => {
    if (isAway) lostRules = style.textContent;
    if (style.textContent === lostRules) throw new Error('lost');
    part.status = 'loaded';
    return [part];
  };
  vi.stubGlobal('document', { fonts: Object.assign([part], { load }), querySelectorAll: () => [style] });
  const onLoad = vi.fn();
  new FontLoader(onLoad).want('守', false);
  for (let second = 0; second < 12; second++) {
    await settle();
    vi.advanceTimersByTime(1000);
  }
  expect(onLoad).not.toHaveBeenCalled();
  isAway = false;
  await settle();
  vi.advanceTimersByTime(1000);
  await settle();
  expect(onLoad.mock.calls).toEqual([[['守']]]);
});
