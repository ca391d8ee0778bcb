import { Command } from '#core/Net/Command';
import { ArtifactCfg } from '#game/Config/ArtifactCfg';
import { ArtifactStageCfg } from '#game/Config/ArtifactStageCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import { FormationCfg } from '#game/Config/FormationCfg';
import { FormationStageCfg } from '#game/Config/FormationStageCfg';
import { HeroCfg } from '#game/Config/HeroCfg';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import { read } from '../../world/read';
import { growthIn, limited, type Owned, raiseLevel, raiseStage } from './growth';

interface King {
  lv: number;
  /** Weapons and star charts that it owns, by their ids. */
  weapons: Owned;
  charts: Owned;
  /** Levels of the skins that it owns, and the one that is worn. */
  skins: Record<number, number>;
  skin: number;
}

declare module '../../world/Role' {
  interface Role {
    king: King;
  }
}

/** The king's level, weapons, star charts and skins. */
export const king: Feature = {
  parts: {
    king: () => ({
      lv: 1,
      weapons: {},
      charts: {},
      skins: { [FashionCfg.DEFAULT_SKIN]: 1 },
      skin: FashionCfg.DEFAULT_SKIN,
    }),
  },

  // All weapons and charts are sent, since the client takes from these lists which there are.
  login: ({ king }) => ({
    lv: king.lv,
    data: {
      artifact: weaponIds().map(aid => ({ aid, ...growthIn(king.weapons, aid) })),
      formation: chartIds().map(fid => ({ fid, ...growthIn(king.charts, fid) })),
      fashion: { id: king.skin, l: Object.entries(king.skins).map(([id, lv]) => ({ id: Number(id), lv })) },
    },
  }),

  commands: {
    [Command.LevelUpgradeReq](call) {
      const { king } = call.role;
      if (king.lv >= HeroCfg.ins.maxId) refuse('已经满级');
      call.purse.spend(HeroCfg.ins.getData(king.lv)!.costChip);
      king.lv++;
      return { lv: king.lv };
    },

    [Command.ArtifactUpgradeReq](call, body) {
      const aid = read.int(body, 'aid');
      const { lv } = raiseLevel(call, ArtifactCfg.ins, call.role.king.weapons, aid);
      call.note('raiseWeapon');
      return { aid, lv };
    },

    [Command.ArtifactStageReq](call, body) {
      const aid = read.int(body, 'aid');
      const { stage } = raiseStage(call, ArtifactStageCfg.ins, call.role.king.weapons, aid);
      return { aid, stage };
    },

    [Command.FormationUpgradeReq](call, body) {
      const fid = read.int(body, 'fid');
      const { lv } = raiseLevel(call, FormationCfg.ins, call.role.king.charts, fid);
      call.note('raiseChart');
      return { fid, lv };
    },

    [Command.FormationStageReq](call, body) {
      const fid = read.int(body, 'fid');
      const { stage } = raiseStage(call, FormationStageCfg.ins, call.role.king.charts, fid);
      return { fid, stage };
    },

    [Command.FashionUpgradeReq](call, body) {
      const id = read.int(body, 'id');
      const { skins } = call.role.king;
      const lv = skins[id] ?? 0;
      const row = FashionCfg.ins.getDataByLevel(id, lv);
      if (!row) return refuse('没有这个皮肤');
      if (!FashionCfg.ins.getDataByLevel(id, lv + 1)) refuse('已经满星');
      call.purse.spend(row.costChip);
      skins[id] = lv + 1;
      return { id, lv: lv + 1 };
    },

    [Command.FashionDressReq]({ role: { king } }, body) {
      const id = read.int(body, 'id');
      if (!king.skins[id]) refuse('还没有这个皮肤');
      king.skin = id;
      return { id };
    },
  },

  orders: {
    /**
     * Raises the king, the weapons and the star charts to a level and stage, and all skins to a number of stars: "king
     * 20 2 5".
     */
    king(call, [level = '1', steps = '0', stars = '1']) {
      const { king } = call.role;
      const lv = read.word(level, 1, HeroCfg.ins.maxId);
      const growth = { lv, stage: read.word(steps, 0, 99) };
      const weapon = limited(growth, ArtifactCfg.ins.list, ArtifactStageCfg.ins.list);
      const chart = limited(growth, FormationCfg.ins.list, FormationStageCfg.ins.list);
      king.lv = lv;
      call.push(Command.LevelUpgradeResp, { lv });
      for (const aid of weaponIds()) {
        king.weapons[aid] = { ...weapon };
        call.push(Command.ArtifactStageResp, { aid, stage: weapon.stage });
        call.push(Command.ArtifactUpgradeResp, { aid, lv: weapon.lv });
      }
      for (const fid of chartIds()) {
        king.charts[fid] = { ...chart };
        call.push(Command.FormationStageResp, { fid, stage: chart.stage });
        call.push(Command.FormationUpgradeResp, { fid, lv: chart.lv });
      }
      for (const id of FashionCfg.ins.skins.keys()) {
        king.skins[id] = read.word(stars, 1, FashionCfg.ins.getMaxLevel(id));
        call.push(Command.FashionUpgradeResp, { id, lv: king.skins[id] });
      }
    },
  },
};

function weaponIds(): number[] {
  return [...new Set(ArtifactCfg.ins.list.map(row => row.artifactId))];
}

function chartIds(): number[] {
  return [...new Set(FormationCfg.ins.list.map(row => row.formationId))];
}
