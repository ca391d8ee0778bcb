import { Command } from '#core/Net/Command';
import { PetCfg } from '#game/Config/PetCfg';
import { PetStageCfg } from '#game/Config/PetStageCfg';
import type { PetState } from '#game/Protocol/Pet';
import type { Call } from '../../world/Call';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import { growthIn, type Owned, raiseLevel, raiseStage } from './growth';

declare module '../../world/Role' {
  interface Role {
    pets: Owned;
    /** The pets that fight, by their slots; 0 for none. */
    petSlots: number[];
  }
}

/** Pets and the two that fight. */
export const pets: Feature = {
  parts: {
    pets: () => ({}),
    petSlots: () => [0, 0],
  },

  // All pets are sent, since the client would count missing ones as owned.
  login: role => ({ pet: PetCfg.ins.pets.map(({ petId }) => stateOf(role, petId)) }),

  commands: {
    [Command.PetUpgradeReq](call, body) {
      const id = read.int(body, 'pid');
      raiseLevel(call, PetCfg.ins, call.role.pets, id);
      call.note('raisePet');
      tell(call, [id]);
      return undefined;
    },

    [Command.PetStageReq](call, body) {
      const id = read.int(body, 'pid');
      raiseStage(call, PetStageCfg.ins, call.role.pets, id);
      tell(call, [id]);
      return undefined;
    },

    [Command.PetBattleReq](call, body) {
      const { pets, petSlots } = call.role;
      const up = read.int(body, 'upId');
      const down = read.int(body, 'downId');
      if (up && !pets[up]) refuse('尚未激活');
      // A double tap may ask for something that has already been done.
      if (up ? petSlots.includes(up) : !petSlots.includes(down)) return undefined;
      const slot = petSlots.indexOf(down);
      if (slot < 0) refuse('没有空的上阵位');
      petSlots[slot] = up;
      tell(call, [up, down]);
      return undefined;
    },
  },

  orders: {
    /** Raises every pet to a level and stage: "pets 10 1". */
    pets(call, [level = '1', stage = '0']) {
      const highest = Math.max(...PetStageCfg.ins.list.map(row => row.stage));
      const growth = { lv: read.word(level, 1, 99), stage: read.word(stage, 0, highest) };
      const ids = PetCfg.ins.pets.map(({ petId }) => petId);
      if (!ids.every(id => PetCfg.ins.getDataByLevel(id, growth.lv))) refuse('没有这个等级');
      for (const id of ids) call.role.pets[id] = { ...growth };
      tell(call, ids);
    },
  },
};

function stateOf({ pets, petSlots }: Role, id: number): PetState {
  return { pid: id, ...growthIn(pets, id), slot: petSlots.indexOf(id) + 1 };
}

function tell(call: Call, ids: number[]): void {
  const changed = ids.filter(id => id > 0);
  call.push(Command.PetChangeResp, { list: changed.map(id => stateOf(call.role, id)) });
}
