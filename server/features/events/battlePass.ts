import { Command } from '#core/Net/Command';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { ActivityType } from '#game/Config/Ids/ActivityType';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import { ProductId } from '#game/Config/Ids/ProductId';
import { PayTokenCfg } from '#game/Config/PayTokenCfg';
import type { BattlePassState } from '#game/Protocol/Pay';
import type { Call } from '../../world/Call';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import { read } from '../../world/read';
import type { World } from '../../world/World';
import { eventOf } from './events';

interface BattlePass extends BattlePassState {
  /** The run of the event that this belongs to. */
  run: number;
}

declare module '../../world/Role' {
  interface Role {
    battlePass: BattlePass;
  }
}

/** The battle pass. It gains experience when stamina is spent, and each level has rewards on three tracks. */
export const battlePass: Feature = {
  parts: {
    battlePass: (_role, world) => newPass(world),
  },

  login: ({ battlePass }) => ({ pay: { token: battlePass } }),

  newDay(role, world) {
    role.battlePass.texp = 0;
    if (eventOf(ActivityType.BattlePass, world).run !== role.battlePass.run) role.battlePass = newPass(world);
  },

  checkOrder({ battlePass }, payId) {
    if (payId === ProductId.AdvancedPass && battlePass.pay1 === 1) refuse('已购买');
    if (payId === ProductId.LuxuryPass && battlePass.pay2 === 1) refuse('已购买');
  },

  handOver({ role }, payId) {
    if (payId === ProductId.AdvancedPass) role.battlePass.pay1 = 1;
    if (payId === ProductId.LuxuryPass) role.battlePass.pay2 = 1;
  },

  onDeed(call, deed, count) {
    if (deed !== 'spendPower' || !eventOf(ActivityType.BattlePass, call.world).isOpen) return;
    const pass = call.role.battlePass;
    const gained = Math.min(count, ConstantCfg.ins.getValue(Constant.BattlePassExperience) - pass.texp);
    if (gained <= 0) return;
    pass.texp += gained;
    pass.exp += gained;
    raise(pass);
    tellPass(call);
  },

  commands: {
    [Command.PayTokenRewardReq](call) {
      const { battlePass: pass } = call.role;
      const levels = PayTokenCfg.ins.getDatasByGroup(pass.group)!.filter(({ level }) => level <= pass.lv);
      const tracks = [
        { taken: pass.l1, isOpen: true, item: 'payItem1' },
        { taken: pass.l2, isOpen: pass.pay1 === 1, item: 'payItem2' },
        { taken: pass.l3, isOpen: pass.pay2 === 1, item: 'payItem3' },
      ] as const;
      const due = tracks
        .filter(({ isOpen }) => isOpen)
        .flatMap(({ taken, item }) =>
          levels
            .filter(({ level }) => !taken.includes(level))
            .map(row => ({ taken, level: row.level, items: row[item] })),
        );
      if (due.length === 0) refuse('没有可领取的奖励');
      for (const { taken, level } of due) taken.push(level);
      call.purse.grant(due.flatMap(({ items }) => items));
      tellPass(call);
      return undefined;
    },

    [Command.PayTokenBuyLevelReq](call, body) {
      const { battlePass: pass } = call.role;
      const bought = read.int(body, 'lv', 1);
      if (!PayTokenCfg.ins.getDataByGroupAndLevel(pass.group, pass.lv + bought)) refuse('已达到最高等级');
      call.purse.spend([[ItemId.Diamond, ConstantCfg.ins.getValue(Constant.BattlePassLevel, 1)]], bought);
      pass.lv += bought;
      tellPass(call);
      return undefined;
    },
  },

  orders: {
    /** Raises the pass to a level: "pass 12". */
    pass(call, [level]) {
      call.role.battlePass.lv = read.word(level, 1, PayTokenCfg.ins.maxLevel);
      tellPass(call);
    },
  },
};

function newPass(world: World): BattlePass {
  const { run } = eventOf(ActivityType.BattlePass, world);
  const seasons = new Set(PayTokenCfg.ins.list.map(({ group }) => group)).size;
  return {
    run,
    group: (run % seasons) + 1,
    lv: 1,
    exp: 0,
    texp: 0,
    pay1: 0,
    pay2: 0,
    l1: [],
    l2: [],
    l3: [],
  };
}

function raise(pass: BattlePass): void {
  const levelAfter = () => PayTokenCfg.ins.getDataByGroupAndLevel(pass.group, pass.lv + 1);
  const needed = () => PayTokenCfg.ins.getDataByGroupAndLevel(pass.group, pass.lv)!.power;
  while (levelAfter() && pass.exp >= needed()) {
    pass.exp -= needed();
    pass.lv++;
  }
}

function tellPass(call: Call): void {
  call.push(Command.PayTokenInfoResp, { token: call.role.battlePass });
}
