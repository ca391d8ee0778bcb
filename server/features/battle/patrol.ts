import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { type PatrolState, PatrolWay } from '#game/Protocol/Patrol';
import type { Call } from '../../world/Call';
import { HOUR } from '../../world/Clock';
import type { Feature } from '../../world/Feature';
import { clearedChapter } from '../../world/mainChapter';
import { privilegeOf } from '../../world/privileges';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import { spendPower } from '../power';

declare module '../../world/Role' {
  interface Role {
    patrol: PatrolState;
  }
}

/** Rewards that accumulate over time, at the rate of the last cleared chapter. */
export const patrol: Feature = {
  parts: {
    patrol: (_role, world) => ({ qc: 0, rt: world.clock.now(), chapter: 1 }),
  },

  login(role, world) {
    if (!hasCleared(role)) role.patrol.rt = world.clock.now();
    return { patrol: role.patrol };
  },

  newDay({ patrol }) {
    patrol.qc = 0;
  },

  /** There is no income before the first chapter is cleared. */
  tick(world) {
    for (const { role } of world.present) if (!hasCleared(role)) role.patrol.rt = world.clock.now();
  },

  commands: {
    [Command.PatrolAwardReq](call, body) {
      const t = read.int(body, 't', PatrolWay.Collect, PatrolWay.Quick);
      if (!hasCleared(call.role)) refuse('通关第1章后开放');
      if (t === PatrolWay.Quick) patrolQuickly(call);
      else collect(call);
      return { t, patrol: call.role.patrol };
    },
  },
};

function collect(call: Call): void {
  const { role, world, now } = call;
  const hours = ConstantCfg.ins.getValue(Constant.Patrol) + privilegeOf(role, 'patrolTime', world);
  const rewards = incomeOf(role.patrol.chapter, Math.min(now - role.patrol.rt, hours * HOUR));
  if (rewards.length === 0) refuse('暂无可领取的奖励');
  call.purse.grant(rewards);
  call.note('patrol');
  role.patrol.rt = now;
  role.patrol.chapter = clearedChapter(role);
}

/** Grants the income of an hour at once. */
function patrolQuickly(call: Call): void {
  const { role, world } = call;
  const [, forVideo, free, power] = ConstantCfg.ins.getValues(Constant.Patrol)!;
  const isUnlimited = privilegeOf(role, 'patrolNL', world) === 1;
  if (role.patrol.qc >= forVideo + free && !isUnlimited) refuse('今日快速巡逻次数已用完');
  spendPower(call, power);
  call.purse.grant(incomeOf(clearedChapter(role), HOUR));
  call.note('quickPatrol');
  role.patrol.qc++;
}

function incomeOf(chapter: number, time: number): ItemAmount {
  return ChapterCfg.ins.getData(chapter)!.patrolIncome(time);
}

function hasCleared(role: Role): boolean {
  return clearedChapter(role) > 0;
}
