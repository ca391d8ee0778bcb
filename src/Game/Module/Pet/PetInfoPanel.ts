/*
 * Shows one pet out of a list that can be browsed, and raises it by a level or a stage. The opener
 * hands over the pet together with the list, and the panel starts at the place where that pet
 * stands in it. Drawing is split in two: the model, which is loaded and may come late, and the
 * level, skill and stages, which are drawn at once from the pet. The price of the next step, the
 * button's check and the command sent to PetMrg each follow the pet's current state. A
 * PetStateChange from PetMrg makes the panel refresh.
 */
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { assets } from '#engine/Assets/assets';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { EntryCfg } from '../../Config/EntryCfg';
import type { SkillData } from '../../Config/Item/SkillData';
import { PetStageCfg } from '../../Config/PetStageCfg';
import { SkillCfg } from '../../Config/SkillCfg';
import type { PetInfo } from '../../Info/PetInfo';
import { BagMrg } from '../../Manager/BagMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PetMrg } from '../../Manager/PetMrg';
import { AbsGrowthPanel } from '../Coms/Growth/AbsGrowthPanel';
import type { GrowthStep } from '../Coms/Growth/GrowthCom';
import { SkillCom } from '../Coms/Growth/SkillCom';
import { StageGrowthCom } from '../Coms/Growth/StageGrowthCom';
import { UpgradeType } from '../Coms/Growth/UpgradeType';
import type { PetInfoVo } from './Vo/PetInfoVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    PetInfoPanel: PetInfoPanel;
  }
}

/** Room for the price and the button under the list of stages. */
const STEP_ROOM = 150;
/** The kind of skill that the player sets off. */
const GREAT_SKILL = 3;

/** One pet at a time, with its skill and stages, and where it is raised. */
export class PetInfoPanel extends AbsGrowthPanel<PetInfo, StageGrowthCom, PetInfoVo> {
  static override readonly RES = new UIViewRes('PetInfoView', 'Pet', UILayer.PopLayer);

  private readonly skill = this.addCom(SkillCom.create(this.node('level/skill'), 'skillIcon/imgIcon', 2));

  static {
    ClassUtils.register('PetInfoPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.growth.setKeys(['atk', 'dex']);
    this.onClick('level/btnAttrDetails', this.onTouchDetailsHandler);
    this.followSettled(PetMrg.ins, MrgEvent.PetStateChange, this.refresh);
  }

  protected override createGrowth(view: Node): StageGrowthCom {
    return StageGrowthCom.create(view, STEP_ROOM);
  }

  protected override get list(): readonly PetInfo[] {
    // Without data the list is empty, so reading it early does no harm.
    return this.getData()?.pets ?? [];
  }

  protected override onShow(): void {
    // The place is found by identity: the pet must be the very object that is in the list, as a
    // copy would give -1.
    this.showAt(this.list.indexOf(this.getData()!.info));
  }

  protected override drawLook(pet: PetInfo): void {
    const holder = this.node('dibantu/actor');
    // Destroying a model may change the holder's children, so the loop runs over a copy of them.
    for (const model of [...holder.children]) model.destroy();
    assets.load('prefab', `Prefab/Pet/${pet.model}`, (_error, prefab) => {
      // By the time the prefab comes, the player may have gone on to another pet, whose model must
      // not be mixed with this one. The check for an empty holder keeps two loads of the same pet
      // from adding two models.
      if (prefab && pet === this.info && holder.children.length === 0) holder.addChild(prefab.instantiate());
    });
  }

  protected override drawGrowth(pet: PetInfo): void {
    const { petId, name, level, data, nextLevel, stage } = pet;
    this.part(Label, 'dibantu/txtLevel').text = level > 0 ? say('{name} {n}级', { name, n: level }) : name;
    this.skill.setData(skillOf(pet));
    this.growth.setLevels(data, nextLevel);
    this.growth.setStep(stepOf(pet));
    // A pet that has no stage yet counts as stage 0.
    this.growth.setStages(PetStageCfg.ins.getStages(petId), stage?.stage ?? 0);
  }

  protected override canGrow({ isMaxLevel, costChip }: PetInfo): boolean {
    // A pet at its highest level is refused before the bag is asked about the price.
    return !isMaxLevel && BagMrg.ins.checkUseItems(costChip, false);
  }

  protected override upgrade(pet: PetInfo): void {
    if (pet.getUpgradeType() === UpgradeType.STAGE) PetMrg.ins.upgradeStageCmd(pet);
    else PetMrg.ins.upgradeLevelCmd(pet);
  }

  private onTouchDetailsHandler(): void {
    UIMrg.show('AttrDetailsPanel', this.info?.data);
  }
}

function stepOf(pet: PetInfo): GrowthStep | null {
  if (pet.isMax) return null;
  const type = pet.getUpgradeType();
  if (type !== UpgradeType.STAGE) return { type, price: pet.costChip, isDue: pet.checkLevelRedDot() };
  // The price is in the row of the stage to come: a pet at stage 2 reads row 3, and one without a
  // stage reads row 1. If there is no such row, the price is an empty list.
  const next = PetStageCfg.ins.getDataByStage(pet.petId, (pet.stage?.stage ?? 0) + 1);
  return { type, price: next?.costChip ?? [], isDue: pet.checkStageRedDot() };
}

/** The skill that its stage has taught it, else its own great one. */
function skillOf({ petId, stage, skill }: PetInfo): SkillData | null {
  // Only the first entry of the stage counts. A pet without a stage looks at stage 1 and so shows
  // what that stage would teach.
  const [entry] = PetStageCfg.ins.getDataByStage(petId, stage?.stage ?? 1)?.entrys ?? [];
  const taught = SkillCfg.ins.getData(Number(EntryCfg.ins.getData(entry)?.param));
  // The pet's skills are searched in their own order and the first of the great kind wins. Ids
  // without a row are passed over, and null means that there is no skill to show.
  return taught ?? skill.map(id => SkillCfg.ins.getData(id)).find(row => row?.type === GREAT_SKILL) ?? null;
}
