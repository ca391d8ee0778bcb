import { expect, test } from 'vitest';
import { LangCfg } from '../../src/Core/Config/LangCfg';
import { LanguageEnum } from '../../src/Core/LanguageEnum';
import { UIMrg } from '../../src/Core/Manager/UIMrg';
import { UIComponent } from '../../src/Core/UI/UIComponent';
import { UILayer } from '../../src/Core/UI/UILayer';
import { UIPanel } from '../../src/Core/UI/UIPanel';
import { UIViewRes } from '../../src/Core/UI/UIViewRes';
import { ClassUtils } from '../../src/Core/Utils/ClassUtils';
import { Label } from '../../src/Engine/Widgets/Label';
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
