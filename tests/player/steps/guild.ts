/*
 * Plays a guild from both sides: first as a member who contributes, bargains, hunts and leaves,
 * then as the founder who manages a guild. The readings come from what GangMrg has received, so
 * several actions end by asking for fresh data. The chairman's steps depend on their order, since
 * an applicant has to be let in before getting an office, and needs the office before being shown
 * out as an officer.
 */
import { GangMrg } from '#game/Manager/GangMrg';
import { StoreMrg } from '#game/Manager/StoreMrg';
import { GangJob } from '#game/Protocol/Gang';
import type { Player, Step } from '../Player';
import { fight } from './battles';

const HOUR = 60 * 60 * 1000;
/** Lets in whoever comes. */
const OPEN_GUILD = 1;
const BY_VIDEO = 0;
const PAID = 1;

const guild = () => GangMrg.ins;
/**
 * A copy, so that an update of the guild's information in place doesn't change an earlier reading.
 */
const info = () => structuredClone(guild().info);
/**
 * Pairs each id with its job, so an appointment shows although the number of members stays the
 * same.
 */
const jobs = () => guild().members?.map(({ rid, job }) => [rid, job]);
/**
 * If several members have the job, the first one is taken. The result is 0 when nobody has it or
 * the members have not been loaded.
 */
const member = (job: GangJob) => guild().members?.find(member => member.job === job)?.rid ?? 0;

/** The guild's screens ask for what they show. */
export function lookAtGuild(): void {
  guild().upInfo();
  guild().upMember();
}

async function hunt(player: Player): Promise<void> {
  // Reports a victory with a harm of 5000. The box is asked for afterwards, because the step reads
  // bossBox.
  await fight(player, GangMrg.Chapter, 1, 5000);
  guild().upBossBox();
}

/** A short name that has not been used before. */
const newName = ({ world }: Player) => `G${Math.floor(world.game.now) % 100_000}`;

async function found(player: Player): Promise<void> {
  // A player who has left a guild waits for the next.
  await player.world.pass(HOUR);
  // The name takes the last five digits of the world's clock: at 1,234,567 it is G34567, and the
  // remainder keeps it to six characters at most. The world settles before the guild is looked at,
  // so that the questions concern the new guild.
  guild().create(newName(player), 2, false, 'hello');
  await player.world.settle();
  lookAtGuild();
}

async function hearOfApplicant(player: Player): Promise<void> {
  // The order to the server comes first, and the list of applicants is requested after it, since
  // the step reads the length of that list.
  await player.order('guildwork');
  guild().upApprove();
}

function buyGuildGoods(): void {
  // Takes the first good that is unlocked and can still be bought. The shop's list must be loaded
  // already, or this throws, and without a suitable good nothing is bought.
  const good = StoreMrg.ins.getFuncShopDatas(2)!.find(good => !good.isLocked() && good.time > 0);
  if (good) StoreMrg.ins.funcShopBuy(good);
}

/** A member's day in a guild, and then a chairman's. */
export const guilds: readonly Step[] = [
  ['joins a guild', () => guild().id, () => guild().apply([OPEN_GUILD])],
  ['looks at the guild', info, lookAtGuild],
  ['contributes for a video', () => guild().dayAdsTimes, () => guild().contribute(BY_VIDEO)],
  ['contributes more', () => guild().dayGoldTimes, () => guild().contribute(PAID)],
  ['bargains', () => guild().bargaInfo?.records.length, () => guild().bargain()],
  ['buys what was bargained for', () => guild().dayBuyTimes, () => guild().bargainBuy()],
  ['cheers the hunters on', () => guild().bossInfo?.layer, () => guild().bossCheer()],
  ['hunts the boss', () => guild().bossBox?.box, hunt],
  ['opens its chests', () => guild().bossInfo?.box, () => guild().receiveBossBox()],
  ['buys in the shop', () => StoreMrg.ins.getFuncShopDatas(2)!.map(({ time }) => time), buyGuildGoods],
  ['leaves the guild', () => guild().isMember, () => guild().leave()],

  ['founds a guild', () => guild().isChairman, found],
  ['gives it a notice', info, () => guild().editNotice(`day ${guild().info?.notice.length}`)],
  ['gives it a flag', () => guild().icon, () => guild().setIcon((guild().icon % 8) + 1)],
  ['gives it another name', () => guild().info?.name, player => guild().rename(newName(player))],
  ['hears of an applicant', () => guild().applys?.length, hearOfApplicant],
  ['lets the applicant in', jobs, () => guild().approve(guild().applys?.map(({ rid }) => rid) ?? [], true)],
  ['gives the newcomer an office', jobs, () => guild().appointViceChairman(member(GangJob.Member))],
  ['opens the guild to everybody', info, () => guild().setAutoJoin(guild().info?.approve === 0)],
  ['shows the officer out', jobs, () => guild().kick(member(GangJob.ViceChairman))],
  ['reads the log', () => guild().logs?.length, () => guild().upLog()],
  ['looks at the ranking', () => guild().rank?.my, () => guild().upRank()],
];
