import { MaskWordCfg } from '#core/Config/MaskWordCfg';
import { LanguageEnum } from '#core/LanguageEnum';
import { Command } from '#core/Net/Command';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { HeadCfg } from '#game/Config/HeadCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { HeadNeeds } from '#game/Config/Ids/HeadNeeds';
import { ItemId } from '#game/Config/Ids/ItemId';
import type { HeadData } from '#game/Config/Item/HeadData';
import { RandNameCfg } from '#game/Config/RandNameCfg';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { NAME_LENGTH } from '#game/Protocol/Role';
import type { Feature } from '../world/Feature';
import { refuse } from '../world/Refusal';
import type { Role } from '../world/Role';
import { read } from '../world/read';
import { joinName } from '../world/tongues';
import type { World } from '../world/World';

/** What other players see of a player. */
export interface Profile {
  name: string;
  head: number;
  /** Milliseconds online today. */
  onlineTime: number;
  usedCodes: string[];
}

declare module '../world/Role' {
  interface Role {
    profile: Profile;
  }
}

declare module '../world/World' {
  interface Common {
    openedAt: number;
  }
}

/** Gift codes. Each works once for a role. */
const GIFT_CODES: Readonly<Record<string, ItemAmount>> = {
  VELMORA: [
    [1, 5000],
    [2, 300],
  ],
  GOBLIN: [[2, 88]],
  JELLY: [[1, 8888]],
};

export const role: Feature = {
  parts: {
    profile: ({ language }, world) => ({
      name: freeName(world, language),
      head: HeadCfg.ins.list.find(head => head.activeType === HeadNeeds.Nothing)!.id,
      onlineTime: 0,
      usedCodes: [],
    }),
  },

  common: {
    openedAt: world => world.clock.now(),
  },

  login: ({ rid, account, channel, serverId, createdAt, profile }, world) => ({
    rid,
    account,
    channel,
    name: profile.name,
    head: profile.head,
    si: serverId,
    rsi: serverId,
    createTime: createdAt,
    onlineTime: profile.onlineTime,
    cross: '',
    openTime: world.common.openedAt,
  }),

  newDay(role) {
    role.profile.onlineTime = 0;
  },

  tick(world) {
    for (const { role } of world.present) role.profile.onlineTime += 1000;
  },

  commands: {
    [Command.HeadIconReq]({ role }, body) {
      const head = HeadCfg.ins.getData(read.int(body, 'head'));
      if (!head || !hasUnlocked(role, head)) return refuse('头像尚未解锁');
      role.profile.head = head.id;
      return { head: head.id };
    },

    [Command.RenameReq](call, body) {
      const name = read.line(body, 'name');
      const { least, most } = NAME_LENGTH;
      if (name.length < least || name.length > most) refuse('昵称长度不合适');
      if (MaskWordCfg.ins.isExistMaskWord(name)) refuse('昵称包含敏感词');
      if (takenNames(call.world).has(name)) refuse('昵称已被使用');
      call.purse.spend([[ItemId.Diamond, ConstantCfg.ins.getValue(Constant.Renaming)]]);
      call.role.profile.name = name;
      return { name };
    },

    [Command.GiftCodeReq]({ role, purse }, body) {
      const code = read.text(body, 'code').trim().toUpperCase();
      if (!Object.hasOwn(GIFT_CODES, code)) refuse('礼包码不存在');
      if (role.profile.usedCodes.includes(code)) refuse('礼包码已使用');
      role.profile.usedCodes.push(code);
      purse.grant(GIFT_CODES[code]);
      return undefined;
    },

    [Command.AdVideoFinishReq](call) {
      call.note('video');
      return undefined;
    },
  },
};

function hasUnlocked(role: Role, { activeType, card }: HeadData): boolean {
  if (activeType === HeadNeeds.Nothing) return true;
  if (activeType === HeadNeeds.Card) return role.cards.some(({ id }) => id === card);
  return activeType === HeadNeeds.Skin && card in role.king.skins;
}

function takenNames(world: World): ReadonlySet<string> {
  return new Set(world.allRoles.map(({ profile }) => profile?.name));
}

function freeName(world: World, language?: LanguageEnum): string {
  const taken = takenNames(world);
  for (let tries = 0; ; tries++) {
    const parts = randomParts(() => world.random(), language);
    const name = joinName(parts, language) + (tries < 50 ? '' : tries);
    if (name.length <= NAME_LENGTH.most && !taken.has(name)) return name;
  }
}

/** The two or three parts of a name. */
export function randomParts(random: () => number, language = LanguageEnum.Chinese): string[] {
  const part = (position: number) => {
    const rows = RandNameCfg.ins.list.filter(row => row.position === position);
    const { names } = rows.find(row => row.language === language) ?? rows[0];
    return names[Math.floor(random() * names.length)];
  };
  return [part(1), ...(random() < 0.2 ? [part(2)] : []), part(3)];
}
