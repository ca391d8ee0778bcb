import { Command } from '#core/Net/Command';
import { LoginMrg } from '#game/Manager/LoginMrg';
import { BagType } from '#game/Protocol/Bag';
import { features } from '../server/features';
import { loadTables } from '../server/tables';
import { Purse } from '../server/world/Purse';
import { MemoryStore } from '../server/world/Store';
import { World } from '../server/world/World';
import { push } from './push';

const RESOURCES = 'build/resources';
/** The places of the king's equipment, with a plain and a splendid piece for each. */
const PLACES = [1, 2, 3, 4, 5, 6];
const plain = (place: number) => 60001 + place * 10;
const splendid = (place: number) => 60006 + place * 10;

/**
 * Logs in a player with this many pieces of equipment, without a connection. The king wears better ones, so that every
 * search for a red dot has to check all of them. Returns a function that changes one piece, as if by the server.
 */
export function fillBag(pieces: number): () => void {
  loadTables(RESOURCES);
  const world = new World(new MemoryStore(), features);
  const { role } = world.enter('collector', 1, 'test-v');
  const purse = new Purse(role, world);
  purse.grant(PLACES.map(place => [splendid(place), 1]));
  for (const item of role.belongings.bag) if (item.ext) item.t = BagType.Worn;
  purse.grant(PLACES.map(place => [plain(place), Math.ceil(pieces / PLACES.length)]));
  LoginMrg.ins.initManagers(world.describe(role));

  const [changed] = role.belongings.bag.slice(-1);
  return () => push(Command.ItemChangeResp, { ml: [{ ...changed }] });
}

/** The median of many rounds, in milliseconds. */
export function medianTime(task: () => void, rounds = 300): number {
  const times = Array.from({ length: rounds }, () => {
    const start = performance.now();
    task();
    return performance.now() - start;
  });
  return times.sort((a, b) => a - b)[Math.floor(rounds / 2)];
}
