import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import type { ItemAmount } from '../../../Info/ItemAmount';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { GangMrg } from '../../../Manager/GangMrg';
import { ClaimCom, ClaimState } from '../../Coms/Button/ClaimCom';
import { ItemContainer } from '../../Coms/Item/ItemContainer';
import { GangBossInjureItemCom } from './Com/GangBossInjureItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    GangBossBoxPanel: GangBossBoxPanel;
  }
}

/** Chests that lie in one cell. */
const PILE = 10;
const RECORDS = 'root/box/record/scrollView';

/** The chests that the guild's hunters have brought for the player, and who they were. */
export class GangBossBoxPanel extends UIPopupPanel {
  static override readonly RES = new UIViewRes('GangBossBoxView', 'Gang', UILayer.TopLayer1);

  private readonly chests = this.addCom(
    ItemContainer.create(this.node('root/containerBg/scrollView/view/content/container'), 0.03),
  );
  private readonly records = this.rows(`${RECORDS}/view/content/Item`, GangBossInjureItemCom);
  private readonly receive = this.addCom(
    ClaimCom.create(
      this.node('root/bottom/btnReceive'),
      () => GangMrg.ins.receiveBossBox(),
      () => GeneralTips.show(say('没有宝箱')),
    ),
  );

  static {
    ClassUtils.register('GangBossBoxPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    this.follow(GangMrg.ins, MrgEvent.GangLeave, this.closeSelf);
    this.follow(GangMrg.ins, MrgEvent.GangBossBoxChange, this.refresh);
    this.follow(GangMrg.ins, MrgEvent.GangBossInfoChange, this.askAgain);
  }

  protected override onShow(): void {
    GangMrg.ins.upBossBox();
  }

  /** There are more of them now. */
  private askAgain(): void {
    if (GangMrg.ins.bossInfo?.box !== GangMrg.ins.bossBox?.box) GangMrg.ins.upBossBox();
  }

  private refresh(): void {
    const { bossBox } = GangMrg.ins;
    if (!bossBox) return;
    const { box, records } = bossBox;
    this.chests.setData(pilesOf(box));
    this.records.fill(records);
    this.node('root/containerBg/empty').active = box === 0;
    this.node('root/box/record/norecord').active = records.length === 0;
    this.receive.setState(box > 0 ? ClaimState.Open : ClaimState.Locked);
  }
}

function pilesOf(chests: number): ItemAmount {
  return Array.from({ length: Math.ceil(chests / PILE) }, (_, index) => [
    GangMrg.BossBox,
    Math.min(PILE, chests - index * PILE),
  ]);
}
