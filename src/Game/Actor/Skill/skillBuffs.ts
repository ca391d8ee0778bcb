import type { SkillInfo } from '../../Info/SkillInfo';
import { SyncMrg } from '../../Manager/SyncMrg';
import { SyncType } from '../../Protocol/BattleSync';
import { BattleUtils } from '../../Utils/BattleUtils';
import type { BattleActor } from '../BattleActor';

/** Gives the caster the buff that the skill has for it. A puppet's buffs come from its own client. */
export function addSelfBuff(caster: BattleActor, { data }: SkillInfo): void {
  const [buff] = data!.selfbuff;
  if (!buff || caster.isDie || !caster.isAi) return;
  const own = caster.addBuff(buff);
  if (own) own.isOwn = true;
  SyncMrg.ins.addSync(SyncType.AddBuff, [{ aid: caster.id, buff }]);
}

/** Gives the skill's buffs to a unit that it has hit, each by its chance. */
export function addTargetBuffs(caster: BattleActor, skill: SkillInfo, unit: BattleActor): void {
  const { targetBuffs, targetBuffRates } = skill;
  if (targetBuffs.length === 0 || unit.isDie) return;
  const taken: { aid: BattleActor['id']; buff: number }[] = [];
  for (const [index, id] of targetBuffs.entries()) {
    const buff = BattleUtils.isDrawn(targetBuffRates[index]) ? unit.addBuff(id) : null;
    if (!buff) continue;
    buff.fromActorAtkPer = caster.info.attr.atkPer;
    taken.push({ aid: unit.id, buff: id });
  }
  if (taken.length > 0) SyncMrg.ins.addSync(SyncType.AddBuff, taken);
}

/** Removes these buffs instead. */
export function removeTargetBuffs({ targetBuffs }: SkillInfo, unit: BattleActor): void {
  if (targetBuffs.length === 0 || unit.isDie) return;
  for (const id of targetBuffs) {
    for (const buff of unit.buffCtrl.getBuffs(id)) unit.buffCtrl.removeBuff(buff);
  }
  SyncMrg.ins.addSync(
    SyncType.RemoveBuff,
    targetBuffs.map(buff => ({ aid: unit.id, buff })),
  );
}
