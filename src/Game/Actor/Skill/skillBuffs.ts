import type { SkillInfo } from '../../Info/SkillInfo';
import { SyncMrg } from '../../Manager/SyncMrg';
import { SyncType } from '../../Protocol/BattleSync';
import { BattleUtils } from '../../Utils/BattleUtils';
import type { BattleActor } from '../BattleActor';

/** Gives a caster what the skill does for him. What a puppet's skill gives it comes from its own client. */
export function addSelfBuff(caster: BattleActor, { data }: SkillInfo): void {
  const [buff] = data!.selfbuff;
  if (!buff || caster.isDie || !caster.isAi) return;
  const own = caster.addBuff(buff);
  if (own) own.isOwn = true;
  SyncMrg.ins.addSync(SyncType.AddBuff, [{ aid: caster.id, buff }]);
}

/** Puts the skill's buffs on whom it has hit, each by its chance. */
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

/** Takes these buffs off instead. */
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
