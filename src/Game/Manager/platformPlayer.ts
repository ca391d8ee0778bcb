import type { PlatformPlayer } from '#core/Sdks/PlatformPlayer';
import { PayCfg } from '../Config/PayCfg';
import { BagMrg } from './BagMrg';
import { GangMrg } from './GangMrg';
import { HeroMrg } from './HeroMrg';
import { LoginMrg } from './LoginMrg';
import { PlayerMrg } from './PlayerMrg';
import { PrivilegeMrg } from './PrivilegeMrg';

/** The player as seen by platforms and the event log. */
export const platformPlayer: PlatformPlayer = {
  get serverId() {
    return PlayerMrg.isInst() ? PlayerMrg.ins.serverId : 0;
  },

  get rid() {
    return PlayerMrg.isInst() ? PlayerMrg.ins.rid : 0;
  },

  get isAdFree() {
    return PrivilegeMrg.ins.isAdFree();
  },

  get role() {
    const { serverId, rid, name, createTime } = PlayerMrg.ins;
    return {
      serverId,
      serverName: LoginMrg.ins.getServerName(serverId),
      rid,
      name,
      createTime,
      level: HeroMrg.ins.level.id,
      diamonds: BagMrg.ins.getCount(BagMrg.DIAMOND),
      guildId: GangMrg.ins.id,
    };
  },

  findProduct: payId => PayCfg.ins.getDataByPayId(payId, PlayerMrg.ins.channel),
};
