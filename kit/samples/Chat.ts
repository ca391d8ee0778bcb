import { ChatChannel } from '#core/Net/Command';
import { ArtifactCfg } from '#game/Config/ArtifactCfg';
import { CardCfg } from '#game/Config/CardCfg';
import { FormationCfg } from '#game/Config/FormationCfg';
import { ItemType } from '#game/Config/Ids/ItemType';
import { ItemCfg } from '#game/Config/ItemCfg';
import { PetCfg } from '#game/Config/PetCfg';
import { FriendMrg } from '#game/Manager/FriendMrg';
import { ChatVo } from '#game/Module/Chat/Vo/ChatVo';
import type { RoleProfile } from '#game/Protocol/Role';
import type { Samples } from '../samples';

const nobody: RoleProfile = {
  rid: 7,
  si: 1,
  name: '一',
  head: 1,
  lv: 1,
  chapter: 1,
  fashion: 0,
  card: [{ id: 0, lv: 0 }],
  pet: [],
  artifact: [],
  formation: [],
  fabao: [],
};

/** An advanced friend. */
const friend = (): RoleProfile => ({
  rid: FriendMrg.ins.friends[0].rid,
  si: 1,
  name: '今天吃烤蘑菇',
  head: 5,
  lv: 86,
  chapter: 12,
  fashion: 102,
  card: CardCfg.ins
    .getCardIds()
    .slice(0, 9)
    .map((id, index) => ({ id, lv: 9 - index })),
  pet: PetCfg.ins.pets.slice(0, 2).map(({ petId }) => ({ id: petId, lv: 4 })),
  artifact: [...new Set(ArtifactCfg.ins.list.map(row => row.artifactId))].map(id => ({ id, lv: 3 })),
  formation: [...new Set(FormationCfg.ins.list.map(row => row.formationId))].map(id => ({
    id,
    lv: 3,
    slv: 1,
  })),
  fabao: [0, 1, 2, 3, 4, 5].map(place => ({
    id: place === 2 ? 0 : ItemCfg.ins.list.filter(({ type }) => type === ItemType.Fabao)[7 * place].id,
    lv: 12,
    slv: place,
  })),
});

const card = (tab: number) => ({ data: friend, taps: [`root/tabs/layout/tab${tab}`] });

export default {
  ChatPanel: { orders: ['chatter 20'] },
  'ChatPanel:new': { role: 'new' },
  'ChatPanel:odd': { orders: ['odd'] },
  'ChatPanel:guild': { orders: ['guild', 'chatter 8'], data: () => new ChatVo(ChatChannel.Gang) },
  'ChatPanel:talks': { orders: ['friends 6', 'whispers'], data: () => new ChatVo(ChatChannel.Private) },
  'ChatPanel:talk': {
    orders: ['whispers 9'],
    data: () => new ChatVo(ChatChannel.Private, FriendMrg.ins.friends[0]),
  },
  'ChatPanel:recruit': { orders: ['recruit', 'recruit'], data: () => new ChatVo(ChatChannel.Recruit) },
  PlayerInfoPanel: { data: friend },
  'PlayerInfoPanel:pets': card(1),
  'PlayerInfoPanel:weapons': card(2),
  'PlayerInfoPanel:charts': card(3),
  'PlayerInfoPanel:equipment': card(4),
  'PlayerInfoPanel:new': { data: () => nobody },
} satisfies Samples;
