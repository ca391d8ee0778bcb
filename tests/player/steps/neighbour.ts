/*
 * Lets a second player act and reads in the first player's managers what has arrived. Some steps
 * send a request as the neighbour, and the others are the first player's own moves, such as
 * agreeing, approving or showing somebody out. They form chains in which a request comes before
 * its answer: friendship before the present, the application before the approval, and the team
 * before the one who joins it.
 */
import { ChatChannel, Command } from '#core/Net/Command';
import type { BodyArguments, Requests } from '#core/Net/Protocol';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { GangMrg } from '#game/Manager/GangMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import type { Player, Step } from '../Player';

/**
 * Used both for making the team and in the neighbour's request to join, so that the two name the
 * same battle.
 */
const CO_OP = 2001;

/** What another player does. */
const neighbour =
  <C extends keyof Requests>(command: C, body: () => Partial<Requests[C]>) =>
  (player: Player) =>
    player.neighbour.ask(command, ...([body()] as BodyArguments<C>));

/**
 * A function and not a constant, because the id is read from the manager when a step runs, not
 * when the module is loaded. It also serves as the whole body of the requests for and against
 * friendship.
 */
const me = () => ({ rid: PlayerMrg.ins.rid });
/**
 * Takes the first role on the server that is not the player's own for the neighbour's. There must
 * be such a role, or this throws.
 */
const neighbourId = ({ world }: Player) =>
  world.server.world.allRoles.find(({ rid }) => rid !== me().rid)!.rid;

const suitors = () => FriendMrg.ins.otherApplys.length;
/**
 * The field gc is read beside the id, because a present leaves the list of friends as it is.
 */
const friends = () => FriendMrg.ins.friends.map(({ rid, gc }) => [rid, gc]);
/**
 * Counts the roles with a private chat and not the messages, so it is the first whisper from
 * somebody that shows.
 */
const heard = () => ChatMrg.ins.getPrivateChatRoles().length;

/** What one player does reaches the other. */
export const neighbours: readonly Step[] = [
  ['is asked for friendship by a neighbour', suitors, neighbour(Command.FriendApplyReq, me)],
  ['becomes friends with the neighbour', friends, player => FriendMrg.ins.agreeApply(neighbourId(player))],
  ['gets a present from the neighbour', friends, neighbour(Command.FriendSendGiftReq, () => ({ rid: 0 }))],
  [
    'hears the neighbour whisper',
    heard,
    neighbour(Command.ChatSendReq, () => ({ ch: ChatChannel.Private, rrid: me().rid, msg: 'psst' })),
  ],
  [
    'lets nobody into the guild unasked',
    () => GangMrg.ins.info?.approve,
    () => GangMrg.ins.setAutoJoin(GangMrg.ins.info?.approve === 0),
  ],
  [
    'is asked by the neighbour',
    () => GangMrg.ins.hasMemberApply,
    neighbour(Command.GangApplyReq, () => ({ gids: [GangMrg.ins.id] })),
  ],
  [
    'lets the neighbour in',
    () => GangMrg.ins.members?.length,
    player => GangMrg.ins.approve([neighbourId(player)], true),
  ],
  [
    'sees the neighbour leave',
    () => GangMrg.ins.members?.length,
    neighbour(Command.GangLeaveReq, () => ({})),
  ],
  ['waits for a neighbour in a new team', () => TeamMrg.ins.data?.id, () => TeamMrg.ins.createrTeam(CO_OP)],
  [
    'is joined by the neighbour',
    () => TeamMrg.ins.data?.members.length,
    neighbour(Command.TeamJoinReq, () => ({ id: TeamMrg.ins.data?.id ?? 0, sid: CO_OP })),
  ],
  [
    'shows the neighbour out',
    () => TeamMrg.ins.data?.members.length,
    player => TeamMrg.ins.kickOut(neighbourId(player)),
  ],
  ['is forgotten by the neighbour', friends, neighbour(Command.FriendDelReq, me)],
];
