/*
 * Gives the player some crowns, wears one, exchanges it, and then strengthens, refines, locks and
 * finally breaks up equipment. The steps share no variables: they look up the worn piece and the
 * bag anew whenever they run, so they depend on a piece having been put on first.
 */
import { ItemType } from '#game/Config/Ids/ItemType';
import type { FabaoInfo } from '#game/Info/FabaoInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { HeroMrg } from '#game/Manager/HeroMrg';
import type { Player, Step } from '../Player';

/** A crown of good quality. */
const CROWN = 60015;
/** Special entries are rare, but not that rare. */
const MOST_TRIES = 60;

const places = () => HeroMrg.ins.fabaos;
const worn = () => places().map(({ fabao }) => fabao?.id);
const wornPiece = () => places().find(({ fabao }) => fabao)?.fabao ?? null;
/**
 * Copied, because refining may change the entries of the worn piece in place.
 */
const entries = () => structuredClone(wornPiece()?.ext);
const pieces = () => BagMrg.ins.getItemsByType(ItemType.Fabao) as FabaoInfo[];

function putOn(): void {
  const [piece] = pieces();
  // Kinds count from 1 and places from 0, so a piece of kind 1 belongs to places()[0]. The piece
  // worn there now, if any, is passed along, which lets the same function put on a first piece and
  // exchange it.
  if (piece) HeroMrg.ins.wearFabao(piece, places()[piece.kind - 1].fabao);
}

async function refineWell(player: Player): Promise<void> {
  // Stops as soon as nrfId2 has an entry, or after 60 tries. The world must settle after each try,
  // or the condition would be checked before the answer has arrived.
  for (let tries = 0; tries < MOST_TRIES && !wornPiece()?.ext?.nrfId2?.length; tries++) {
    HeroMrg.ins.refineFabao(wornPiece()?.id ?? 0);
    await player.world.settle();
  }
}

function turnLock(): void {
  const piece = wornPiece();
  // Locking and unlocking both pick the first entry, so they concern the same one as long as the
  // order of rfId2 stays as it is.
  const entry = piece?.ext?.rfId2?.[0];
  if (piece && entry) HeroMrg.ins.refineLockFabao(piece.id, entry);
}

/** The king's equipment. */
export const equipment: readonly Step[] = [
  ['finds equipment', () => pieces().length, player => player.order(`additem ${CROWN} 3`)],
  ['puts a piece on', worn, putOn],
  ['changes it for another', worn, putOn],
  ['strengthens its place', () => places().map(({ level }) => level), () => HeroMrg.ins.upgradeFabao(5)],
  ['refines it', entries, refineWell],
  ['takes the new entries', entries, () => HeroMrg.ins.refineReplaceFabao(wornPiece()?.id ?? 0)],
  ['locks an entry', entries, turnLock],
  ['refines around it', entries, () => HeroMrg.ins.refineFabao(wornPiece()?.id ?? 0)],
  ['unlocks it', entries, turnLock],
  [
    'breaks pieces up',
    () => pieces().length,
    () =>
      BagMrg.ins.recoveryItem(
        pieces()
          .slice(0, 2)
          .map(({ id }) => id),
      ),
  ],
];
