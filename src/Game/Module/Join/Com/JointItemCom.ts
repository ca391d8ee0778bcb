import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { RuleTips } from '#core/Module/Tips/RuleTips';
import { UIComponent } from '#core/UI/UIComponent';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import { ItemId } from '../../../Config/Ids/ItemId';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import { MonsterCfg } from '../../../Config/MonsterCfg';
import { BagMrg } from '../../../Manager/BagMrg';
import { ChapterCorrectionMrg } from '../../../Manager/ChapterCorrectionMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { SceneMrg } from '../../../Manager/SceneMrg';
import { ItemCom } from '../../Coms/Item/ItemCom';
import { MonsterFigureCom } from '../../Coms/MonsterFigureCom';
import { TagLabelCom } from '../../Coms/Tag/TagLabelCom';

enum Text {
  AfterMainChapter = 1015,
  AfterLastOne = 1032,
}

const FIGURE_HEIGHT = 128;

/** A chapter for two players: who rules there, who does well, what it brings, and the way to a team. */
export class JointItemCom extends UIComponent {
  private _data!: ChapterData;
  private readonly figure = this.addCom(MonsterFigureCom.create(this.node('title/actor'), FIGURE_HEIGHT));
  private readonly tags = this.addCom(TagLabelCom.create(this.node('hero/tgas/view/content')));
  private readonly awards = this.rows('bottom/award/Item', ItemCom);

  protected override onInit(): void {
    this.onClick('title/btnDetails', this.onTouchRuleHandler);
    this.onClick('title/btnMatching', this.onTouchMatchingHandler);
    this.node('bottom/btnDetails').on(TouchType.End, this.onTouchDropHandler, this);
    this.follow(PlayerMrg.ins, MrgEvent.ChapterChange, this.checkOpen);
    BagMrg.ins.addCountEvent(ItemId.CoopToken, this.showTokens, this);
  }

  protected override onLang(): void {
    if (!this._data) return;
    this.part(Label, 'title/name/txtName').text = LangCfg.ins.getContent(this._data.langChapterId);
    this.checkOpen();
  }

  protected override onShow(): void {
    this.refreshTag();
    this.checkOpen();
    this.showTokens();
  }

  protected override onDestroy(): void {
    BagMrg.ins.targetOff(this);
    super.onDestroy();
  }

  get data(): ChapterData {
    return this._data;
  }

  get isOpen(): boolean {
    return !this.node('title/lock').active;
  }

  setData(chapter: ChapterData): void {
    const { monsters, stage, reward, preview } = chapter;
    this._data = chapter;
    this.figure.setData(MonsterCfg.ins.getData(monsters[0]));
    ResMrg.loadSpriteByAtlas(this.part(Sprite, 'title/imgTitle'), 'Atlas/Joint/AutoAtlas', stage);
    this.awards.fill([...reward, ...preview.map(id => [id, 1])]);
    this.refreshTag();
    this.onLang();
  }

  /** The server can correct what is said about a chapter. */
  refreshTag(): void {
    const texts = ChapterCorrectionMrg.ins;
    this.part(RichText, 'feature/txtFeature').text = `<b>${texts.getFeature(this._data)}</b>`;
    this.tags.setTags(texts.getTag(this._data));
  }

  /** The main story must have gone beyond a chapter, and the co-op chapter before must be won. */
  checkOpen(): void {
    const { id, chapterLimit } = this._data;
    const { chapter, curTeamFbId } = PlayerMrg.ins;
    const isFar = chapter.id > chapterLimit;
    const isOpen = isFar && id <= curTeamFbId;
    this.node('title/btnMatching').active = isOpen;
    this.node('title/expend').active = isOpen;
    this.node('title/lock').active = !isOpen;
    if (isOpen) return;
    this.part(Label, 'title/lock/txtLock').text = isFar
      ? LangCfg.ins.getContent(Text.AfterLastOne)
      : LangCfg.ins.getContent(Text.AfterMainChapter, { n: chapterLimit });
  }

  private showTokens(): void {
    this.part(Label, 'title/expend/txtCount').text = String(BagMrg.ins.getCount(ItemId.CoopToken));
  }

  private onTouchRuleHandler(): void {
    const texts = ChapterCorrectionMrg.ins;
    RuleTips.show(this.node('title/btnDetails'), texts.getTitle(this._data), texts.getTips(this._data));
  }

  private onTouchMatchingHandler(): void {
    if (SceneMrg.ins.checkFbCost(this._data, true)) UIMrg.show('MatchingPanel', this._data);
  }

  private onTouchDropHandler(): void {
    UIMrg.show('JointDropPanel', this._data);
  }
}
