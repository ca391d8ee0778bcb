import { SoundMrg } from '#core/Manager/SoundMrg';
import { RuleTips } from '#core/Module/Tips/RuleTips';
import { UIComponent } from '#core/UI/UIComponent';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import type { MonsterData } from '../../../Config/Item/MonsterData';
import { MonsterFigureCom } from '../../Coms/MonsterFigureCom';
import { TagLabelCom } from '../../Coms/Tag/TagLabelCom';

const HEIGHT = 78;
const MOST_TAGS = 2;
/** The tag of a kind of monster is the number of the kind plus this. */
const KIND_TAGS = 50;

/** A monster as it lives, with its name and what it is. A tap tells more. */
export class MonsterDescribeItemCom extends UIComponent {
  private data: MonsterData | null = null;
  private readonly figure = this.addCom(MonsterFigureCom.create(this.node('actor'), HEIGHT));
  private tags: TagLabelCom | null = null;
  private kind: TagLabelCom | null = null;

  protected override onInit(): void {
    const tag = this.getNode('tag');
    const type = this.getNode('type');
    if (tag) this.tags = this.addCom(TagLabelCom.create(tag, MOST_TAGS));
    if (type) this.kind = this.addCom(TagLabelCom.create(type));
    this.on(TouchType.End, this.onTouchItemHandler, this);
  }

  setData(row: MonsterData): void {
    if (row === this.data) return;
    this.data = row;
    this.part(Label, 'txtName').text = row.name;
    this.tags?.setTags(row.tag);
    this.kind?.setTags([KIND_TAGS + row.kind]);
    this.figure.setData(row);
  }

  private onTouchItemHandler(): void {
    SoundMrg.click();
    if (this.data) RuleTips.show(this.view, this.data.name, this.data.desc);
  }
}
