import { afterAll, beforeAll, expect, test } from 'vitest';
import type { PanelName } from '#core/Manager/UIMrg';
import { TestPage } from '#kit/browser/TestPage';
import type { TipsTools } from './tipsPage';

let tab: TestPage;

beforeAll(async () => {
  tab = await TestPage.open('tests/ui/tips.html', { width: 360, height: 640 });
  await tab.page.waitForFunction('window.tips');
});

afterAll(() => tab?.close());

type Call = {
  [K in keyof TipsTools]: TipsTools[K] extends (...args: any[]) => any ? K : never;
}[keyof TipsTools];

/** Calls one of the page's tools. */
function tips<K extends Call>(name: K, ...args: Parameters<TipsTools[K]>): Promise<ReturnType<TipsTools[K]>> {
  return tab.page.evaluate(([name, args]) => (window as any).tips[name](...args), [name, args] as const);
}

async function shown(panel: PanelName, isShown = true): Promise<void> {
  await tab.page.waitForFunction(([panel, isShown]) => (window as any).tips.isShown(panel) === isShown, [
    panel,
    isShown,
  ] as const);
}

async function press(panel: PanelName, path: string): Promise<void> {
  const { x, y } = await tips('placeOf', panel, path);
  await tab.page.mouse.move(x, y);
  await tab.page.mouse.down();
  await tab.page.waitForTimeout(60);
  await tab.page.mouse.up();
}

test('the layers lie in their order', async () => {
  expect(await tips('layers')).toEqual(Array.from({ length: 18 }, (_, index) => String(index + 1)));
});

test('a dialog is answered by its buttons', async () => {
  for (const button of ['btnConfirm', 'btnCancel']) {
    await tips('ask', '消耗 <color=#d2601a>100</color> 钻石继续招募吗？');
    await shown('AlertPanel');
    await tab.page.waitForTimeout(300);
    await tab.page.screenshot({ path: `build/pictures/dialog.png` });
    await press('AlertPanel', `root/bottom/${button}`);
    await shown('AlertPanel', false);
  }
  expect(await tab.page.evaluate('window.tips.answers')).toEqual(['yes', 'no']);
});

test('toasts and notices pass, rules close by a touch', async () => {
  await tips('toast', '');
  await tips('scroll', '勇士 <color=#ffd34e>亚瑟</color> 在招募中获得了传说英雄！');
  await shown('GeneralTips', false);
  for (const text of ['金币不足', '服务器维护中', '今日次数已用完']) await tips('toast', text);
  await tips('rules', '1. 每日零点重置次数。\n2. 胜利后获得积分，积分决定段位。');
  await shown('RuleTips');
  await tab.page.waitForTimeout(700);
  await tab.page.screenshot({ path: 'build/pictures/tips.png' });
  await press('RuleTips', 'root');
  await shown('RuleTips', false);
  await shown('GeneralTips', false);
  expect(tab.errors).toEqual([]);
});
