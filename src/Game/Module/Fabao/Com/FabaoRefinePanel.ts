import { InfoEvent } from '#core/Info/InfoEvent';
import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import { UIEvent } from '#core/UI/Event/UIEvent';
import type { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { FabaoInfo } from '../../../Info/FabaoInfo';
import type { FabaoSlotInfo } from '../../../Info/FabaoSlotInfo';
import { HeroMrg } from '../../../Manager/HeroMrg';
import { ExpendsCom } from '../../Coms/Currency/ExpendsCom';
import { AbsFabaoPageCom } from './AbsFabaoPageCom';
import { currentEntries, pendingEntries } from './entryLines';
import type { FabaoCitiaoCom } from './FabaoCitiaoCom';
import { FabaoCitiaoContainerCom } from './FabaoCitiaoContainerCom';

/** Where the entries of a worn piece are drawn anew, and the new ones taken or left. */
export class FabaoRefinePanel extends AbsFabaoPageCom {
  private fabao: FabaoInfo | null = null;
  /** How often the shown piece has been refined. */
  private times = 0;
  private readonly current = this.addCom(FabaoCitiaoContainerCom.create(this.node('attrs/current')));
  private readonly next = this.addCom(FabaoCitiaoContainerCom.create(this.node('attrs/next')));
  private readonly expend = this.addCom(ExpendsCom.create(this.node('expend')));
  private readonly btnRefine = this.part(Button, 'btnRefine');
  private readonly btnReplace = this.part(Button, 'btnReplace');

  protected override onInit(): void {
    super.onInit();
    this.current.on(UIEvent.Click, this.onTouchLockHandler, this);
    // It says why it cannot be used.
    this.onClick('btnRefine', this.onTouchRefineHandler);
    this.btnReplace.node.on(TouchType.End, this.onTouchReplaceHandler, this);
  }

  protected override onDestroy(): void {
    this.fabao?.targetOff(this);
    super.onDestroy();
  }

  protected override draw(slot: FabaoSlotInfo | null): void {
    this.followFabao(slot?.fabao ?? null);
    const { fabao } = this;
    this.node('attrs').active = fabao !== null;
    this.node('imgIcon').active = fabao !== null;
    this.part(Label, 'txtName').text = fabao?.name ?? '';
    if (fabao) ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Texture/Equip/${fabao.icon}`);
    this.current.setLines(fabao ? currentEntries(fabao) : []);
    this.next.setLines(fabao ? pendingEntries(fabao) : []);
    this.celebrate(fabao?.ext?.rfc ?? 0);
    const price = fabao?.refinePrice ?? [];
    this.expend.setData(price);
    enable(this.btnRefine, price.length > 0);
    enable(this.btnReplace, price.length > 0 && hasResult(fabao));
  }

  private followFabao(fabao: FabaoInfo | null): void {
    if (fabao === this.fabao) return;
    this.fabao?.targetOff(this);
    this.fabao = fabao;
    this.times = fabao?.ext?.rfc ?? 0;
    fabao?.on(InfoEvent.ItemEntryLocked, this.onLockedHandler, this);
    fabao?.on(InfoEvent.ItemEntryUnlocked, this.onUnlockedHandler, this);
  }

  private celebrate(times: number): void {
    if (times > this.times) this.next.popIn();
    this.times = times;
  }

  private onLockedHandler(): void {
    GeneralTips.show(say('成功锁定，洗练后词条保持不变'));
  }

  private onUnlockedHandler(): void {
    GeneralTips.show(say('成功取消锁定'));
  }

  private onTouchLockHandler(line: UIComponent): void {
    HeroMrg.ins.refineLockFabao(this.fabao!.id, (line as FabaoCitiaoCom).data!.entry!.id);
  }

  private onTouchRefineHandler(): void {
    if (!this.btnRefine.interactable) GeneralTips.show(say('精良及以上装备方可洗练'));
    else if (!this.expend.pay()) return;
    else if (HeroMrg.ins.fabaoRefineAlert && wouldLose(this.fabao!)) this.ask(this.fabao!);
    else refine(this.fabao);
  }

  /** Something special would be thrown away. */
  private ask(fabao: FabaoInfo): void {
    const vo = new AlertVO<FabaoInfo>();
    vo.type = AlertType.ConfirmAndCancel;
    vo.title = say('提示');
    vo.content = say('当前洗炼获得特殊效果，是否确认继续洗炼?');
    vo.cancelLabel = say('取消');
    vo.confirmLabel = say('确认');
    vo.data = fabao;
    vo.confirm = refine;
    UIMrg.show('FabaoRefineAlertPanel', vo);
  }

  private onTouchReplaceHandler(): void {
    // While new entries are being drawn, nobody knows yet what would be taken.
    if (!this.btnReplace.interactable || GameClient.ins.isPending(Command.FaBaoRefineReq)) return;
    HeroMrg.ins.refineReplaceFabao(this.fabao!.id);
    SoundMrg.click();
  }
}

function enable(button: Button, isOn: boolean): void {
  button.interactable = isOn;
  ComUtils.setGray(button.node, !isOn);
}

function hasResult(fabao: FabaoInfo | null): boolean {
  const { nrfId1 = [], nrfId2 = [] } = fabao?.ext ?? {};
  return nrfId1.length + nrfId2.length > 0;
}

/** Whether refining again would throw away something special that is not locked. */
function wouldLose({ ext }: FabaoInfo): boolean {
  return ext?.nrfId2?.some(id => !ext.lockId?.includes(id)) ?? false;
}

function refine(fabao: FabaoInfo | null): void {
  if (!fabao) return;
  HeroMrg.ins.refineFabao(fabao.id);
  LogEventHelper.equipRefine(fabao.sid);
}
