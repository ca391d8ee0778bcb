import { AbsObject } from '#core/Base/AbsObject';
import { InfoEvent } from '#core/Info/InfoEvent';
import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { LogEventHelper } from '#core/Net/LogEventHelper';
import type { Replies } from '#core/Net/Protocol';
import { PetCfg } from '../Config/PetCfg';
import { PetInfo } from '../Info/PetInfo';
import { UpgradeType } from '../Module/Coms/Growth/UpgradeType';
import type { PetState } from '../Protocol/Pet';
import { BagMrg } from './BagMrg';
import type { RedDotTab } from './controls';
import { MrgEvent } from './Event/MrgEvent';

/** The player's pets, owned or not, and the ones that go into battles. */
export class PetMrg extends AbsObject {
  /** Pets that fight at a time. */
  static readonly MAX_SLOT = 2;
  private static _ins: PetMrg | null = null;

  /** Every pet by its id. The records live as long as the game. */
  readonly pets: readonly PetInfo[];
  private _battles: readonly PetInfo[] = [];
  private redDotState = false;
  private tab: RedDotTab | null = null;

  static get ins(): PetMrg {
    return (PetMrg._ins ??= new PetMrg());
  }

  constructor() {
    super();
    this.pets = PetCfg.ins.pets.map(row => PetInfo.create(row.petId)).sort((a, b) => a.petId - b.petId);
    for (const pet of this.pets) {
      pet.on(InfoEvent.LevelChanged, this.checkRedDot, this);
      pet.on(InfoEvent.StageChanged, this.checkRedDot, this);
    }
  }

  init(states: readonly PetState[]): void {
    for (const state of states) this.getPet(state.pid)?.setNetData(state);
    this.upBattles();
    BagMrg.ins.on(BagMrg.BagChanged, this.checkRedDot, this);
    BagMrg.ins.addCountEvent(BagMrg.GOLD, this.checkRedDot, this);
    GameClient.ins.onNetCmd(Command.PetChangeResp, this.onPetChange, this);
    this.emit(MrgEvent.PetStateChange);
    this.checkRedDot();
  }

  getPet(petId: number): PetInfo | null {
    return this.pets.find(pet => pet.petId === petId) ?? null;
  }

  /** The pets that fight, by their slots. */
  get battles(): readonly PetInfo[] {
    return this._battles;
  }

  getBattlePetBySlot(slot: number): PetInfo | null {
    return this._battles.find(pet => pet.slot === slot) ?? null;
  }

  private upBattles(): void {
    this._battles = this.pets.filter(pet => pet.isBattle).sort((a, b) => a.slot - b.slot);
  }

  // Requests; the answers come as changes of the pets

  /** Asks the server to take a pet into battles, to leave one at home, or to swap two. False if there is no way. */
  execute(up: PetInfo | null, down: PetInfo | null): boolean {
    const canDeploy = up?.isActive && !up.isBattle && this._battles.length < PetMrg.MAX_SLOT;
    if (!canDeploy && !down?.isBattle) return false;
    return GameClient.ins.send(Command.PetBattleReq, { upId: up?.petId ?? 0, downId: down?.petId ?? 0 }) >= 0;
  }

  /** For a pet that is not owned yet this is how it joins. */
  upgradeLevelCmd(pet: PetInfo): void {
    if (!pet.isMaxLevel) GameClient.ins.send(Command.PetUpgradeReq, { pid: pet.petId });
  }

  upgradeStageCmd(pet: PetInfo): void {
    if (!pet.isMax) GameClient.ins.send(Command.PetStageReq, { pid: pet.petId });
  }

  private onPetChange({ list }: Replies[Command.PetChangeResp]): void {
    const changes = list.map(state => this.change(state));
    this.upBattles();
    if (changes.includes(true)) this.emit(MrgEvent.PetStateChange);
    this.checkRedDot();
  }

  private change({ pid, lv, stage, slot }: PetState): boolean {
    const pet = this.getPet(pid);
    if (!pet) return false;
    const isMoved = pet.slot !== slot;
    const isRaised = pet.level !== lv;
    const isStaged = (pet.stage?.stage ?? 0) !== stage;
    pet.slot = slot;
    if (isRaised) {
      pet.setLevel(lv);
      UIMrg.show('UpgradeSucceed', lv === 1 ? UpgradeType.ACTIVE : UpgradeType.LEVEL);
      LogEventHelper.petUpgrade(pid, lv);
    }
    if (isStaged) {
      pet.setStage(stage);
      UIMrg.show('UpgradeSucceed', UpgradeType.STAGE);
    }
    return isMoved || isRaised || isStaged;
  }

  // The tab of the main bar

  setBind(tab: RedDotTab): void {
    this.tab = tab;
    tab.setReddot(this.redDotState);
  }

  /** Looks whether a pet can be raised. */
  checkRedDot(): void {
    const state = this.pets.some(pet => pet.checkLevelRedDot() || pet.checkStageRedDot());
    if (state !== this.redDotState) {
      this.redDotState = state;
      this.tab?.setReddot(state);
    }
    this.emit(MrgEvent.PetStateChange);
  }
}
