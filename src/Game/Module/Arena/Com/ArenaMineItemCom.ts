import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ExpoActor } from '../../../Actor/ExpoActor';
import { PetActor, PetType } from '../../../Actor/PetActor';
import { ArenaCfg } from '../../../Config/ArenaCfg';
import { FashionCfg } from '../../../Config/FashionCfg';
import { PetCfg } from '../../../Config/PetCfg';
import { PetBattleInfo } from '../../../Info/PetBattleInfo';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import type { ArenaRoleEntry } from '../../../Protocol/Arena';
import { BattleUtils } from '../../../Utils/BattleUtils';
import type { ArenaOutputInfoVo } from '../Vo/ArenaOutputInfoVo';

/** Places up to this one have a medal instead of a number. */
const MEDALS = 3;
/** How large the figures are, and pets on top of that. */
const STAGE = 0.5;
const PET = 1.7;
/** Where pets fly, from the king's feet: beside his crown, beneath the plinths of the row above. */
const AIR = { x: 130, y: 250 };
const AIR_RADIUS = 60;
const BEFORE_PETS = 1000;

/** A place of the ladder with its holder: the king in his skin, his pets around him, and what the place yields. */
export class ArenaMineItemCom extends UIComponent {
  private readonly actor = this.node('actor');
  private readonly cloud = this.node('cloud/output');
  private readonly king = ExpoActor.create();
  private pets: PetActor[] = [];
  private info: Omit<ArenaOutputInfoVo, 'target'> = { incomePer: 0, output: 0 };

  protected override onInit(): void {
    this.actor.scale = STAGE;
    this.king.stand();
    this.king.entity.zIndex = BEFORE_PETS;
    this.actor.addChild(this.king.entity);
    this.on(TouchType.End, SoundMrg.click, SoundMrg);
    this.cloud.on(TouchType.End, this.onTouchOutputHandler, this);
  }

  protected override onUpdate(dt: number): void {
    this.king.update(dt);
    for (const pet of this.pets) pet.update(dt);
  }

  protected override onDestroy(): void {
    this.removePets();
    this.king.destroy();
    super.onDestroy();
  }

  setData(entry: ArenaRoleEntry): void {
    const isHeld = !!entry.rid;
    this.removePets();
    if (entry.rank > MEDALS) this.part(Label, 'cloud/name/txtRank').text = String(entry.rank);
    for (const path of ['cloud/name/imgStage', 'cloud/name/txtExp', 'cloud/output', 'actor']) {
      this.node(path).active = isHeld;
    }
    this.node('cloud/name/ndSelf').active = isHeld && entry.rid === PlayerMrg.ins.rid;
    this.part(Label, 'cloud/name/txtName').text = isHeld ? entry.name : say('虚位以待');
    if (isHeld) this.drawHolder(entry);
  }

  private drawHolder({ rank, grade, ap, fashion = 0, pets = [] }: ArenaRoleEntry): void {
    const incomePer = ArenaCfg.ins.getDataByGrade(grade)?.incomePer ?? 0;
    const output = BattleUtils.calcArenaOutput(rank, incomePer);
    this.info = { incomePer, output };
    ResMrg.loadSprite(this.part(Sprite, 'cloud/name/imgStage'), ArenaCfg.ins.getIcon(grade));
    this.part(Label, 'cloud/name/txtExp').text = String(ap);
    this.part(Label, 'cloud/output/layout/txtValue').text = say('{n}/小时', { n: output });
    this.king.setModel(FashionCfg.ins.getShowModel(fashion));
    for (const id of pets) this.addPet(id);
  }

  private addPet(id: number): void {
    const row = PetCfg.ins.getDataByLevel(id, 1);
    if (!row) return;
    const pet = PetActor.create(PlayerMrg.ins.rid, PetBattleInfo.create(row), PetType.Shown);
    pet.setPosition(AIR.x, AIR.y);
    pet.scale = PET;
    pet.isAi = false;
    pet.fly(AIR, AIR_RADIUS);
    this.actor.addChild(pet.entity);
    this.pets.push(pet);
  }

  private removePets(): void {
    for (const pet of this.pets.splice(0)) pet.destroy();
  }

  private onTouchOutputHandler(touch: SceneTouch): void {
    touch.stopPropagation();
    SoundMrg.click();
    UIMrg.show('ArenaOutputInfoPanel', { target: this.cloud, ...this.info });
  }
}
