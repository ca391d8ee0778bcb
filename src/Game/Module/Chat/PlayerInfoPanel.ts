import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { ChatChannel, Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { GameSDK } from '#core/Sdks/GameSDK';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ExpoActor } from '../../Actor/ExpoActor';
import { FashionCfg } from '../../Config/FashionCfg';
import { HeadCfg } from '../../Config/HeadCfg';
import { FeatureId } from '../../Config/Ids/FeatureId';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { FriendMrg } from '../../Manager/FriendMrg';
import { LoginMrg } from '../../Manager/LoginMrg';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import type { RoleProfile } from '../../Protocol/Role';
import type { TabColors } from '../Coms/Button/TabButtonCom';
import { TabsCom } from '../Coms/Button/TabsCom';
import { PlayerInfoArtifact } from './Com/Player/PlayerInfoArtifact';
import { PlayerInfoCard } from './Com/Player/PlayerInfoCard';
import { PlayerInfoFabao } from './Com/Player/PlayerInfoFabao';
import { PlayerInfoFormation } from './Com/Player/PlayerInfoFormation';
import { PlayerInfoPet } from './Com/Player/PlayerInfoPet';
import { ChatVo } from './Vo/ChatVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    PlayerInfoPanel: PlayerInfoPanel;
  }
}

const OTHER_TABS: TabColors = ['#B3A9B6', '#47384D'];
const SELECTED_TAB: TabColors = ['#A03B19', '#FDCE7E'];

/** The card of another player: who he is, what he fights with, and what the two can be to each other. */
export class PlayerInfoPanel extends UIPopupPanel<RoleProfile> {
  static override readonly RES = new UIViewRes('PlayerInfoView', 'Chat', UILayer.TopLayer2);

  private readonly king = ExpoActor.create();
  private readonly btnBlack = this.part(Button, 'root/bottom/btnBlack');

  static {
    ClassUtils.register('PlayerInfoPanel', this);
  }

  /** Opens the card of anybody but the player himself, once the server has told who that is. */
  static show(rid: number, si: number): void {
    if (rid === PlayerMrg.ins.rid) return;
    GameClient.ins.onNetCmd(Command.RoleInfoResp, PlayerInfoPanel.onRoleInfoHandler, PlayerInfoPanel);
    GameClient.ins.send(Command.RoleInfoReq, { rid, si });
  }

  private static onRoleInfoHandler(profile: RoleProfile | null): void {
    GameClient.ins.offNetCmd(Command.RoleInfoResp, PlayerInfoPanel.onRoleInfoHandler, PlayerInfoPanel);
    if (profile) UIMrg.show('PlayerInfoPanel', profile);
  }

  private readonly pages = [
    PlayerInfoCard.create(this.node('root/infos/info1')),
    PlayerInfoPet.create(this.node('root/infos/info2')),
    PlayerInfoArtifact.create(this.node('root/infos/info3')),
    PlayerInfoFormation.create(this.node('root/infos/info4')),
    PlayerInfoFabao.create(this.node('root/infos/info5')),
  ];

  protected override onInit(): void {
    for (const page of this.pages) this.addCom(page);
    this.addCom(
      TabsCom.create(this.node('root/tabs/layout'), 'PlayerInfoPanel', {
        pages: this.pages,
        features: FeatureId.King,
        others: OTHER_TABS,
        selected: SELECTED_TAB,
      }),
    );
    this.king.stand();
    this.node('root/king/actors/hero').addChild(this.king.entity);
    this.closeBy('root/btnClose');
    this.onClick('root/role/layout/btnCopy', this.onTouchCopyHandler);
    this.onClick('root/bottom/btnBlack', this.onTouchBlackHandler);
    this.onClick('root/bottom/btnDel', this.onTouchDeleteHandler);
    this.onClick('root/bottom/btnChat', this.onTouchChatHandler);
    this.onClick('root/bottom/btnFriend', this.onTouchFriendHandler);
    this.follow(FriendMrg.ins, MrgEvent.FriendChange, this.onFriendChangeHandler);
  }

  protected override onDataChanged(profile: RoleProfile | null): void {
    if (profile) this.showProfile(profile);
  }

  protected override onUpdate(dt: number): void {
    this.king.update(dt);
  }

  protected override onDestroy(): void {
    this.king.destroy();
    super.onDestroy();
  }

  private showProfile(profile: RoleProfile): void {
    const { rid, si, name, head, lv, chapter, fashion } = profile;
    const server = LoginMrg.ins.getServerName(si);
    this.part(Label, 'root/king/txtKing').text = say('国王{n}级', { n: lv });
    this.part(Label, 'root/role/txtName').text = server ? `${server}-${name}` : name;
    this.part(Label, 'root/role/layout/txtID').text = String(rid);
    this.part(Label, 'root/role/imgIcon/level/txtLevel').text = String(chapter);
    ResMrg.loadSprite(this.part(Sprite, 'root/role/imgIcon'), HeadCfg.ins.getIcon(head), true);
    this.king.setModel(FashionCfg.ins.getShowModel(fashion));
    for (const page of this.pages) page.setData(profile);
    this.showFriendship(profile);
  }

  private onFriendChangeHandler(): void {
    this.showFriendship(this.getData()!);
  }

  private showFriendship({ rid }: RoleProfile): void {
    const isFriend = FriendMrg.ins.isFriend(rid);
    this.node('root/bottom/btnChat').active = isFriend;
    this.node('root/bottom/btnDel').active = isFriend;
    this.node('root/bottom/btnFriend').active = !isFriend;
    this.btnBlack.interactable = isFriend;
    ComUtils.setGray(this.btnBlack.node, !isFriend);
  }

  private onTouchCopyHandler(): void {
    if (GameSDK.setClipboardData(String(this.getData()!.rid))) GeneralTips.show(say('复制ID成功'));
  }

  private onTouchBlackHandler(): void {
    if (this.btnBlack.interactable) FriendMrg.ins.addBack(this.getData()!.rid);
  }

  private onTouchDeleteHandler(): void {
    FriendMrg.ins.delFriend(this.getData()!.rid);
  }

  private onTouchChatHandler(): void {
    this.closeSelf();
    // Other screens would cover it, unless it was opened from the chat.
    if (!UIMrg.isShowPanel('ChatPanel')) UIMrg.closeAllExcludeMain();
    UIMrg.show('ChatPanel', new ChatVo(ChatChannel.Private, this.getData()));
  }

  private onTouchFriendHandler(): void {
    FriendMrg.ins.applyFriend(this.getData()!);
    GeneralTips.show(say('好友申请已发出'));
  }
}
