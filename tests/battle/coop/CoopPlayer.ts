import { ActorType } from '#core/Actor/ActorType';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { BodyArguments, Requests } from '#core/Net/Protocol';
import { assets } from '#engine/Assets/assets';
import { reportError } from '#engine/Base/reportError';
import { seededRandom } from '#engine/Math/seededRandom';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import '#game/modules';
import type { CardActor } from '#game/Actor/CardActor';
import { ItemId } from '#game/Config/Ids/ItemId';
import { CardMrg } from '#game/Manager/CardMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { TeamMrg } from '#game/Manager/TeamMrg';
import { BattleScene } from '#game/Scene/BattleScene';
import { Beginner } from '#kit/battle/Beginner';
import { loadModels } from '#kit/battle/loadModels';
import { openBattles } from '#kit/battle/openBattles';
import { giveOrder } from '#kit/giveOrder';
import type { TestClient } from '#kit/TestClient';
import { tap } from '#kit/tap';
import { LateLine } from './LateLine';

const COOP = 2001;

export type CoopView = ReturnType<CoopPlayer['look']>;

interface Sleeper {
  until: number;
  wake(): void;
}

/**
 * One of two players of a co-op battle, each in a process of his own. They go on in turns, and each hears all that was
 * told before his next turn: equal battles go equally, however busy the machine is.
 */
export class CoopPlayer {
  private sleepers: Sleeper[] = [];

  constructor(
    private readonly client: TestClient,
    private readonly line = new LateLine(),
  ) {
    line.start();
  }

  /** From now on what he tells and hears takes from least to most milliseconds. */
  setDelay(least: number, most: number, seed: number): void {
    this.line.setDelay(least, most, seed);
  }

  /** Everything that an account needs before its first co-op battle. */
  async prepare(): Promise<number> {
    openBattles();
    // What comes after the first lost battles has been seen: it would take the place of the co-op screen.
    for (let times = 0; times < 2; times++) PlayerMrg.ins.checkShowStrongerPanel();
    UIMrg.closeAll();
    await this.order('chapter 7');
    await this.order('additem 32 99');
    const haveCome = loadModels();
    for (const name of ['Prefab/shadow', 'View/Battle/BattleView']) assets.load('prefab', name);
    await this.client.until(haveCome, 'the models');
    await this.hear();
    return PlayerMrg.ins.rid;
  }

  /** Raises the cards of his line-up. */
  async grow(levels: number): Promise<void> {
    const cards = CardMrg.ins.slots.flatMap(({ card }) => card ?? []);
    for (const card of cards) {
      for (let level = 0; level < levels; level++) {
        for (const [id, count] of card.levelUp) await this.order(`additem ${id} ${count}`);
        GameClient.ins.send(Command.CardLevelUpgradeReq, { id: card.cardId });
        await this.hear();
      }
    }
  }

  /** Nobody is let into a team with a free slot. */
  async fillSlots(): Promise<void> {
    await this.order('cards 1');
    for (const card of CardMrg.ins.items) if (CardMrg.ins.execute(card, null)) await this.hear();
  }

  async makeTeam(): Promise<number> {
    this.beginAnew();
    TeamMrg.ins.createrTeam(COOP);
    await this.hear();
    return TeamMrg.ins.data!.id;
  }

  async joinTeam(id: number): Promise<void> {
    this.beginAnew();
    TeamMrg.ins.joinTeam(id, COOP);
    await this.hear();
  }

  /** Whatever has happened before, equal battles go equally. */
  private beginAnew(): void {
    this.client.game.random = seededRandom(1);
  }

  async startBattle(): Promise<void> {
    TeamMrg.ins.startBattle();
    await this.hear();
  }

  /** From now on he plays by himself, as time goes on. */
  play(): void {
    new Beginner(seconds => this.sleep(seconds)).play().catch(reportError);
  }

  private sleep(seconds: number): Promise<void> {
    const until = this.client.game.now + 1000 * seconds;
    return new Promise(wake => this.sleepers.push({ until, wake }));
  }

  async go(frames: number): Promise<CoopView> {
    const { game } = this.client;
    game.step(frames);
    // Nobody plays on from another screen.
    if (!UIMrg.isShowPanel('BattlePanel')) this.sleepers = [];
    const due = this.sleepers.filter(({ until }) => until <= game.now);
    this.sleepers = this.sleepers.filter(({ until }) => until > game.now);
    for (const { wake } of due) wake();
    await this.hear();
    return this.look();
  }

  private order(cmd: string): Promise<void> {
    return giveOrder(cmd, () => this.hear());
  }

  hear(): Promise<void> {
    return this.client.hear();
  }

  /** He has looked at another app for so many seconds. */
  comeBack(seconds: number): void {
    this.client.game.now += 1000 * seconds;
  }

  /** His connection was lost: he waits until it is there again. */
  async reconnect(): Promise<void> {
    this.sleepers = [];
    await this.client.until(() => GameClient.ins.connected, 'the next connection');
    await this.hear();
  }

  /** Leaves the running battle by its button. */
  quit(): void {
    this.sleepers = [];
    UIMrg.getPanel('BattlePanel')!['onPauseOrExit'](true);
  }

  /** Leaves the result, and with it the battle's scene. */
  async closeBattle(): Promise<void> {
    // He may not have seen the result yet, and would play on in the next battle.
    this.sleepers = [];
    UIMrg.close('BattleResultPanel');
    await this.hear();
  }

  /** Shows a panel in place of all others. */
  show(panel: PanelName): void {
    UIMrg.closeAll();
    UIMrg.show(panel as 'JointPanel');
  }

  isShown(panel: PanelName): boolean {
    return UIMrg.isShowPanel(panel);
  }

  /** Presses something on a panel, once that has its answers and stands still, and hears what comes of it. */
  async press(panel: PanelName, path: string): Promise<void> {
    await this.client.until(() => UIMrg.isShowPanel(panel), panel);
    this.client.game.run(0.5);
    await this.hear();
    tap(UIMrg.getPanel(panel)!.getNode(path)!);
    await this.hear();
  }

  /** What a panel says at a place; null while that is hidden. */
  read(panel: PanelName, path: string): string | null {
    const node = UIMrg.getPanel(panel)?.getNode(path);
    return node?.live ? (node.getComponent(Label) ?? node.getComponent(RichText))!.text : null;
  }

  /** Joins the team that has announced itself last, as from the chat. */
  async answerRecruit(): Promise<void> {
    const { id, sid } = TeamMrg.ins.recruits.at(-1)!;
    TeamMrg.ins.joinTeam(id, sid);
    await this.hear();
  }

  /** Puts records onto the wire that no client would tell. */
  async tell(records: object[]): Promise<void> {
    const msg = records.map(record => ({ ...record, rid: PlayerMrg.ins.rid }));
    GameClient.ins.send(Command.FbSyncReq, { msg } as never);
    await this.hear();
  }

  /** Asks the server for something without a screen. */
  async request<C extends keyof Requests>(cmd: C, ...body: BodyArguments<C>): Promise<void> {
    GameClient.ins.send(cmd, ...body);
    await this.hear();
  }

  takeErrors(): string[] {
    return this.client.game.takeErrors();
  }

  /** What both should see alike. */
  look() {
    const battle = UIMrg.getPanel('BattlePanel');
    const actors = BattleScene.ins?.actors ?? [];
    const towers = actors.filter(({ type }) => type === ActorType.Card) as CardActor[];
    const result = UIMrg.isShowPanel('BattleResultPanel')
      ? UIMrg.getPanel('BattleResultPanel')!.getData()!
      : null;
    return {
      isOpen: Boolean(battle?.['battle']?.selfOpr),
      isFighting: battle?.isBattle ?? false,
      wave: battle?.round?.round ?? 0,
      hasLeft: !UIMrg.isShowPanel('BattlePanel'),
      won: result?.win ?? null,
      coins: result?.awards.find(([id]) => id === ItemId.Gold)?.[1] ?? 0,
      towers: towers
        .map(({ id, info, entity }) => `${id} ${info.cardId}.${info.battleLevel} ${entity.x},${entity.y}`)
        .sort(),
      kings: actors
        .filter(({ type }) => type === ActorType.Hero)
        .map(({ id, hp }) => `${id} ${hp}`)
        .sort(),
      monsters: actors.filter(({ type, isDie }) => type === ActorType.Monster && !isDie).length,
    };
  }
}
