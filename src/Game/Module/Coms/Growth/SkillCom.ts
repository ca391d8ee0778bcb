/*
 * Fills in the name, description and icon of one skill, or blanks all three when given null.
 */
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import type { SkillData } from '../../../Config/Item/SkillData';
import { outlined } from '../../../Utils/outlined';

/** The skill for which a card or pet is known. */
export class SkillCom extends UIComponent {
  /**
   * Only the icon's path and the outline width vary between screens; both texts are looked up
   * under `SkillItem`.
   */
  constructor(
    view: Node,
    private readonly iconPath = 'imgIcon',
    private readonly outlineWidth = 3,
  ) {
    super(view);
  }

  setData(skill: SkillData | null): void {
    this.part(Label, 'SkillItem/txtName').text = skill ? say('技能：{name}', { name: skill.name }) : '';
    this.part(RichText, 'SkillItem/txtDesc').text = skill ? outlined(skill.desc, this.outlineWidth) : '';
    const imgIcon = this.part(Sprite, this.iconPath);
    if (skill) ResMrg.loadSprite(imgIcon, `Atlas/Skill/${skill.icon}`);
    else ResMrg.clearSprite(imgIcon);
  }
}
