import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalEvent } from '#core/Base/GlobalEvent';
import { GlobalEventMrg } from '#core/Base/GlobalEventMrg';
import { LangCfg } from '#core/Config/LangCfg';
import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { TestSource } from '#kit/device/TestSource';
import { installHeadless } from '#kit/headless';
import { packArchives } from '../../tools/tables/pack';
import { readTables } from '../../tools/tables/readTables';

const tables = () => ({
  lang: [
    { id: 1, zh_cn: '你好', zh_tw: '您好', en: 'Hello' },
    { id: 2, zh_cn: '还有{n}天{n}', zh_tw: '', en: '' },
    { id: 1040, zh_cn: '{n}折', en: 'Pay {n}%' },
  ],
});

const { lang } = packArchives(readTables('', [{ file: 'test', tables }]));

/** Loads the texts, or what there is in their place. */
function load(bytes: Record<string, Uint8Array>): void {
  const game = installHeadless();
  game.open(new TestSource({ bytes }));
  const callback = vi.fn();
  LangCfg.init(callback);
  game.step(3);
  expect(callback).toHaveBeenCalledOnce();
  game.takeErrors();
}

beforeEach(() => {
  load({ 'Config/lang': lang });
  LangCfg.setLang(LanguageEnum.Chinese);
});

test('the game starts without its texts, too', () => {
  load({});
  load({ 'Config/lang': Buffer.from('damaged') });
  expect(LangCfg.ins.getContent(1)).toBe('你好');
});

test('texts come in the language of the player, else in simplified Chinese', () => {
  LangCfg.setLang(LanguageEnum.English);
  expect(LangCfg.ins.getContent(1)).toBe('Hello');
  expect(LangCfg.ins.getContent(2, { n: 3 })).toBe('还有3天{n}');
  expect(LangCfg.ins.getContent(3)).toBe('');
  LangCfg.setLang(7 as LanguageEnum);
  expect(LangCfg.ins.getContent(1)).toBe('你好');
});

test("a row's own text stands in for a missing one", () => {
  LangCfg.setLang(LanguageEnum.TW);
  const texts = [1, 2, 3].map(id => LangCfg.ins.getConfContent(id, '原文'));
  expect(texts).toEqual(['您好', '原文', '原文']);
  expect(LangCfg.ins.getConfContent(3)).toBe('');
});

test('a discount is told as each language counts', () => {
  expect(LangCfg.ins.getDiscountStr(8)).toBe('8折');
  LangCfg.setLang(LanguageEnum.English);
  expect(LangCfg.ins.getDiscountStr(8)).toBe('Pay 80%');
});

test('another language is told once', () => {
  const changed = vi.fn();
  GlobalEventMrg.on(GlobalEvent.LangChanged, changed);
  LangCfg.setLang(LanguageEnum.English);
  LangCfg.setLang(LanguageEnum.English);
  expect(changed).toHaveBeenCalledOnce();
  GlobalEventMrg.off(GlobalEvent.LangChanged, changed);
  expect(LangCfg.isLang(LanguageEnum.English)).toBe(true);
});

test('masked words are found inside of texts, letter by letter', () => {
  expect(MaskWordCfg.ins.isExistMaskWord('')).toBe(false);
  MaskWordCfg.ins.init('\uFEFFabc、 def\r\n\r\nghi\r\n');
  const found = ['xxabcx', 'a def', 'ghi', 'ABC', 'ab c', ''].map(text =>
    MaskWordCfg.ins.isExistMaskWord(text),
  );
  expect(found).toEqual([true, true, true, false, false, false]);
});
