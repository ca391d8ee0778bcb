/*
 * Popup that describes either a whole chapter or a single wave, depending on the type of the value
 * object it is given. Both ways end in drawChapter, because a wave is first traced back to its
 * chapter; only a wave also shows the contents of its box. Opening the panel and changing its data
 * while it is open lead to the same draw.
 */
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { RichText } from '#engine/Widgets/RichText';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ChapterCfg } from '../../Config/ChapterCfg';
import { ChapterRoundCfg } from '../../Config/ChapterRoundCfg';
import type { ChapterData } from '../../Config/Item/ChapterData';
import type { ChapterRoundData } from '../../Config/Item/ChapterRoundData';
import { ChapterCorrectionMrg } from '../../Manager/ChapterCorrectionMrg';
import { ItemContainer } from '../Coms/Item/ItemContainer';
import { TagLabelCom } from '../Coms/Tag/TagLabelCom';
import { MonsterDescribeItemCom } from './Com/MonsterDescribeItemCom';
import { type ChapterDescribeVo, DescribeType } from './Vo/ChapterDescribeVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ChapterDescribePanel: ChapterDescribePanel;
  }
}

/** What waits in a chapter: its monsters, who does well against them, and what a wave's box holds. */
export class ChapterDescribePanel extends UIPopupPanel<ChapterDescribeVo> {
  static override readonly RES = new UIViewRes('ChapterDescribeView', 'Chapter', UILayer.PopLayer);

  private readonly monsters = this.rows<MonsterDescribeItemCom>(
    'root/monster/scrollView/view/content/MonsterItem',
    MonsterDescribeItemCom,
  );
  private readonly tags = this.addCom(TagLabelCom.create(this.node('root/hero/tgas/view/content')));
  private readonly items = this.addCom(ItemContainer.create(this.node('root/award/itemContainer')));

  static {
    ClassUtils.register('ChapterDescribePanel', this);
  }

  protected override onShow(): void {
    this.draw(this.getData());
  }

  /**
   * Data that arrives while the panel is closed is not drawn here; onShow reads it when the panel
   * opens.
   */
  protected override onDataChanged(vo: ChapterDescribeVo | null): void {
    if (this.isShow) this.draw(vo);
  }

  /**
   * Empties the monster rows, so that no figures stay listed while the panel is closed.
   */
  protected override onClose(): void {
    this.monsters.fill([]);
  }

  private draw(vo: ChapterDescribeVo | null): void {
    if (!vo) return;
    // The type decides how data is cast: ChapterRoundData for a wave, ChapterData otherwise. The
    // two must agree, since the casts check nothing at run time.
    const isWave = vo.type === DescribeType.Wave;
    this.node('root/award').active = isWave;
    if (isWave) this.items.setData((vo.data as ChapterRoundData).box);
    const chapter = isWave
      ? ChapterCfg.ins.getData((vo.data as ChapterRoundData).chapterId)
      : (vo.data as ChapterData);
    if (chapter) this.drawChapter(chapter);
  }

  private drawChapter(chapter: ChapterData): void {
    const monsters = ChapterRoundCfg.ins.getMonsterDataListByChapter(chapter.id);
    // The list can have null entries, and a row needs a real monster.
    this.monsters.fill(monsters.filter(row => row !== null));
    // The rows are refilled in the same scroll view, which could still stand where the player left
    // it.
    this.part(ScrollView, 'root/monster/scrollView').scrollToLeft();
    const correction = ChapterCorrectionMrg.ins;
    this.tags.setTags(correction.getTag(chapter));
    this.part(RichText, 'root/buff/txtBuff').text = `<b>${correction.getFeature(chapter)}</b>`;
  }
}
