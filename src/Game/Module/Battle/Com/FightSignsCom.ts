import type { AbsActor } from '#core/Actor/AbsActor';
import { ActorType } from '#core/Actor/ActorType';
import { SceneEvent } from '#core/Scene/SceneEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { cloneNode } from '#engine/Scene/Prefab';
import type { BattleActor } from '../../../Actor/BattleActor';
import { BattleEvent } from '../../../Scene/BattleEvent';
import type { BattleScene } from '../../../Scene/BattleScene';
import { HurtType } from '../../../Utils/HurtType';
import { HpBarCom } from '../../Coms/Effect/HpBarCom';
import { HurtValueCom } from '../../Coms/Effect/HurtValueCom';
import { RecordCom } from './RecordCom';

const WITH_BAR: readonly ActorType[] = [ActorType.Hero, ActorType.City, ActorType.Card, ActorType.Monster];
/** `BattleInfo.kind` of monsters that come in numbers: their bars would be a ladder over the crowd. */
const ORDINARY = 0;
/** Close to the head: farther up, the bar would seem to belong to the unit behind. */
const BAR_RISE = 6;

/** Shows hits and hit points over the units' heads, and passes the damage to the statistics. */
export class FightSignsCom extends UIComponent {
  private readonly bar = this.node('HpItem');
  private scene: BattleScene | null = null;
  private readonly bars = new Map<AbsActor, HpBarCom>();

  protected override onInit(): void {
    this.removeListenerTouch();
    this.bar.removeFromParent();
    HurtValueCom.init(this.view, this.node('HurtItem'));
  }

  start(scene: BattleScene): void {
    this.scene = scene;
    scene.on(BattleEvent.HurtValue, this.showHurt, this);
    scene.on(BattleEvent.Harm, RecordCom.addRecord, RecordCom);
    scene.on(SceneEvent.AddActor, this.addBar, this);
    scene.on(SceneEvent.RemoveActor, this.removeBar, this);
  }

  stop(): void {
    this.scene?.targetOff(this);
    this.scene?.targetOff(RecordCom);
    this.scene = null;
    this.bars.clear();
    this.removeComs();
    HurtValueCom.clear();
  }

  /** Shows nothing over hidden units, nor damage that a unit does to itself, which would look like an enemy's hit. */
  private showHurt(unit: BattleActor, value: number, type: HurtType): void {
    if (!unit.hang.live || type === HurtType.Own) return;
    HurtValueCom.show(unit.camp, unit.hang, value, type);
  }

  private addBar(actor: AbsActor): void {
    const unit = actor as BattleActor;
    const isOfCrowd = unit.type === ActorType.Monster && unit.info.kind === ORDINARY;
    if (!WITH_BAR.includes(unit.type) || isOfCrowd) return;
    const bar = this.addCom(HpBarCom.create(cloneNode(this.bar), unit));
    bar.rise = BAR_RISE;
    this.bars.set(actor, bar);
  }

  private removeBar(actor: AbsActor): void {
    this.removeCom(this.bars.get(actor) ?? null);
    this.bars.delete(actor);
  }

  protected override onDestroy(): void {
    this.stop();
    this.bar.destroy();
    super.onDestroy();
  }
}
