import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { FeatureId } from '#game/Config/Ids/FeatureId';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { TaskState } from '#game/Protocol/Arena';
import { type Habit, habit } from './habit';
import type { Person } from './Person';

const BY_VIDEO = 0;

const GUILD: readonly Habit[] = [
  person =>
    GangMrg.ins.dayAdsTimes < ConstantCfg.ins.getValue(Constant.FreeGuildContributions)
      ? person.forVideo(() => GangMrg.ins.contribute(BY_VIDEO))
      : null,
  habit(
    FeatureId.Guild,
    () => GangMrg.ins.dayBargainTimes === 0,
    () => GangMrg.ins.bargain(),
  ),
  habit(
    FeatureId.Guild,
    () => GangMrg.ins.dayCheerTimes === 0,
    () => GangMrg.ins.bossCheer(),
  ),
  habit(
    FeatureId.Guild,
    () => (GangMrg.ins.bossInfo?.box ?? 0) > 0,
    () => GangMrg.ins.receiveBossBox(),
  ),
];

/** Does the daily activities in the guild, after joining the first one that accepts the player. */
export async function visitGuild(person: Person): Promise<void> {
  if (!ActionOpenMrg.ins.isOpen(FeatureId.Guild)) return;
  const guild = GangMrg.ins;
  if (!guild.isMember) {
    const reply = await person.world.ask(Command.GangListReq, { search: '', num: 20 });
    await person.act(() => guild.apply(reply!.list.map(({ gid }) => gid)));
  }
  if (!guild.isMember) return;
  await person.act(() => {
    guild.upInfo();
    guild.upMember();
    guild.upBargain();
    guild.upBoss();
    guild.upBossBox();
  });
  await person.follow(GUILD);
}

/** Takes the rewards of the arena. */
export async function visitArena({ world }: Person): Promise<void> {
  if (!ActionOpenMrg.ins.isOpen(FeatureId.Arena)) return;
  const { tasks, gac, gaw, jade } = (await world.ask(Command.ArenaInfoReq))!;
  for (const { id } of tasks.filter(({ st }) => st === TaskState.Done)) {
    GameClient.ins.send(Command.ArenaTaskAwardReq, { id });
  }
  for (const grade of gac.filter(grade => !gaw.includes(grade))) {
    GameClient.ins.send(Command.ArenaGradeAwardReq, { grade });
  }
  if (jade > 0) GameClient.ins.send(Command.ArenaJadeReq);
  await world.settle();
}
