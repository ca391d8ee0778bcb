import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { ConstantCfg } from '../../Config/ConstantCfg';
import { Constant } from '../../Config/Ids/Constant';
import { QualityCfg } from '../../Config/QualityCfg';
import { RefineCfg } from '../../Config/RefineCfg';
import type { FabaoInfo } from '../../Info/FabaoInfo';
import type { ItemAmount } from '../../Info/ItemAmount';
import { BagMrg } from '../../Manager/BagMrg';
import { ComboBoxCom } from '../Coms/Choice/ComboBoxCom';
import { ComboBoxData } from '../Coms/Choice/ComboBoxData';
import { ItemCom } from '../Coms/Item/ItemCom';
import { FabaoBreakupListCom } from './Com/FabaoBreakupListCom';
import type { BreakupChoice } from './Vo/BreakupChoice';
import type { FabaoBreakupVo } from './Vo/FabaoBreakupVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    FabaoBreakupPanel: FabaoBreakupPanel;
  }
}

/** The levels up to which pieces can be picked: 20, 30, and so on. */
const LEVELS = Array.from({ length: 19 }, (_, index) => 20 + 10 * index);

/** Equipment from the bag that is broken up for materials. At first all of it is picked. */
export class FabaoBreakupPanel extends UIPopupPanel<FabaoBreakupVo> {
  static override readonly RES = new UIViewRes('FabaoBreakupView', 'Fabao', UILayer.TopLayer);

  private choices: BreakupChoice[] = [];
  private readonly list = this.addCom(FabaoBreakupListCom.create(this.node('root/bag')));
  private readonly gains = this.rows('root/gain/layout/ItemCom', ItemCom);
  private readonly btnBreakup = this.part(Button, 'root/btnBreakup');
  private readonly levelFilter = this.addFilter(
    'levelFilter',
    say('等级'),
    LEVELS.map(level => new ComboBoxData(say('{n}级及以下', { n: level }), level)),
  );
  private readonly qualityFilter = this.addFilter(
    'qualityFilter',
    say('品质'),
    QualityCfg.ins.list.map(
      row => new ComboBoxData(say('{quality}及以下', { quality: row.equipQuality }), row.id),
    ),
  );

  static {
    ClassUtils.register('FabaoBreakupPanel', this);
  }

  protected override onInit(): void {
    this.list.on(UIEvent.Selected, this.onTouchItemHandler, this);
    this.btnBreakup.node.on(TouchType.End, this.onTouchBreakupHandler, this);
    this.closeBy('root/btnClose');
    this.followSettled(BagMrg.ins, BagMrg.BagChanged, this.upItems);
  }

  private addFilter(name: string, title: string, bounds: ComboBoxData[]): ComboBoxCom {
    const box = this.addCom(ComboBoxCom.create(this.node(`root/layout/${name}`)));
    box.setTitle(title);
    box.items = [new ComboBoxData(say('全部')), ...bounds];
    box.on(UIEvent.Changed, this.applyFilters, this);
    return box;
  }

  protected override onShow(): void {
    this.takeItems(this.getData()!.items);
  }

  /** Removes pieces that have left the bag. After a login, the other records are new ones. */
  private upItems(): void {
    this.takeItems(this.choices.flatMap(({ info }) => (BagMrg.ins.getItem(info.id) as FabaoInfo) ?? []));
  }

  private takeItems(items: readonly FabaoInfo[]): void {
    this.choices = items.map(info => ({ info, isSelected: true }));
    this.list.setList(this.choices);
    this.applyFilters();
  }

  private applyFilters(): void {
    const level = (this.levelFilter.data?.data as number | null) ?? Number.POSITIVE_INFINITY;
    const quality = (this.qualityFilter.data?.data as number | null) ?? Number.POSITIVE_INFINITY;
    for (const choice of this.choices) {
      const { levelData, quality: own } = choice.info;
      choice.isSelected = (levelData?.level ?? 0) <= level && own <= quality;
    }
    this.upChoice();
  }

  private onTouchItemHandler(info: unknown): void {
    const choice = this.choices.find(choice => choice.info === info);
    if (!choice) return;
    choice.isSelected = !choice.isSelected;
    this.upChoice();
  }

  private get selected(): FabaoInfo[] {
    return this.choices.filter(({ isSelected }) => isSelected).map(({ info }) => info);
  }

  private upChoice(): void {
    const { selected } = this;
    this.list.redraw();
    this.gains.fill(gainsOf(selected));
    this.btnBreakup.interactable = selected.length > 0;
    ComUtils.setGray(this.btnBreakup.node, selected.length === 0);
  }

  private onTouchBreakupHandler(): void {
    if (!this.btnBreakup.interactable) return;
    SoundMrg.click();
    BagMrg.ins.recoveryItem(this.selected.map(({ id }) => id));
  }
}

/** All that the pieces give, by item in the order in which it first occurs. */
function gainsOf(items: readonly FabaoInfo[]): [number, number][] {
  const gains = new Map<number, number>();
  for (const [id, count] of items.flatMap(remainsOf)) gains.set(id, (gains.get(id) ?? 0) + count);
  return [...gains];
}

/** What is left of a piece, with a share of what its refining has cost. */
function remainsOf({ sid, levelData, ext }: FabaoInfo): ItemAmount {
  const recycle = levelData?.recycle ?? [];
  const times = ext?.rfc ?? 0;
  const row = times > 0 && levelData ? RefineCfg.ins.getDataByFabao(sid, levelData.level) : null;
  const share = ConstantCfg.ins.getValue(Constant.RefiningGivenBack) / 100;
  return [...recycle, ...(row?.consume ?? []).map(([id, c]) => [id, Math.floor(c * times * share)] as const)];
}
