import { ResMrg } from '#core/Manager/ResMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { say } from '#core/Utils/say';
import { pulse } from '#engine/Motion/pulse';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { QianghuaData } from '../../../Config/Item/QianghuaData';
import { QianghuaCfg } from '../../../Config/QianghuaCfg';
import type { FabaoSlotInfo } from '../../../Info/FabaoSlotInfo';
import { HeroMrg } from '../../../Manager/HeroMrg';
import { ExpendsCom } from '../../Coms/Currency/ExpendsCom';
import { AbsFabaoPageCom } from './AbsFabaoPageCom';
import { FabaoIntensifyStageItemCom } from './FabaoIntensifyStageItemCom';

const LEVEL = 'attrs/layout';
const STAGES = 'attrs/scroll/view/content';
const VALUE = 'attrs/StageItem/layout';

/** Where the king's places for equipment are strengthened. */
export class FabaoIntensifyPanel extends AbsFabaoPageCom {
  private readonly current = this.addCom(
    FabaoIntensifyStageItemCom.create(this.node(`${STAGES}/StageItem1`)),
  );
  private readonly next = this.addCom(FabaoIntensifyStageItemCom.create(this.node(`${STAGES}/StageItem2`)));
  private readonly expend = this.addCom(ExpendsCom.create(this.node('expend')));
  /** What is on display, to distinguish a new level from another choice. */
  private shown = { index: -1, level: 0 };

  protected override onInit(): void {
    super.onInit();
    this.onClick('btnUpgrade', this.onTouchUpgradeHandler);
  }

  protected override draw(slot: FabaoSlotInfo | null): void {
    const canGrow = slot !== null && !slot.isMaxLevel;
    this.node('attrs').active = slot !== null;
    this.node('imgIcon').active = slot !== null;
    this.node('txtMaxLevel').active = slot !== null && !canGrow;
    this.node('btnUpgrade').active = canGrow;
    this.expend.active = canGrow;
    this.part(Label, 'txtName').text = slot?.fabao?.name ?? '';
    if (!slot?.data) return;
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Texture/Equip/${slot.fabao!.icon}`);
    this.celebrate(slot);
    this.drawLevels(slot.data, slot.next);
    this.drawStages(slot.data, slot.next);
    this.expend.setData(slot.consume);
    this.node('btnUpgrade/Background/reddot').active = slot.checkReddot();
  }

  /** The piece swells under the hammer. */
  private celebrate({ index, level }: FabaoSlotInfo): void {
    const isStep = index === this.shown.index && level > this.shown.level;
    this.shown = { index, level };
    if (isStep) pulse(this.node('imgIcon'), 1.2);
  }

  private drawLevels(current: QianghuaData, next: QianghuaData | null): void {
    const attribute = HeroMrg.ins.getAttrData(current) ?? HeroMrg.ins.getAttrData(next);
    const valueOf = (row: QianghuaData) => String(row[attribute?.attr as 'atk' | 'dex'] ?? 0);
    this.part(Label, 'attrs/StageItem/txtName').text = attribute?.name ?? '';
    this.part(Label, `${LEVEL}/txtCurrent`).text = `+${current.level}`;
    this.part(Label, `${VALUE}/txtCurrent`).text = valueOf(current);
    for (const row of [LEVEL, VALUE]) {
      this.node(`${row}/arrow`).active = next !== null;
      this.node(`${row}/txtNext`).active = next !== null;
    }
    if (!next) return;
    this.part(Label, `${LEVEL}/txtNext`).text = `+${next.level}`;
    this.part(Label, `${VALUE}/txtNext`).text = valueOf(next);
  }

  private drawStages(current: QianghuaData, next: QianghuaData | null): void {
    const stage = next && QianghuaCfg.ins.getFabaoDataBySlotAndStage(current.kind, current.stage + 1);
    this.current.setData(current, false);
    this.next.setData(stage, true);
  }

  private onTouchUpgradeHandler(): void {
    const { slot } = this;
    if (!slot) return;
    if (slot.isMaxLevel) GeneralTips.show(say('已强化满级'));
    else if (this.expend.pay()) HeroMrg.ins.upgradeFabao(slot.index);
  }
}
