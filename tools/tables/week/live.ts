/*
 * Plays one player for the given number of days in a process of its own, sending the parent each
 * day's result before the next day begins. It needs a parent that opened a message channel, or
 * process.send is undefined.
 */
import { seededRandom } from '#engine/Math/seededRandom';
import '#game/modules';
import { loadModels } from '#kit/battle/loadModels';
import { openBattles } from '#kit/battle/openBattles';
import { TestWorld } from '#kit/world';
import { Life } from './Life';
import { Person } from './Person';
import { PLAYERS } from './players';

/** The program of a process that plays one player, and reports each day. */
const [, , name, days, seed] = process.argv;
const world = await TestWorld.open();
openBattles();
await world.until(loadModels(), 'the models');
// Game and server get separate generators with the same seed, so a draw in one doesn't shift the
// sequence of the other.
world.game.random = seededRandom(Number(seed));
world.server.world.random = seededRandom(Number(seed));

const life = new Life(new Person(world, PLAYERS[name]));
for (let day = 1; day <= Number(days); day++) process.send!(await life.liveDay());
process.exit();
