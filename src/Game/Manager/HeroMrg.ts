import { AbsObject } from '#core/Base/AbsObject';
import { Logger } from '#core/Base/Logger';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import type { Replies } from '#core/Net/Protocol';
import { GameSDK } from '#core/Sdks/GameSDK';
import { SdkReportType } from '#core/Sdks/SdkReportType';
import { ArtifactCfg } from '../Config/ArtifactCfg';
import { AttrCfg } from '../Config/AttrCfg';
import { FashionCfg } from '../Config/FashionCfg';
import { FormationCfg } from '../Config/FormationCfg';
import { HeroCfg } from '../Config/HeroCfg';
import { FeatureId } from '../Config/Ids/FeatureId';
import { ItemType } from '../Config/Ids/ItemType';
import type { AttrData } from '../Config/Item/AttrData';
import type { FabaoData } from '../Config/Item/FabaoData';
import type { HeroData } from '../Config/Item/HeroData';
import { ArtifactInfo } from '../Info/ArtifactInfo';
import type { FabaoInfo } from '../Info/FabaoInfo';
import { FabaoSlotInfo } from '../Info/FabaoSlotInfo';
import { FormationInfo } from '../Info/FormationInfo';
import { SkinInfo } from '../Info/SkinInfo';
import { UpgradeType } from '../Module/Coms/Growth/UpgradeType';
import { BagType } from '../Protocol/Bag';
import type { ArtifactState, FashionState, FormationState } from '../Protocol/Hero';
import type { LoginRespData } from '../Protocol/Login';
import { ActionOpenMrg } from './ActionOpenMrg';
import { BagMrg } from './BagMrg';
import type { RedDotTab } from './controls';
import { MrgEvent } from './Event/MrgEvent';
import { PlayerMrg } from './PlayerMrg';

const SLOTS = [0, 1, 2, 3, 4, 5];
/** The main attribute of a piece of equipment is the first of these that it has. */
const MAIN_ATTRIBUTES = ['atk', 'dex'] as const;
type MainAttribute = (typeof MAIN_ATTRIBUTES)[number];
/** A level of a piece of equipment, or of its place. */
type EquipmentRow = Pick<FabaoData, MainAttribute>;

/**
 * The king: his level, weapons, star charts, equipment and skins.
 *
 * Screens keep the records, even while the connection is lost, so a login updates the existing ones.
 */
export class HeroMrg extends AbsObject {
  private static _ins: HeroMrg | null = null;

  private _level = HeroCfg.ins.getData(1)!;
  private _artifact: readonly ArtifactInfo[] = [];
  private _formation: readonly FormationInfo[] = [];
  /** The first place is for equipment of kind 1. */
  readonly fabaos: readonly FabaoSlotInfo[] = SLOTS.map(index => FabaoSlotInfo.create(index));
  /** All there are, owned or not. */
  readonly skins: readonly SkinInfo[] = [...FashionCfg.ins.skins.keys()].map(id => SkinInfo.create(id));
  private _skin: SkinInfo | null = null;

  /** Whether the player is asked before refining something special away. */
  fabaoRefineAlert = false;

  private redDots = {
    king: false,
    artifact: false,
    formation: false,
    slot: false,
    fabao: false,
    skin: false,
  };
  private tabState = false;
  private tab: RedDotTab | null = null;

  static get ins(): HeroMrg {
    return (HeroMrg._ins ??= new HeroMrg());
  }

  init({ lv, fabao, data }: LoginRespData, isFirstLogin: boolean): void {
    this.takeLevel(lv);
    this.fabaoRefineAlert = isFirstLogin;
    this.initTreasures(data.artifact, data.formation);
    for (const [index, state] of fabao.entries()) this.fabaos[index]?.renew(state);
    this.initSkins(data.fashion);
    BagMrg.ins.on(BagMrg.BagChanged, this.checkRedDot, this);
    BagMrg.ins.addCountEvent(BagMrg.GOLD, this.checkRedDot, this);
    PlayerMrg.ins.on(MrgEvent.ChapterChange, this.checkRedDot, this);
    this.checkRedDot();
    this.listen();
    this.emit(MrgEvent.HeroSkinChange, this._skin);
  }

  private listen(): void {
    const client = GameClient.ins;
    client.onNetCmd(Command.LevelUpgradeResp, this.onLevel, this);
    client.onNetCmd(Command.ArtifactUpgradeResp, this.onArtifactLevel, this);
    client.onNetCmd(Command.ArtifactStageResp, this.onArtifactStage, this);
    client.onNetCmd(Command.FormationUpgradeResp, this.onFormationLevel, this);
    client.onNetCmd(Command.FormationStageResp, this.onFormationStage, this);
    client.onNetCmd(Command.FaBaoSlotUpResp, this.onSlotLevel, this);
    client.onNetCmd(Command.FaBaoRefineReplaceResp, this.onRefineReplace, this);
    client.onNetCmd(Command.FashionDressResp, this.onDress, this);
    client.onNetCmd(Command.FashionUpgradeResp, this.onSkinLevel, this);
  }

  // The king himself

  /** The row of his level; its id is the level. */
  get level(): HeroData {
    return this._level;
  }

  upgrade(): void {
    const { id, costChip } = this._level;
    if (id >= HeroCfg.ins.maxId || !BagMrg.ins.checkUseItems(costChip)) return;
    GameClient.ins.send(Command.LevelUpgradeReq);
    LogEventHelper.kingLevelUpgrade(id);
    GameSDK.report(SdkReportType.Upgrade);
  }

  private takeLevel(level: number): void {
    const row = HeroCfg.ins.getData(level);
    if (row) this._level = row;
    else Logger.error(`the king has no level ${level}`);
  }

  private onLevel({ lv }: Replies[Command.LevelUpgradeResp]): void {
    this.takeLevel(lv);
    this.onRaised(MrgEvent.HeroLevelChange, UpgradeType.LEVEL);
  }

  /** The king or one of his treasures has taken a step. */
  private onRaised(event: string, step: UpgradeType): void {
    this.checkRedDot();
    this.emit(event);
    tellUpgrade(step);
  }

  // Weapons and star charts

  /** The divine weapons. */
  get artifact(): readonly ArtifactInfo[] {
    return this._artifact;
  }

  /** The star charts. */
  get formation(): readonly FormationInfo[] {
    return this._formation;
  }

  /** A server with newer tables may name treasures that this client does not know yet. */
  private initTreasures(artifacts: readonly ArtifactState[], formations: readonly FormationState[]): void {
    const knownArtifacts = artifacts.filter(({ aid }) => ArtifactCfg.ins.getDataByLevel(aid, 0));
    const knownFormations = formations.filter(({ fid }) => FormationCfg.ins.getDataByLevel(fid, 0));
    this._artifact = knownArtifacts.map(({ aid, lv, stage }) => {
      const info = this.getArtifact(aid) ?? ArtifactInfo.create(aid);
      info.renew(lv, stage);
      return info;
    });
    this._formation = knownFormations.map(({ fid, lv, stage }) => {
      const info = this.getFormation(fid) ?? FormationInfo.create(fid);
      info.renew(lv, stage);
      info.activate = true;
      return info;
    });
  }

  private getArtifact(id: number): ArtifactInfo | null {
    return this._artifact.find(info => info.id === id) ?? null;
  }

  private getFormation(id: number): FormationInfo | null {
    return this._formation.find(info => info.id === id) ?? null;
  }

  /** Asks for the next step of a weapon. */
  artifactUpgrade(info: ArtifactInfo): void {
    const isStage = info.getUpgradeType() === UpgradeType.STAGE;
    GameClient.ins.send(isStage ? Command.ArtifactStageReq : Command.ArtifactUpgradeReq, { aid: info.id });
  }

  /** Asks for the next step of a star chart. */
  formationUpgrade(info: FormationInfo): void {
    const isStage = info.getUpgradeType() === UpgradeType.STAGE;
    GameClient.ins.send(isStage ? Command.FormationStageReq : Command.FormationUpgradeReq, { fid: info.id });
  }

  private onArtifactLevel({ aid, lv }: Replies[Command.ArtifactUpgradeResp]): void {
    const info = this.getArtifact(aid);
    if (!info) return;
    info.setLevel(lv);
    this.onRaised(MrgEvent.ArtifactLevelChange, lv === 1 ? UpgradeType.ACTIVE : UpgradeType.LEVEL);
    LogEventHelper.artifactUpgrade(aid, lv);
  }

  private onArtifactStage({ aid, stage }: Replies[Command.ArtifactStageResp]): void {
    const info = this.getArtifact(aid);
    if (!info) return;
    info.setStage(stage);
    this.onRaised(MrgEvent.ArtifactLevelChange, UpgradeType.STAGE);
  }

  private onFormationLevel({ fid, lv }: Replies[Command.FormationUpgradeResp]): void {
    const info = this.getFormation(fid);
    if (!info) return;
    info.setLevel(lv);
    this.onRaised(MrgEvent.FormationLevelChange, lv === 1 ? UpgradeType.ACTIVE : UpgradeType.LEVEL);
    LogEventHelper.formationUpgrade(fid, lv);
  }

  private onFormationStage({ fid, stage }: Replies[Command.FormationStageResp]): void {
    const info = this.getFormation(fid);
    if (!info) return;
    info.setStage(stage);
    this.onRaised(MrgEvent.FormationLevelChange, UpgradeType.STAGE);
  }

  // Equipment

  /** The worn piece of that instance. */
  getFabao(id: number): FabaoInfo | null {
    return this.fabaos.find(slot => slot.fabao?.id === id)?.fabao ?? null;
  }

  /** Asks to intensify a place. */
  upgradeFabao(index: number): void {
    GameClient.ins.send(Command.FaBaoSlotUpReq, { idx: index });
  }

  private onSlotLevel({ idx, slv }: Replies[Command.FaBaoSlotUpResp]): void {
    const slot = this.fabaos[idx];
    if (!slot) return;
    slot.level = slv;
    tellUpgrade(UpgradeType.INTENSIFY);
    LogEventHelper.equipStrength(idx, slv);
    this.checkRedDot();
  }

  /** Asks to put on a piece from the bag, in the place of another where one is worn. */
  wearFabao(item: FabaoInfo, worn: FabaoInfo | null): void {
    if (item.bagType !== BagType.Bag || worn?.bagType === BagType.Bag) return;
    GameClient.ins.send(Command.MoveItemReq, {
      id1: item.id,
      t1: item.bagType,
      p1: 0,
      id2: worn?.id ?? 0,
      t2: BagType.Worn,
      p2: 0,
    });
  }

  /** The server has moved a piece from the bag into its place. */
  doWwearFabaoHandler(item: FabaoInfo): void {
    this.fabaos[item.kind - 1]?.wearFabao(item);
    this.emit(MrgEvent.HeroFabaoChange);
  }

  // The results of refining reach the piece through the bag.

  refineFabao(id: number): void {
    GameClient.ins.send(Command.FaBaoRefineReq, { id });
  }

  /** Locks an entry against refining, or unlocks it. */
  refineLockFabao(id: number, entryId: number): void {
    GameClient.ins.send(Command.FaBaoRefineLockReq, { id, eid: entryId });
  }

  /** Replaces the entries of a piece by those that refining has brought. */
  refineReplaceFabao(id: number): void {
    GameClient.ins.send(Command.FaBaoRefineReplaceReq, { id });
  }

  private onRefineReplace(): void {
    tellUpgrade(UpgradeType.REFINE);
  }

  /** How the main attribute of a piece of equipment, or of its place, is shown; null if there is none. */
  getAttrData(row: EquipmentRow | null): AttrData | null {
    const attribute = mainAttribute(row);
    return attribute && AttrCfg.ins.getShowAttrData(attribute);
  }

  /** Whether a piece is better than what is worn in its place. */
  isBetterFabao(item: FabaoInfo): boolean {
    const slot = this.fabaos[item.kind - 1];
    return slot !== undefined && (!slot.fabao || isBetter(item, slot.fabao));
  }

  private hasBetterFabao(): boolean {
    const items = BagMrg.ins.getItemsByType(ItemType.Fabao) as FabaoInfo[];
    return items.some(item => this.isBetterFabao(item));
  }

  // Skins

  /** The skin that he wears. */
  get skin(): SkinInfo | null {
    return this._skin;
  }

  isActiveSkin(id: number): boolean {
    return this.getSkin(id)?.isActive ?? false;
  }

  private getSkin(id: number): SkinInfo | null {
    return this.skins.find(skin => skin.fashionId === id) ?? null;
  }

  private initSkins({ id, l }: FashionState): void {
    for (const skin of this.skins) {
      skin.setLevel(l.find(state => state.id === skin.fashionId)?.lv ?? 0);
      skin.setBattle(skin.fashionId === id);
    }
    this._skin = this.getSkin(id);
  }

  dressSkin(id: number): void {
    GameClient.ins.send(Command.FashionDressReq, { id });
  }

  private onDress({ id }: Replies[Command.FashionDressResp]): void {
    for (const skin of this.skins) skin.setBattle(skin.fashionId === id);
    const skin = this.getSkin(id);
    if (!skin) return;
    this._skin = skin;
    this.emit(MrgEvent.HeroSkinChange, skin);
  }

  upgradeSkin(id: number): void {
    GameClient.ins.send(Command.FashionUpgradeReq, { id });
  }

  private onSkinLevel({ id, lv }: Replies[Command.FashionUpgradeResp]): void {
    tellUpgrade(lv === 1 ? UpgradeType.ACTIVE : UpgradeType.STAR);
    const skin = this.getSkin(id);
    if (!skin) return;
    skin.setLevel(lv);
    this.checkRedDot();
    LogEventHelper.fashionUpgrade(id, lv);
  }

  // Red dots: what can be paid for, or put on

  /** A weapon can take its next step. */
  get aRedDotState(): boolean {
    return this.redDots.artifact;
  }

  /** A star chart can take its next step. */
  get fRedDotState(): boolean {
    return this.redDots.formation;
  }

  /** A place for equipment can be intensified. */
  get fbsRedDotState(): boolean {
    return this.redDots.slot;
  }

  /** The bag holds better equipment than he wears. */
  get fbRedDotState(): boolean {
    return this.redDots.fabao;
  }

  /** A skin can be raised. */
  get skRedDotState(): boolean {
    return this.redDots.skin;
  }

  setBind(tab: RedDotTab): void {
    this.tab = tab;
    tab.setReddot(this.tabState);
  }

  checkRedDot(): void {
    const { id, costChip } = this._level;
    this.redDots = {
      king: id < HeroCfg.ins.maxId && BagMrg.ins.checkUseItems(costChip, false),
      artifact: this._artifact.some(info => info.checkReddot()),
      formation: this._formation.some(info => info.checkReddot()),
      slot: this.fabaos.some(slot => slot.checkReddot()),
      fabao: this.hasBetterFabao(),
      skin: this.skins.some(skin => skin.checkReddot()),
    };
    // Star charts show their dot on their own button only. No dot leads to a button that is still locked.
    const { king, artifact, slot, fabao, skin } = this.redDots;
    const isOpen = (feature: FeatureId) => ActionOpenMrg.ins.isOpen(feature);
    const hasEquipment = (slot || fabao) && isOpen(FeatureId.Equipment);
    const state = king || skin || hasEquipment || (artifact && isOpen(FeatureId.Weapons));
    if (state !== this.tabState) {
      this.tabState = state;
      this.tab?.setReddot(state);
    }
    this.emit(MrgEvent.RedDotStateChange);
  }
}

function tellUpgrade(type: UpgradeType): void {
  UIMrg.show('UpgradeSucceed', type);
}

function mainAttribute(row: EquipmentRow | null): MainAttribute | null {
  return MAIN_ATTRIBUTES.find(name => row?.[name] && AttrCfg.ins.getShowAttrData(name)) ?? null;
}

function isBetter({ levelData: item }: FabaoInfo, { levelData: worn }: FabaoInfo): boolean {
  const attribute = mainAttribute(item) ?? mainAttribute(worn);
  return attribute !== null && (item?.[attribute] ?? 0) > (worn?.[attribute] ?? 0);
}
