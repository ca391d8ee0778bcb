import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { LabelOutline } from '#engine/Widgets/LabelOutline';
import { Sprite } from '#engine/Widgets/Sprite';
import { QualityCfg } from '../../Config/QualityCfg';
import type { CardInfo } from '../../Info/CardInfo';
import { BagMrg } from '../../Manager/BagMrg';
import { CardMrg } from '../../Manager/CardMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { CardGridTypeCom } from '../Coms/Card/CardGridTypeCom';
import { AbsGrowthPanel } from '../Coms/Growth/AbsGrowthPanel';
import { TagLabelCom } from '../Coms/Tag/TagLabelCom';
import { CardInfoLevelCom } from './Com/CardInfoLevelCom';
import type { CardInfoVo } from './Vo/CardInfoVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    CardInfoPanel: CardInfoPanel;
  }
}

/** One card at a time, with all that it can do, and where it is raised. */
export class CardInfoPanel extends AbsGrowthPanel<CardInfo, CardInfoLevelCom, CardInfoVo> {
  static override readonly RES = new UIViewRes('CardInfoView', 'Card', UILayer.PopLayer);

  private readonly grid = this.addCom(CardGridTypeCom.create(this.node('dibantu/grid')));
  private readonly tag = this.addCom(TagLabelCom.create(this.node('dibantu/tag')));

  static {
    ClassUtils.register('CardInfoPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.onClick('level/btnAttrDetails', this.onTouchDetailsHandler);
    this.followSettled(CardMrg.ins, MrgEvent.CardStateChange, this.refresh);
    this.followSettled(BagMrg.ins, BagMrg.BagChanged, this.refresh);
  }

  protected override createGrowth(view: Node): CardInfoLevelCom {
    return CardInfoLevelCom.create(view);
  }

  protected override get list(): readonly CardInfo[] {
    return this.getData()?.cards ?? [];
  }

  protected override onShow(): void {
    this.showAt(this.list.indexOf(this.getData()!.info));
  }

  getUpgradeBtn(): Node {
    return this.node('level/btnUpgrade');
  }

  getExitBtn(): Node {
    return this.node('bottom/btnExit');
  }

  protected override drawLook(card: CardInfo): void {
    const { cardId, tag, quality, icon } = card;
    this.growth.setInfo(card);
    this.grid.setType(cardId);
    this.tag.setTags(tag);
    ResMrg.loadSprite(this.part(Sprite, 'dibantu/imgCardIcon'), `Texture/Poss/${icon}`);
    ResMrg.loadSpriteByAtlas(this.part(Sprite, 'dibantu/imgXian'), 'Atlas/Cards/AutoAtlas', `xian${quality}`);
    const row = QualityCfg.ins.getData(quality);
    if (!row) return;
    this.part(Label, 'dibantu/imgXian/txtXian').text = row.cardQuality;
    this.part(LabelOutline, 'dibantu/imgXian/txtXian').color = row.cardColor[0];
  }

  protected override drawGrowth(card: CardInfo): void {
    const { aka, name, own, level, quality } = card;
    const title = say('{aka}{name}', { aka, name });
    this.growth.refresh(card);
    const txtLevel = this.part(Label, 'dibantu/txtLevel');
    txtLevel.text = own ? say('{title}  等级{n}', { title, n: level }) : title;
    txtLevel.node.color = QualityCfg.ins.getData(quality)?.cardColor[1] ?? Color.WHITE;
    this.part(Label, 'dibantu/txtUnlock').text = own ? '' : say('未激活');
  }

  protected override canGrow({ canUpgrade }: CardInfo): boolean {
    return canUpgrade;
  }

  protected override upgrade(card: CardInfo): void {
    card.upgrade();
  }

  private onTouchDetailsHandler(): void {
    UIMrg.show('AttrDetailsPanel', this.info);
  }
}
