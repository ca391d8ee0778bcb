/*
 * Handles the king's equipment: wearing pieces, raising the places they are worn in, refining
 * their entries and breaking them up. Levels of places belong to the role and stay when a piece is
 * changed, while entries, locks and the number of refinings belong to the piece. Refining is done
 * in two steps: results are first kept beside the current entries, and replace them only on a
 * further request. A changed piece is passed to the purse with touch.
 */
import { Command } from '#core/Net/Command';
import { ConstantCfg } from '#game/Config/ConstantCfg';
import { FaBaoCfg } from '#game/Config/FaBaoCfg';
import { Constant } from '#game/Config/Ids/Constant';
import { ItemType } from '#game/Config/Ids/ItemType';
import type { RefineData } from '#game/Config/Item/RefineData';
import { ItemCfg } from '#game/Config/ItemCfg';
import { QianghuaCfg } from '#game/Config/QianghuaCfg';
import { RefineCfg } from '#game/Config/RefineCfg';
import type { ItemAmount } from '#game/Info/ItemAmount';
import { BagType, type NetItem, type NetItemExt } from '#game/Protocol/Bag';
import type { Call } from '../../world/Call';
import type { Feature } from '../../world/Feature';
import { refuse } from '../../world/Refusal';
import type { Role } from '../../world/Role';
import { read } from '../../world/read';
import { drawEntries } from './entries';

declare module '../../world/Role' {
  interface Role {
    /** The levels of the king's places for equipment. */
    equipmentSlots: number[];
  }
}

/** A piece of equipment with all its properties. */
interface Piece extends NetItem {
  /**
   * All properties are required, as forge fills in each of them and the commands below use them
   * without checks.
   */
  ext: Required<NetItemExt>;
}

/** The king's equipment. Worn pieces stay in the list of belongings, and are marked there. */
export const equipment: Feature = {
  parts: {
    equipmentSlots: () => [0, 0, 0, 0, 0, 0],
  },

  login: role => ({
    fabao: role.equipmentSlots.map((slv, index) => ({ slv, item: wornIn(role, index + 1) })),
  }),

  /** A new piece has the king's level, and its first entries. */
  forge({ id }, { king }, world) {
    // If the piece has no row for the king's level, it gets level 1.
    const lv = FaBaoCfg.ins.getDataByLevel(id, king.lv) ? king.lv : 1;
    const [rfId1, rfId2] = drawEntries(RefineCfg.ins.getDataByFabao(id, lv), [], world);
    return { lv, rfId1, rfId2, nrfId1: [], nrfId2: [], lockId: [], rfc: 0 } satisfies Piece['ext'];
  },

  commands: {
    [Command.FaBaoSlotUpReq](call, body) {
      const { equipmentSlots } = call.role;
      const idx = read.int(body, 'idx', 0, equipmentSlots.length - 1);
      // Places count from 0 in the request and the array, and from 1 in the table.
      const rowAt = (level: number) => QianghuaCfg.ins.getFabaoDataBySlotAndLevel(idx + 1, level);
      const slv = equipmentSlots[idx] + 1;
      if (!rowAt(slv)) refuse('已强化满级');
      // The price stands in the row of the current level: going from 3 to 4 needs a row for 4, and
      // costs what row 3 says.
      call.purse.spend(rowAt(slv - 1)!.consume);
      equipmentSlots[idx] = slv;
      call.note('intensify');
      return { idx, slv };
    },

    /** Puts a piece on; what was worn in its place goes back into the bag. */
    [Command.MoveItemReq](call, body) {
      const piece = pieceOf(call.role, read.int(body, 'id1'));
      if (piece.t === BagType.Worn) refuse('已经穿戴');
      putOn(call, piece);
      return undefined;
    },

    [Command.FaBaoRefineReq](call, body) {
      const piece = pieceOf(call.role, read.int(body, 'id'));
      const { ext } = piece;
      const row = refineRow(piece);
      if (!row?.consume.length) return refuse('精良及以上装备方可洗练');
      call.purse.spend(row.costWith(ext.lockId.length));
      // The locked entries come first in the new special ones. Results that were not accepted are
      // overwritten, while rfId1 and rfId2 stay in force.
      [ext.nrfId1, ext.nrfId2] = drawEntries(row, ext.lockId, call.world);
      // The number of refinings decides how much is given back when the piece is broken up.
      ext.rfc++;
      call.purse.touch(piece);
      call.note('refine');
      return {};
    },

    /** Locks a special entry, so that refining leaves it, or unlocks it. */
    [Command.FaBaoRefineLockReq]({ role, purse }, body) {
      const piece = pieceOf(role, read.int(body, 'id'));
      const { ext } = piece;
      const entry = read.int(body, 'eid');
      // Locks apply to the current special entries, not to results that still wait.
      if (!ext.rfId2.includes(entry)) refuse('只能锁定已有的特殊词条');
      const isLocked = ext.lockId.includes(entry);
      ext.lockId = isLocked ? ext.lockId.filter(id => id !== entry) : [...ext.lockId, entry];
      purse.touch(piece);
      return {};
    },

    /** Replaces the entries of a piece by the results of refining. */
    [Command.FaBaoRefineReplaceReq]({ role, purse }, body) {
      const piece = pieceOf(role, read.int(body, 'id'));
      const { ext } = piece;
      if (ext.nrfId1.length + ext.nrfId2.length === 0) refuse('没有可替换的洗练结果');
      // The new object is complete before anything is assigned, so the results are read before
      // they are emptied.
      Object.assign(ext, { rfId1: ext.nrfId1, rfId2: ext.nrfId2, nrfId1: [], nrfId2: [] });
      // An entry locked after the refining may be absent from the results. If 7 was locked then
      // and the new special entries are only 3, the lock on 7 is dropped.
      ext.lockId = ext.lockId.filter(id => ext.rfId2.includes(id));
      purse.touch(piece);
      return {};
    },

    /** Breaks pieces up. */
    [Command.RecoveryItemReq](call, body) {
      // Repeated ids are merged, so that a piece sent twice is paid out once. All pieces are
      // looked up and checked before the first is removed, so one wrong id refuses the whole
      // request.
      const pieces = [...new Set(read.ints(body, 'ids'))].map(id => pieceOf(call.role, id));
      if (pieces.some(piece => piece.t === BagType.Worn)) refuse('不能分解已穿戴的装备');
      for (const piece of pieces) {
        call.purse.remove(piece);
        call.purse.grant(remainsOf(piece));
      }
      call.note('breakUp', pieces.length);
      return undefined;
    },
  },

  orders: {
    /** Puts on the best pieces in the bag, and raises the places to a level: "wear 10". */
    wear(call, [level = '0']) {
      const { belongings, equipmentSlots } = call.role;
      const slv = read.word(level, 0, 99);
      if (!QianghuaCfg.ins.getFabaoDataBySlotAndLevel(1, slv)) refuse('没有这个等级');
      const rankOf = ({ sid }: NetItem) => ItemCfg.ins.getData(sid)!.quality;
      for (const idx of equipmentSlots.keys()) {
        const pieces = belongings.bag.filter(({ sid, t }) => t === BagType.Bag && isFor(idx + 1, sid));
        // The filter made a new array, so sorting does not disturb the order of the belongings.
        const [best] = pieces.sort((a, b) => rankOf(b) - rankOf(a));
        if (best) putOn(call, best);
        equipmentSlots[idx] = slv;
        call.push(Command.FaBaoSlotUpResp, { idx, slv });
      }
    },
  },
};

function isFor(kind: number, itemId: number): boolean {
  const row = ItemCfg.ins.getData(itemId);
  return row?.type === ItemType.Fabao && row.kind === kind;
}

/** What was worn in its place goes back into the bag. */
function putOn({ role, purse }: Call, piece: NetItem): void {
  // Must be found before the new piece is marked as worn, or the search could return the new piece
  // itself.
  const worn = wornIn(role, kindOf(piece));
  piece.t = BagType.Worn;
  purse.touch(piece);
  if (!worn) return;
  worn.t = BagType.Bag;
  purse.touch(worn);
}

/**
 * Finds a piece of equipment among the belongings, worn or not. Other items are refused like
 * unknown ids, which is what the cast below rests on.
 */
function pieceOf({ belongings }: Role, id: number): Piece {
  const item = belongings.bag.find(item => item.id === id);
  if (!item || ItemCfg.ins.getData(item.sid)?.type !== ItemType.Fabao) return refuse('没有这件装备');
  return item as Piece;
}

function kindOf({ sid }: NetItem): number {
  return ItemCfg.ins.getData(sid)!.kind;
}

/**
 * Relies on one worn piece for each kind, which putOn keeps up by taking the old one off.
 */
function wornIn({ belongings }: Role, kind: number): NetItem | undefined {
  return belongings.bag.find(item => item.t === BagType.Worn && kindOf(item) === kind);
}

function refineRow({ sid, ext }: Piece): RefineData | null {
  return RefineCfg.ins.getDataByFabao(sid, ext.lv);
}

/**
 * Gives back the recycle items of the level and a share of what refining cost. The extra cost for
 * locked entries is not included, as only the plain consume list is used.
 */
function remainsOf(piece: Piece): ItemAmount {
  const { sid, ext } = piece;
  const share = ConstantCfg.ins.getValue(Constant.RefiningGivenBack) / 100;
  // Rounded down once over all refinings: a cost of 3, refined 5 times with a share of 50 percent,
  // gives back 7.
  const refining = (refineRow(piece)?.consume ?? []).map(([id, c]) => [id, Math.floor(c * ext.rfc * share)]);
  return [...(FaBaoCfg.ins.getDataByLevel(sid, ext.lv)?.recycle ?? []), ...refining];
}
