import { expect, test } from 'vitest';
import { LangCfg } from '#core/Config/LangCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { engine } from '#engine/Engine';
import { Node } from '#engine/Scene/Node';
import { cloneNode } from '#engine/Scene/Prefab';
import { translation } from '#engine/Text/translation';
import { Label } from '#engine/Widgets/Label';
import { openScreen } from '#kit/screen';

const NO_DIAMONDS = 1001;
const NO_GOLD = 1002;

class Line extends UIComponent {
  protected override onLang(): void {
    this.part(Label).text = LangCfg.ins.getContent(NO_GOLD);
  }
}

class Poster extends UIPanel {
  static override readonly RES = new UIViewRes('AlertView', 'Tips', UILayer.PopLayer);
  static {
    ClassUtils.register('Poster', this);
  }

  protected override onInit(): void {
    this.addCom(Line.create(this.node('root/bottom/btnConfirm/Background/txtLabel')));
  }

  protected override onLang(): void {
    this.part(Label, 'root/txtTitle').text = LangCfg.ins.getContent(NO_DIAMONDS);
  }

  get texts(): string[] {
    return [
      this.part(Label, 'root/txtTitle'),
      this.part(Label, 'root/bottom/btnConfirm/Background/txtLabel'),
    ].map(label => label.text);
  }
}

test('a language change redraws the texts that are shown', () => {
  const { game } = openScreen();
  LangCfg.init(() => LangCfg.setLang(LanguageEnum.Chinese));
  game.step(3);
  UIMrg.show(Poster);
  game.step(3);
  const poster = UIMrg.getPanel(Poster) as Poster;
  const seen = [LanguageEnum.Chinese, LanguageEnum.English, LanguageEnum.TW].map(language => {
    LangCfg.setLang(language);
    return poster.texts;
  });
  const row = (id: number) => LangCfg.ins.getData(id)!;
  const wanted = (['zh_cn', 'en', 'zh_tw'] as const).map(column => [
    row(NO_DIAMONDS)[column],
    row(NO_GOLD)[column],
  ]);
  expect(seen).toEqual(wanted);
  expect(new Set(seen.flat()).size).toBe(6);
});

test("a view's own texts follow the language, what code has written stays", () => {
  openScreen();
  const english = new Map([
    ['设置', 'Settings'],
    ['开', 'On'],
  ]);
  const make = (wording: string) => new Node().addComponent(Label, { wording });
  const [title, written, template] = ['设置', '开', '开'].map(make);
  engine.stage.addChild(title.node);
  engine.stage.addChild(written.node);
  written.text = '设置';
  translation.use(english);
  const copy = cloneNode(template.node);
  engine.stage.addChild(template.node);
  const texts = [title, written, template, copy.getComponent(Label)!].map(label => label.text);
  expect(texts).toEqual(['Settings', '设置', 'On', 'On']);
  expect(make('开').text).toBe('On');

  title.node.removeFromParent();
  translation.use(null);
  engine.stage.addChild(title.node);
  expect([title.text, template.text]).toEqual(['设置', '开']);
});

test('values stand in a said text as they are', () => {
  translation.use(new Map([['{name}还剩{n}次', '{n} left for {name}']]));
  expect(say('{name}还剩{n}次', { name: '$& {n}', n: 0 })).toBe('0 left for $& {n}');
  translation.use(null);
  expect(say('{name}还剩{n}次', { name: '老王', n: 3 })).toBe('老王还剩3次');
  // @ts-expect-error: a name without its value does not compile.
  expect(say('还剩{n}次', {})).toBe('还剩{n}次');
});
