/*
 * Plays the story, a cave and the arena by sending the requests that a client sends around a
 * battle: the start, the kills where there are any, and the end. Each entry of the list has a
 * name, a reading of the managers' state and an action. Arena actions other than collecting jade
 * finish by asking for the arena's information, because their readings look at what ArenaMrg
 * holds. The functions that report a battle also serve the steps of guilds and teams.
 */
import { Command } from '#core/Net/Command';
import type { BodyArguments, Requests } from '#core/Net/Protocol';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { ArenaMrg } from '#game/Manager/ArenaMrg';
import { BagMrg } from '#game/Manager/BagMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import type { Player, Step } from '../Player';

/**
 * In milliseconds, so three hours are passed to the world as 10,800,000.
 */
const HOUR = 60 * 60 * 1000;
const CAVE = 4;
const FIRST_CAVE = 4001;
const ARENA = 6001;

const me = () => PlayerMrg.ins;

/** Reports a battle from its entry to its end. */
export async function fight(player: Player, sid: number, win = 1, harm = 0): Promise<void> {
  await player.ask(Command.FbStartReq, { sid });
  await endFight(player, { sid, win, round: 1, harm });
}

/** A battle always ends with a result, so a lost one is requested again. */
export async function endFight(player: Player, end: Requests[Command.FbEndReq]): Promise<void> {
  // The second request has the same body as the first, and its answer is not looked at.
  if (!(await player.ask(Command.FbEndReq, end))) await player.ask(Command.FbEndReq, end);
}

async function playStory(player: Player): Promise<void> {
  // The id is read once, so the start and the end name the same chapter even if the manager has
  // moved on in between.
  const { id } = me().chapter;
  const rounds = ChapterRoundCfg.ins.getDataByChapter(id);
  await player.ask(Command.FbStartReq, { sid: id });
  for (const round of rounds) {
    await player.ask(Command.FbKillMonsterReq, { mc: 20 });
    // The manager is moved on after the kills of a round are reported. With five rounds this
    // happens five times, and the end then reports round 5.
    me().nextRound(round);
  }
  await endFight(player, { sid: id, win: 1, round: rounds.length, harm: 0 });
}

const cave = () => [me().getDungeonPass(CAVE), me().getDungeonSweep(CAVE), me().getDungeonTimes(CAVE)];
/**
 * Before any cave is passed the left side is 0, so 4001 - 1 + 1 gives the first cave, 4001. After
 * 4001 it gives 4002.
 */
const nextCave = () => (me().getDungeonPass(CAVE) || FIRST_CAVE - 1) + 1;

/**
 * A copy, so that later changes to the state in place don't alter a reading taken earlier.
 */
const arena = () => structuredClone(ArenaMrg.ins['state']);
const lookAtArena = (player: Player) => player.ask(Command.ArenaInfoReq);

async function challenge(player: Player): Promise<void> {
  // The rivals have to be matched before one can be selected by its index, and the selection comes
  // before the battle starts.
  await player.ask(Command.ArenaMatchReq);
  await player.ask(Command.ArenaSelectRivalReq, { idx: 1 });
  await fight(player, ARENA);
  await lookAtArena(player);
}

/** A request of the arena's screen, which shows its state anew afterwards. */
const inArena =
  <C extends keyof Requests>(command: C, ...body: BodyArguments<C>) =>
  async (player: Player) => {
    await player.ask(command, ...body);
    await lookAtArena(player);
  };

async function collectJade(player: Player): Promise<void> {
  await player.world.pass(3 * HOUR);
  await player.ask(Command.ArenaJadeReq);
}

/** Enters, reports and sweeps battles, and takes the rewards. Fighting has its own tests. */
export const battles: readonly Step[] = [
  ['plays the story', () => me().maxRound?.id, playStory],
  ['opens the boxes on the way', () => me()['takenBoxes'].size, () => me().receiveChapterAward(0)],
  ['is beaten in the next chapter', () => me().power, player => fight(player, me().chapter.id, 0)],
  ['wins in a cave', cave, player => fight(player, nextCave())],
  ['sweeps the first', cave, player => player.ask(Command.FbSweepReq, { sid: me().getDungeonPass(CAVE) })],

  ['looks into the arena', arena, lookAtArena],
  ['beats a rival', arena, challenge],
  ['is rewarded for the grade', arena, inArena(Command.ArenaGradeAwardReq, { grade: 1 })],
  ['buys a token', arena, inArena(Command.ArenaBuyTokenReq)],
  ['collects jade', () => BagMrg.ins.getCount(ArenaMrg.Currency), collectJade],
];
