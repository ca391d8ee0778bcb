/*
 * Plays what a player does with others: friendships, chat and a battle for two. The steps build on
 * each other, since a friend has to be accepted before presents, blocking or whispering make
 * sense, and a team has to exist before a partner can join it. Most actions go through the
 * managers, while searching for strangers and entering and leaving the scene are asked directly.
 */
import { TimeMrg } from '#core/Manager/TimeMrg';
import { ChatChannel, Command } from '#core/Net/Command';
import { ChatMrg } from '#game/Manager/ChatMrg';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { RecruitType } from '#game/Protocol/Team';
import { isInhabitant } from '../../../server/features/company/inhabitants';
import type { Player, Step } from '../Player';
import { endFight } from './battles';

const CO_OP = 2001;

const friends = () => FriendMrg.ins;
const team = () => TeamMrg.ins;
/**
 * The four lists are reduced to role ids and kept apart, so a role that moves from one list to
 * another shows even when the total stays the same.
 */
const ties = () => {
  const { friends, blacks, myApplys, otherApplys } = FriendMrg.ins;
  return [friends, blacks, myApplys, otherApplys].map(list => list.map(({ rid }) => rid));
};
/**
 * Both fields are read for each friend, because giving and taking presents leave the list of
 * friends itself as it is.
 */
const gifts = () => friends().friends.map(({ gc, sgc }) => [gc, sgc]);

async function askStranger(player: Player): Promise<void> {
  const found = await player.ask(Command.FriendFindListReq, { t: 0, name: '' });
  // Someone who is already a friend, blocked or part of an open application is passed over. If the
  // search fails or nobody is left, no application is sent.
  const stranger = found?.l.find(({ rid }) => isInhabitant(rid) && !ties().flat().includes(rid));
  if (stranger) friends().applyFriend(stranger);
}

async function findPartner(player: Player): Promise<void> {
  team().recruit(team().data?.id ?? 0, RecruitType.Public);
  // Other players have some time to answer first.
  await player.wait(22);
}

async function fightTogether(player: Player): Promise<void> {
  // Both ids are copied before the battle starts, because they are still needed after later calls
  // may have changed the team's data. The defaults cover a missing team as well as missing fields.
  const { id: aid = 0, sid = 0 } = team().data ?? {};
  team().startBattle();
  await player.ask(Command.EnterSceneReq, { sid, aid });
  await endFight(player, { sid, win: 1, round: 3, harm: 0 });
  // The team is left only after the end of the battle has been reported, and the scene last.
  team().leave();
  await player.ask(Command.LeaveSceneReq);
}

/**
 * Gives undefined while the manager has no list for the channel, so a first message can show as a
 * change from undefined to a number.
 */
const said = (channel: ChatChannel) => ChatMrg.ins.getMsgByChannel(channel)?.length;
const whispered = () => ChatMrg.ins.getPrivateChatRoles().length;
/**
 * Takes the first friend whose off is exactly 0, and falls back to an id of 0 if there is none.
 */
const awakeFriend = () => friends().friends.find(({ off }) => off === 0)?.rid ?? 0;

/** Friends, talk, and a battle for two. */
export const company: readonly Step[] = [
  ['accepts a friend', ties, () => friends().agreeApply(friends().otherApplys[0]?.rid ?? 0)],
  ['asks a stranger for friendship', ties, askStranger],
  ['waits for the answer', ties, player => player.wait(5)],
  ['gives presents to all friends', gifts, () => friends().giveGift(0)],
  ['takes their presents', gifts, () => friends().receiveGift()],
  ['blocks a friend', ties, () => friends().addBack(friends().friends[0]?.rid ?? 0)],
  ['forgives', ties, () => friends().unBack(friends().blacks[0]?.rid ?? 0)],

  [
    'says something to everybody',
    () => said(ChatChannel.World),
    () => ChatMrg.ins.sendToChannel(`It is ${TimeMrg.serverTime}`, ChatChannel.World),
  ],
  ['whispers to a friend', whispered, () => ChatMrg.ins.sendToRole('psst', awakeFriend())],
  ['ends a friendship', ties, () => friends().delFriend(friends().friends[0]?.rid ?? 0)],

  ['takes the token of the day', () => team().token?.c, () => team().receiveToken()],
  ['makes a team', () => team().data?.id, () => team().createrTeam(CO_OP)],
  ['finds a partner', () => team().data?.members.length, findPartner],
  ['fights together', () => PlayerMrg.ins.curTeamFbId, fightTogether],
];
