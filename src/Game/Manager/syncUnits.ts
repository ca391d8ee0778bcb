import { ActorType } from '#core/Actor/ActorType';
import { PetMoveToTargetAct } from '../Actor/Action/PetMoveToTargetAct';
import type { BattleActor } from '../Actor/BattleActor';
import { BuffCfg } from '../Config/BuffCfg';
import { SkillCfg } from '../Config/SkillCfg';
import { SkillInfo } from '../Info/SkillInfo';
import { type SyncData, SyncType } from '../Protocol/BattleSync';
import type { BattleScene } from '../Scene/BattleScene';

type Deed<T extends keyof SyncData> = (scene: BattleScene, data: SyncData[T], isOwn: boolean) => void;

/**
 * Applies the records of a partner to the units of this device's battle. Units that do not exist (any more) are
 * skipped; ids that the tables lack are errors.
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

  /** Applied by both devices, including the attacker's. A hit that arrives after a harder one is ignored. */
  [SyncType.Hurt](scene, { aid, hp, chp, st, x, y, sk }, isOwn) {
    const unit = livingUnit(scene, aid);
    if (!unit || unit.hp < chp) return;
    // Own units keep their position: they have moved on meanwhile, and would lose their way.
    if (!isOwn && !unit.isAi && x !== undefined && y !== undefined) unit.setPosition(x, y);
    unit.hurt(chp === 0 ? unit.hp : hp, st, sk);
    // The unit may have a shield here that it did not have there.
    if (chp === 0 && !unit.isDie) unit.hp = 0;
  },

  [SyncType.MoveToTarget](scene, { tid, ...at }) {
    const pet = puppetOf(scene, at);
    if (pet?.type !== ActorType.Pet) return;
    pet.target = scene.getActor(tid);
    pet.stopAction();
    pet.act(PetMoveToTargetAct);
  },

  /** Applied by both devices, like hits. Anybody may heal the partner's units. */
  [SyncType.HPChange](scene, { aid, hp, x, y }, isOwn) {
    const unit = livingUnit(scene, aid);
    if (!unit) return;
    if (!isOwn && !unit.isAi) unit.setPosition(x, y);
    unit.regain(hp);
  },
};

function livingUnit(scene: BattleScene, id: string | number): BattleActor | null {
  const unit = scene.getActor(id);
  return unit?.isDie ? null : unit;
}

/** A unit that the partner's device controls, moved to its position there. */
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
