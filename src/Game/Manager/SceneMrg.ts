import { AbsObject } from '#core/Base/AbsObject';
import { LangCfg } from '#core/Config/LangCfg';
import { DataMrg } from '#core/Manager/DataMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { SocketEvent } from '#core/Net/Event/SocketEvent';
import { GameClient } from '#core/Net/GameClient';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import type { Replies } from '#core/Net/Protocol';
import { say } from '#core/Utils/say';
import { assets } from '#engine/Assets/assets';
import type { Node } from '#engine/Scene/Node';
import { ChapterCfg } from '../Config/ChapterCfg';
import type { ChapterData } from '../Config/Item/ChapterData';
import { SoulCardCfg } from '../Config/SoulCardCfg';
import { BattleResultVo } from '../Module/Battle/Vo/BattleResultVo';
import { type BattleVo, BattleVoType } from '../Module/Battle/Vo/BattleVo';
import type { RoleRecord, SceneNotice } from '../Protocol/Battle';
import { groundOf } from '../Utils/groundOf';
import { BagMrg } from './BagMrg';
import { CardMrg } from './CardMrg';
import { EndReport } from './EndReport';
import { leaveBattle } from './leaveBattle';
import { PlayerMrg } from './PlayerMrg';
import { RoleMrg } from './RoleMrg';
import { type SavedBattle, SettingMrg } from './SettingMrg';
import { SoulCardMrg } from './SoulCardMrg';
import { SyncMrg } from './SyncMrg';
import { TeamMrg } from './TeamMrg';

enum Text {
  NoBattlesLeft = 1011,
  EmptySlot = 200210,
}

/** The way into a battle and out of it. */
export class SceneMrg extends AbsObject {
  private static _ins: SceneMrg | null = null;

  /** The parent for scenes without a screen. Battles have their own place on their screen. */
  root: Node | null = null;
  private _chapter: ChapterData | null = null;
  private rival: RoleRecord | null = null;
  /** Whether the server has been asked to let the player in. A second request would cost the price again. */
  private isEntering = false;
  readonly endReport = new EndReport();

  static get ins(): SceneMrg {
    return (SceneMrg._ins ??= new SceneMrg());
  }

  init(root: Node): void {
    this.root = root;
    const client = GameClient.ins;
    client.onNetCmd(Command.EnterSceneNotifyResp, this.onNotice, this);
    client.onNetCmd(Command.EnterSceneResp, this.onEnterScene, this);
    client.onNetCmd(Command.SomeoneEnterSceneResp, this.onSomeoneEnter, this);
    client.onNetCmd(Command.SomeoneLiveSceneResp, this.onSomeoneLeave, this);
    client.onNetCmd(Command.LeaveSceneResp, this.onLeaveScene, this);
    client.onNetCmd(Command.FbStartResp, this.onStart, this);
    client.onNetCmd(Command.FbEndResp, this.onEnd, this);
    client.onNetCmd(Command.SoulCardSelectResp, this.onSoulCards, this);
    client.on(SocketEvent.failed, this.onFailed, this);
    client.on(SocketEvent.close, this.onClose, this);
  }

  update(_dt: number): void {}

  /** The chapter of the current battle, or of the last one. */
  get chapter(): ChapterData | null {
    return this._chapter;
  }

  // In

  /** Preloads the ground of a chapter that the player is looking at and may enter next. */
  prepare(chapter: ChapterData): void {
    assets.load('frame', groundOf(chapter));
  }

  /** Whether the player can enter now; if not, says what is missing. Only strict checks include the price. */
  checkFbCost(chapter: ChapterData | null, isStrict: boolean): boolean {
    if (!chapter) return false;
    if (PlayerMrg.ins.power < chapter.vit) {
      UIMrg.show('BuyVitPanel');
      return false;
    }
    const { type, times, timesCost, cost } = chapter;
    if (times > 0 && PlayerMrg.ins.getDungeonTimes(type) >= times) {
      const isRefused = isStrict && timesCost.length === 0;
      if (isRefused || !BagMrg.ins.checkUseItems(timesCost, false)) return refuse(Text.NoBattlesLeft);
    } else if (isStrict && !BagMrg.ins.checkUseItems(cost)) {
      return false;
    }
    const hasEmptySlot = CardMrg.ins.slots.some(({ isOpen, card }) => isOpen && !card);
    return hasEmptySlot ? refuse(Text.EmptySlot) : true;
  }

  /** Enters a chapter, the arena with its rival. Battles for two begin when the team's leader starts them. */
  enterScene(id: number, rival: RoleRecord | null = null): void {
    if (this.isEntering) return;
    this._chapter = null;
    const chapter = ChapterCfg.ins.getData(id);
    if (!chapter || !this.checkFbCost(chapter, true)) return;
    this._chapter = chapter;
    if (chapter.roleCount > 1) return;
    this.rival = rival;
    this.isEntering = GameClient.ins.send(Command.FbStartReq, { sid: chapter.id }) >= 0;
  }

  private gatherRoles(): void {
    RoleMrg.ins.start(this._chapter!);
    if (this.rival) RoleMrg.ins.buildRoleFromNet(this.rival);
  }

  private onStart(): void {
    if (!this.isEntering) return;
    this.isEntering = false;
    // A team may have let the player in meanwhile, and its members wait for the leader's monsters.
    TeamMrg.ins.leave();
    // Not before: the answer about the end of the previous battle removes all roles, and a team gives other places.
    this.gatherRoles();
    this.startScene({ data: this._chapter!, type: BattleVoType.New });
  }

  private onFailed(cmd: number): void {
    if (cmd === Command.FbStartReq) this.isEntering = false;
    else if (cmd === Command.FbEndReq) this.endReport.onRefused();
  }

  /** Resumes a battle that was interrupted. It has already been paid for. */
  continueFb(battle: SavedBattle): void {
    this._chapter = ChapterCfg.ins.getData(battle.chapter);
    if (!this._chapter) return;
    RoleMrg.ins.start(this._chapter);
    this.startScene({ data: battle, type: BattleVoType.Resumed });
  }

  private startScene(battle: BattleVo): void {
    SoulCardMrg.ins.reset(this._chapter!);
    SyncMrg.ins.start(this._chapter!);
    // The result of the previous battle may have come meanwhile. Closed later, it would lead to that one's entrance.
    UIMrg.close('BattleResultPanel');
    UIMrg.closeAll(['GuidePanel']);
    UIMrg.show('BattlePanel', battle);
  }

  // In with a partner

  /** Not if the player has left the room meanwhile, or enters another battle and is about to leave it. */
  private get isWithTeam(): boolean {
    return TeamMrg.ins.data !== null && !this.isEntering;
  }

  private onNotice({ sid, aid }: SceneNotice): void {
    if (!this.isWithTeam) return;
    this._chapter = ChapterCfg.ins.getData(sid);
    if (!this._chapter) return;
    this.rival = null;
    this.gatherRoles();
    GameClient.ins.send(Command.EnterSceneReq, { sid, aid });
  }

  private onEnterScene({ rl }: Replies[Command.EnterSceneResp]): void {
    if (!this._chapter || !this.isWithTeam) return;
    if (!RoleMrg.ins.getMySelf()) this.gatherRoles();
    for (const role of rl) RoleMrg.ins.buildRoleFromNet(role);
    this.startScene({ data: this._chapter, type: BattleVoType.New });
  }

  /** In a running battle the roles are kept, since they already have units. */
  private onSomeoneEnter({ role }: Replies[Command.SomeoneEnterSceneResp]): void {
    const team = TeamMrg.ins.data;
    const chapter = team && ChapterCfg.ins.getData(team.sid);
    if (!chapter || UIMrg.isShowPanel('BattlePanel')) return;
    RoleMrg.ins.start(chapter);
    RoleMrg.ins.buildRoleFromNet(role);
  }

  private onSomeoneLeave({ id }: Replies[Command.SomeoneLiveSceneResp]): void {
    RoleMrg.ins.removeRole(id);
    if (TeamMrg.ins.isMember(id)) TeamMrg.ins.dissolve();
  }

  private onSoulCards({ rid, ids }: Replies[Command.SoulCardSelectResp]): void {
    const rows = ids.flatMap(id => SoulCardCfg.ins.getData(id) ?? []);
    RoleMrg.ins.addOtherRoleSoulCards(rid, rows);
  }

  // Out

  /** Reports the end of a battle. The answer opens the result screen. */
  fbEnd(sid: number, isWon: boolean, round = 0, harm = 0): void {
    SyncMrg.ins.stop();
    this.endReport.start({ sid, win: isWon ? 1 : 0, round, harm });
  }

  private onEnd({ sid, win, list, ap = 0 }: Replies[Command.FbEndResp]): void {
    // Asked twice, the server answers twice.
    if (!this.endReport.isOpen) return;
    this.endReport.finish();
    SettingMrg.ins.battleData = null;
    DataMrg.save();
    const chapter = ChapterCfg.ins.getData(sid)!;
    const awards = list.map(item => [item.sid, item.c]);
    UIMrg.show('BattleResultPanel', new BattleResultVo(win === 1, chapter, awards, ap));
    LogEventHelper.chapterPass(sid, win === 1);
    RoleMrg.ins.reset();
  }

  /** Takes the rewards once more. */
  fbAward(sid: number, isWon: boolean, mul = 1): void {
    GameClient.ins.send(Command.FbAwardReq, { sid, win: isWon ? 1 : 0, mul });
  }

  fbKillMonsterReport(count: number): void {
    if (count > 0) GameClient.ins.send(Command.FbKillMonsterReq, { mc: count });
  }

  /** Leaves the scene that is shared with a partner. */
  leaveScene(): void {
    if (this._chapter && this._chapter.roleCount > 1) GameClient.ins.send(Command.LeaveSceneReq);
  }

  private onLeaveScene(): void {
    RoleMrg.ins.reset();
  }

  /** Without a connection the partner is lost, and the battle cannot be joined again. */
  private onClose(): void {
    this.isEntering = false;
    if (!SyncMrg.ins.isNeedSync || UIMrg.isShowPanel('BattleResultPanel')) return;
    leaveBattle(this._chapter!.type);
    GeneralTips.show(say('连接中断，队友独自战斗'));
  }
}

function refuse(text: Text): false {
  GeneralTips.show(LangCfg.ins.getContent(text));
  return false;
}
