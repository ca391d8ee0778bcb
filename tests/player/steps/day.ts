/*
 * Goes through a player's day, from a new name and the sign-in to stamina, patrols, tasks and
 * mail. Actions mostly call the managers, and the readings beside them come from the same
 * managers. The order matters in places: task rewards are taken before a chest is looked for, a
 * letter is opened before its contents are taken, and the letters are deleted at the very end.
 */
import { Command } from '#core/Net/Command';
import { HeadCfg } from '#game/Config/HeadCfg';
import { TaskActiveCfg } from '#game/Config/TaskActiveCfg';
import { TaskState } from '#game/Info/TaskInfo';
import { BagMrg } from '#game/Manager/BagMrg';
import { MailMrg } from '#game/Manager/MailMrg';
import { OnlineRewardMrg } from '#game/Manager/OnlineRewardMrg';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { SignInMrg } from '#game/Manager/SignInMrg';
import { TaskMrg } from '#game/Manager/TaskMrg';
import { MailState } from '#game/Protocol/Mail';
import type { Player, Step } from '../Player';

/**
 * Counted in seconds, unlike HOUR, which is in milliseconds. Player.wait gets 5 * 60 = 300 for
 * five minutes, while world.pass gets 2 * 3,600,000 = 7,200,000 for two hours, so the two
 * constants can't be swapped.
 */
const MINUTE = 60;
const HOUR = 60 * MINUTE * 1000;
const DIAMONDS = 0;
const VIDEO = 1;

/**
 * The counters for the two ways of buying are read beside the amount, so the reading also tells
 * which way was used.
 */
const power = () => [PlayerMrg.ins.power, PlayerMrg.ins.moneyBuyPowerCount, PlayerMrg.ins.adBuyPowerCount];
/**
 * Takes the kind of purchase first and gives back the action, so that one function serves two
 * steps.
 */
const buyPower = (t: number) => (player: Player) => player.ask(Command.PowerBuyReq, { t });

async function patrol(player: Player): Promise<void> {
  await player.world.pass(2 * HOUR);
  await player.wait(1);
  PatrolMrg.ins.receive();
}

async function sitAndWait(player: Player): Promise<void> {
  await player.wait(5 * MINUTE);
  OnlineRewardMrg.ins.giveReward(1);
}

const allTasks = () => [...TaskMrg.ins['tasks'].values()];
const taskCounts = () => allTasks().map(({ count }) => count);
const finished = () => allTasks().filter(({ status }) => status === TaskState.Finish).length;
/**
 * Copies the ids, since the manager may add to its own array when a chest is opened.
 */
const chests = () => [...TaskMrg.ins.getActive(TaskMrg.TYPE_DAILY).awardIds];

function takeTasks(): void {
  // The filter makes a list of its own before the first reward is requested, so tasks that change
  // their status during the loop can't disturb it. Tasks in the state Complete still wait for
  // their reward, and the step's reading counts those in the state Finish.
  const done = TaskMrg.ins
    .getTaskList(TaskMrg.TYPE_DAILY)
    .filter(({ status }) => status === TaskState.Complete);
  for (const { id } of done) TaskMrg.ins.giveTaskAward(id);
}

function openChest(): void {
  const { active, awardIds } = TaskMrg.ins.getActive(TaskMrg.TYPE_DAILY);
  // Finds the first row whose threshold is reached and whose reward is not yet taken. With an
  // activity of 45, thresholds of 20, 40 and 60 and the first one taken, this is the row with 40.
  // If there is none, nothing is requested.
  const chest = TaskActiveCfg.ins
    .getDataByType(TaskMrg.TYPE_DAILY)
    .find(row => row.active <= active && !awardIds.includes(row.id));
  if (chest) TaskMrg.ins.giveTaskActiveAward(chest.id);
}

/**
 * The list must have been loaded by now, because a null here would throw.
 */
const letters = () => MailMrg.ins.list!.map(({ id, st }) => [id, st]);

function openLetter(): void {
  const letter = MailMrg.ins.list!.find(({ st }) => st === MailState.Unread);
  if (letter) MailMrg.ins.openMail(letter);
}

function takeLetter(): void {
  // Unread letters qualify too, so this need not be the letter that was opened in the step before.
  const letter = MailMrg.ins.list!.find(({ st, ah }) => st !== MailState.Taken && ah.length > 0);
  if (letter) MailMrg.ins.extract(letter.id);
}

function changeHead(): void {
  // Only heads with an activeType of 0 are considered, and the current one is skipped so that the
  // value really changes. The table must hold another such head, or the next line throws.
  const free = HeadCfg.ins.list.find(({ id, activeType }) => activeType === 0 && id !== PlayerMrg.ins.head);
  PlayerMrg.ins.setHead(free!.id);
}

/** The daily tasks of a player. */
export const day: readonly Step[] = [
  ['takes another name', () => PlayerMrg.ins.name, () => PlayerMrg.ins.setName(`Ann ${PlayerMrg.ins.power}`)],
  ['takes another head', () => PlayerMrg.ins.head, changeHead],
  [
    'has heard of a gift code',
    () => BagMrg.ins.getCount(BagMrg.DIAMOND),
    player => player.ask(Command.GiftCodeReq, { code: 'goblin' }),
  ],

  ['signs in', () => SignInMrg.ins.getSignInfo(), () => SignInMrg.ins.signIn(false)],
  ['signs in again for a video', () => SignInMrg.ins.getSignInfo(), () => SignInMrg.ins.signIn(true)],
  ['is rewarded for being there', () => OnlineRewardMrg.ins.getOnlineInfo().rewardedIds, sitAndWait],
  ['buys stamina', power, buyPower(DIAMONDS)],
  ['gets stamina for a video', power, buyPower(VIDEO)],
  ['collects what a patrol has found', () => PatrolMrg.ins['collectedAt'], patrol],
  ['goes on a quick patrol', () => PatrolMrg.ins.getRemainQuickAmount(), () => PatrolMrg.ins.freeReceive()],

  ['watches a video', taskCounts, player => player.ask(Command.AdVideoFinishReq)],
  ['is rewarded for the tasks of the day', finished, takeTasks],
  ['opens a chest for them', chests, openChest],

  ['opens a letter', letters, openLetter],
  ['takes what is in it', letters, takeLetter],
  ['gets more letters', letters, player => player.order('mail hello')],
  ['takes what is in all of them', letters, () => MailMrg.ins.extractAll()],
  ['throws them away', letters, () => MailMrg.ins.deleteAll()],
];
