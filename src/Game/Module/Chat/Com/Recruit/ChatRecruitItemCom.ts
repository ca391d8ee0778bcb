import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { CardCfg } from '../../../../Config/CardCfg';
import { ChapterCfg } from '../../../../Config/ChapterCfg';
import { HeadCfg } from '../../../../Config/HeadCfg';
import { FeatureId } from '../../../../Config/Ids/FeatureId';
import { ActionOpenMrg } from '../../../../Manager/ActionOpenMrg';
import { MrgEvent } from '../../../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../../../Manager/PlayerMrg';
import { TeamMrg } from '../../../../Manager/TeamMrg';
import type { TeamRecruit } from '../../../../Protocol/Team';
import { ButtonCom } from '../../../Coms/Button/ButtonCom';
import { CardItemCom } from '../../../Coms/Card/CardItemCom';

/** A team that looks for a partner: who leads it, where to, and with which heroes. */
export class ChatRecruitItemCom extends UIComponent {
  private readonly cards = this.rows('cards/cards/view/content/CardItem', CardItemCom);
  private recruit: TeamRecruit | null = null;

  protected override onInit(): void {
    const btnJoin = this.addCom(ButtonCom.create(this.node('cards/btnJoin')));
    btnJoin.on(TouchType.End, SoundMrg.click, SoundMrg);
    btnJoin.on(TouchType.End, this.onTouchJoinHandler, this);
    ActionOpenMrg.ins.register(FeatureId.Coop, btnJoin);
  }

  protected override onDestroy(): void {
    TeamMrg.ins.targetOff(this);
    super.onDestroy();
  }

  setData(recruit: TeamRecruit): void {
    this.recruit = recruit;
    const { sid, leader } = recruit;
    const { name, head, chapter, card } = leader;
    const place = ChapterCfg.ins.getData(sid);
    this.part(Label, 'txtName').text = name;
    this.part(Label, 'cards/txtTitle').text = place
      ? `${place.chapter} - ${ChapterCfg.ins.nameOf(place)}`
      : '';
    this.part(Label, 'imgIcon/level/txtLevel').text = String(chapter);
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), HeadCfg.ins.getIcon(head), true);
    const cards = card.filter(({ id }) => id !== 0);
    // A hero has one level, the first that is told.
    const levelOf = (hero: number) => cards.find(({ id }) => id === hero)!.lv;
    this.cards.fill(cards.map(({ id }) => CardCfg.ins.getDataByLevel(id, levelOf(id))));
  }

  private onTouchJoinHandler(): void {
    const place = this.recruit && ChapterCfg.ins.getData(this.recruit.sid);
    if (!place) return;
    if (PlayerMrg.ins.power < place.vit) {
      UIMrg.show('BuyVitPanel');
      return;
    }
    TeamMrg.ins.on(MrgEvent.JointTeam, this.onJoined, this);
    TeamMrg.ins.joinTeam(this.recruit!.id, place.id);
  }

  private onJoined(): void {
    TeamMrg.ins.off(MrgEvent.JointTeam, this.onJoined, this);
    UIMrg.close('ChatPanel');
  }
}
