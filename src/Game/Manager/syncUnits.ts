import { ActorType } from '#core/Actor/ActorType';
import { PetMoveToTargetAct } from '../Actor/Action/PetMoveToTargetAct';
import type { BattleActor } from '../Actor/BattleActor';
import { BuffCfg } from '../Config/BuffCfg';
import { SkillCfg } from '../Config/SkillCfg';
import { SkillInfo } from '../Info/SkillInfo';
import { type SyncData, SyncType } from '../Protocol/BattleSync';
import type { BattleScene } from '../Scene/BattleScene';

type Deed<T extends keyof SyncData> = (scene: BattleScene, data: SyncData[T]) => void;

/**
 * What the records of a partner do to the units of this device's battle. Units that are not there (any more) are
 * passed over; what the tables do not know throws.
 */
export const syncUnits: { readonly [T in keyof SyncData]?: Deed<T> } = {
  [SyncType.Attack](scene, { sid, tid, ...at }) {
    const unit = puppetOf(scene, at);
    const skill = unit?.getSkillById(sid);
    if (skill) unit!.attack(scene.getActor(tid), skill);
  },

  [SyncType.CastSkill](scene, { id, tid, ...at }) {
    const row = known(SkillCfg.ins.getData(id), `skill ${id}`);
    const unit = puppetOf(scene, at);
    const target = scene.getActor(tid);
    if (!unit || (row.lockType !== 0 && !target)) return;
    unit.target = target;
    scene.cast(unit.getSkillById(id) ?? SkillInfo.create(id), unit, target);
  },

  [SyncType.AddBuff](scene, list) {
    for (const { aid, buff } of list) {
      known(BuffCfg.ins.getData(buff), `buff ${buff}`);
      livingUnit(scene, aid)?.addBuff(buff);
    }
  },

  [SyncType.RemoveBuff](scene, list) {
    for (const { aid, buff } of list) {
      const buffCtrl = livingUnit(scene, aid)?.buffCtrl;
      for (const running of buffCtrl?.getBuffs(buff) ?? []) buffCtrl!.removeBuff(running);
    }
  },

  [SyncType.Idle](scene, at) {
    puppetOf(scene, at)?.idle();
  },

  [SyncType.Die](scene, at) {
    puppetOf(scene, at)?.die();
  },

  /** Applied by both devices, the hitter's too. A hit that comes after a harder one is too late. */
  [SyncType.Hurt](scene, { aid, hp, chp, st, x, y, sk }) {
    const unit = livingUnit(scene, aid);
    if (!unit || unit.hp < chp) return;
    // Own units know better where they are: they have gone on since, and would lose their way.
    if (!unit.isAi && x !== undefined && y !== undefined) unit.setPosition(x, y);
    unit.hurt(chp === 0 ? unit.hp : hp, st, sk);
    // A shield here may not have been there.
    if (chp === 0 && !unit.isDie) unit.hp = 0;
  },

  [SyncType.MoveToTarget](scene, { tid, ...at }) {
    const pet = puppetOf(scene, at);
    if (pet?.type !== ActorType.Pet) return;
    pet.target = scene.getActor(tid);
    pet.stopAction();
    pet.act(PetMoveToTargetAct);
  },

  /** Of one of this device's own units, it asks for the healing; of a puppet, it tells what is done. */
  [SyncType.HPChange](scene, { hp, chp, ...at }) {
    const own = livingUnit(scene, at.aid);
    if (own?.isAi) own.changeHp(hp);
    const unit = puppetOf(scene, at);
    if (!unit) return;
    unit.heal(hp);
    unit.hp = Math.min(chp, unit.hpMax);
  },
};

function livingUnit(scene: BattleScene, id: string | number): BattleActor | null {
  const unit = scene.getActor(id);
  return unit?.isDie ? null : unit;
}

/** A unit that the partner's device decides for, at the place where it is there. */
function puppetOf(scene: BattleScene, { aid, x, y }: SyncData[SyncType.Idle]): BattleActor | null {
  const unit = livingUnit(scene, aid);
  if (!unit || unit.isAi) return null;
  unit.setPosition(x, y);
  return unit;
}

function known<T>(row: T | null, what: string): T {
  if (!row) throw new Error(`the tables have no ${what}`);
  return row;
}
