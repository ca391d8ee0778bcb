import type { Node } from '#engine/Scene/Node';
import { BattleCfg } from '../../../Config/BattleCfg';
import { CardCfg } from '../../../Config/CardCfg';
import { CardDescCfg } from '../../../Config/CardDescCfg';
import type { SkillData } from '../../../Config/Item/SkillData';
import { SkillCfg } from '../../../Config/SkillCfg';
import type { CardInfo } from '../../../Info/CardInfo';
import { GrowthCom } from '../../Coms/Growth/GrowthCom';
import { SkillCom } from '../../Coms/Growth/SkillCom';
import { UpgradeType } from '../../Coms/Growth/UpgradeType';
import { SkillDetailItemCom } from './SkillDetailItemCom';

/** Room for the price and the button under the list of what levels bring. */
const STEP_ROOM = 135;

/** What a card can do at its level, what further levels bring, and the way to the next one. */
export class CardInfoLevelCom extends GrowthCom {
  private readonly skill = this.addCom(SkillCom.create(this.node('skill')));
  private readonly skills = this.rows('scroll/view/content/skills/SkillDetailItem', SkillDetailItemCom);

  constructor(view: Node) {
    super(view, STEP_ROOM);
  }

  protected override onInit(): void {
    super.onInit();
    this.setKeys(['atk', 'dex']);
  }

  /** Shows another card. */
  setInfo(card: CardInfo): void {
    this.skill.setData(mainSkillOf(card));
    const lines = CardDescCfg.ins.getDatasByCardId(card.cardId);
    this.node('scroll').active = lines.length > 0;
    this.skills.fill(lines);
  }

  /** Shows what its level has changed. */
  refresh(card: CardInfo): void {
    const { data, cardId, level, levelUp, own, isMaxLevel, canUpgrade } = card;
    this.setLevels(data, CardCfg.ins.getDataByLevel(cardId, level + 1));
    this.setStep(
      isMaxLevel
        ? null
        : {
            type: own ? UpgradeType.LEVEL : UpgradeType.ACTIVE,
            price: levelUp,
            isDue: canUpgrade,
          },
    );
    for (const line of this.skills.items) line.setLock(level < line.level);
  }
}

/** The first one that is more than an ordinary blow. */
function mainSkillOf({ cardId }: CardInfo): SkillData | null {
  const skills = (BattleCfg.ins.getDataByLevel(cardId)?.skillId ?? []).map(id => SkillCfg.ins.getData(id));
  return skills.find(skill => skill && skill.type > 1) ?? skills[0] ?? null;
}
