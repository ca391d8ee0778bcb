import { Command } from '#core/Net/Command';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemId } from '#game/Config/Ids/ItemId';
import { type PowerState, PowerWay } from '#game/Protocol/Role';
import type { Call } from '../world/Call';
import { MINUTE } from '../world/Clock';
import type { Feature } from '../world/Feature';
import { privilegeOf } from '../world/privileges';
import { refuse } from '../world/Refusal';
import type { Role } from '../world/Role';
import { read } from '../world/read';
import type { World } from '../world/World';

declare module '../world/Role' {
  interface Role {
    power: PowerState;
  }
}

const NONE_LEFT = 1007;

/** Milliseconds in which a point is restored. */
const RECOVERY = 5 * MINUTE;
/** The most that one command can give or take. */
const MOST_GIVEN = 100_000;

/** Stamina, which is spent on entries and restored by time, diamonds and videos. */
export const power: Feature = {
  parts: {
    power: () => ({ v: ConstantCfg.ins.getValue(Constant.MostPower), bc: 0, vc: 0, it: 0 }),
  },

  login: (role, world) => ({ power: recovered(role, world) }),

  newDay({ power }) {
    power.bc = 0;
    power.vc = 0;
  },

  tellNewDay: tellPower,

  tick(world) {
    for (const { role } of world.present) {
      const { v, it } = recovered(role, world);
      if (v !== role.power.v || it !== role.power.it) world.happen(role, tellPower);
    }
  },

  commands: {
    [Command.PowerBuyReq](call, body) {
      const { power } = call.role;
      const byVideo = read.int(body, 't', PowerWay.Diamonds, PowerWay.Video) === PowerWay.Video;
      const [times, amount, price] = ConstantCfg.ins.getValues(
        byVideo ? Constant.PowerForVideos : Constant.PowerForDiamonds,
      )!;
      if ((byVideo ? power.vc : power.bc) >= times) refuse(NONE_LEFT);
      if (byVideo) {
        power.vc++;
      } else {
        call.purse.spend([[ItemId.Diamond, price]]);
        power.bc++;
      }
      addPower(call, amount);
      call.note('buyPower');
      return undefined;
    },
  },

  orders: {
    power: (call, [amount]) => addPower(call, read.word(amount, -MOST_GIVEN, MOST_GIVEN)),
  },
};

/** Takes stamina, or refuses the request. */
export function spendPower(call: Call, amount: number): void {
  takePower(call, amount);
  if (amount > 0) call.note('spendPower', amount);
}

/** The same for something that may be called off: it is not counted yet. */
export function takePower(call: Call, amount: number): void {
  if (amount <= 0) return;
  recover(call.role, call.world);
  const { power } = call.role;
  if (power.v < amount) refuse('体力不足');
  power.v -= amount;
  tellPower(call);
}

/** Gives stamina, even above the limit up to which time restores it. */
export function addPower(call: Call, amount: number): void {
  recover(call.role, call.world);
  call.role.power.v = Math.max(call.role.power.v + amount, 0);
  tellPower(call);
}

function tellPower(call: Call): void {
  recover(call.role, call.world);
  call.push(Command.PowerChangeResp, { power: { ...call.role.power } });
}

function recover(role: Role, world: World): void {
  role.power = recovered(role, world);
}

/** The stamina, including what time has restored since the last call. */
function recovered(role: Role, world: World): PowerState {
  const power = { ...role.power };
  const now = world.clock.now();
  const most = ConstantCfg.ins.getValue(Constant.MostPower) + privilegeOf(role, 'powerMax', world);
  while (power.v < most && power.it !== 0 && power.it <= now) {
    power.v++;
    power.it += RECOVERY;
  }
  if (power.v >= most) power.it = 0;
  else if (power.it === 0) power.it = now + RECOVERY;
  return power;
}
