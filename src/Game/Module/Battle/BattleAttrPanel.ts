import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import type { CardActor } from '../../Actor/CardActor';
import { BattleCfg } from '../../Config/BattleCfg';
import { CardCfg } from '../../Config/CardCfg';
import { PieceType } from '../../Config/Ids/PieceType';
import type { CardBattleInfo } from '../../Info/CardBattleInfo';
import { AttributeCom } from '../Coms/Attribute/AttributeCom';
import { TagLabelCom } from '../Coms/Tag/TagLabelCom';
import { BattleStageCom } from './Com/BattleStageCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BattleAttrPanel: BattleAttrPanel;
  }
}

/** What a tower on the board is, can do, and will be able to do. */
export class BattleAttrPanel extends UIPopupPanel<CardActor> {
  static override readonly RES = new UIViewRes('BattleAttrView', 'Battle', UILayer.PopLayer);

  private readonly tags = this.addCom(TagLabelCom.create(this.node('root/title/tag')));
  private readonly attack = this.addCom(AttributeCom.create(this.node('root/level/attrs/hp'), false));
  private readonly dexterity = this.addCom(AttributeCom.create(this.node('root/level/attrs/atk'), false));
  private readonly stages = this.node('root/content').children.map(row =>
    this.addCom(BattleStageCom.create(row)),
  );

  static {
    ClassUtils.register('BattleAttrPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/title/btnClose');
    this.onClick('root/level/btnAttrDetails', this.onTouchDetails);
  }

  protected override onShow(): void {
    const { info, attr } = this.getData()!;
    this.showCard(info);
    this.node('root/level').active = info.type === PieceType.Fighter;
    this.attack.setData('atk', attr.atk);
    this.dexterity.setData('dex', attr.dex);
    this.showStages(info);
  }

  private showCard({ card, cardId, battleLevel }: CardBattleInfo): void {
    const row = card?.data ?? CardCfg.ins.getDataByLevel(cardId, 0);
    if (!row) return;
    this.tags.setTags(row.tag);
    this.part(Label, 'root/title/txtName').text = say('{n}阶  {name}', {
      n: battleLevel,
      name: row.name,
    });
    const description = this.part(RichText, 'root/txtDesc');
    description.text = `<b>${row.desc}</b>`;
    description.node.active = row.desc !== '';
    ResMrg.loadSprite(this.part(Sprite, 'root/title/imgIcon'), `Atlas/Cards/${row.icon}`);
  }

  /** The view has enough rows for the cards with the most levels. */
  private showStages({ cardId, battleLevel }: CardBattleInfo): void {
    const rows = BattleCfg.ins.getListByCardId(cardId);
    for (const [index, stage] of this.stages.entries()) {
      const row = rows[index];
      stage.active = row !== undefined;
      if (!row) continue;
      stage.setData(row);
      stage.setLock(row.level > battleLevel);
    }
  }

  private onTouchDetails(): void {
    UIMrg.show('AttrDetailsPanel', this.getData()!.attr);
  }
}
