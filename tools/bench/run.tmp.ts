import { TestPage } from '/work/main/tests/kit/browser.ts';
const p = await TestPage.open(process.argv[2]);
try { await p.page.waitForFunction('window.result', null, { timeout: 120000 }); console.log(JSON.stringify(await p.page.evaluate('window.result'), null, 1)); } finally { console.log(p.errors.slice(0,10)); if (process.argv[3]) await p.page.screenshot({path: process.argv[3]}); await p.close(); }
