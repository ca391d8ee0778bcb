import { expect, test } from 'vitest';
import { LangCfg } from '#core/Config/LangCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Label } from '#engine/Widgets/Label';
import { openScreen } from '../kit/screen';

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
