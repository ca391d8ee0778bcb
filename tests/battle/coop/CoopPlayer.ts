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
import type { TestClient } from '#kit/TestClient';
import { giveOrder } from '#kit/visit/giveOrder';
import { tap } from '#kit/visit/tap';
import { LateLine } from './LateLine';

const COOP = 2001;

export type CoopView = ReturnType<CoopPlayer['look']>;

interface Sleeper {
  until: number;
  wake(): void;
}

/**
 * One of two players in a co-op battle, each in a process of its own. They take turns, and each receives all messages
 * before its next turn, so that the tests run the same way even on a busy machine.
 */
export class CoopPlayer {
  private sleepers: Sleeper[] = [];

  constructor(
    private readonly client: TestClient,
    private readonly line = new LateLine(),
  ) {
    line.start();
  }

  /** Delays all messages from now on, by a random time in this range of milliseconds. */
  setDelay(least: number, most: number, seed: number): void {
    this.line.setDelay(least, most, seed);
  }

  /** Everything that an account needs before its first co-op battle. */
  async prepare(): Promise<number> {
    openBattles();
    // Marks the offers after the first defeats as seen, since they would replace the co-op screen.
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

  /** Players with a free slot cannot join a team. */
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

  /** Resets everything that could influence the next battle. */
  private beginAnew(): void {
    this.client.game.random = seededRandom(1);
  }

  async startBattle(): Promise<void> {
    TeamMrg.ins.startBattle();
    await this.hear();
  }

  /** From now on, the player plays automatically. */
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
    // The player stops on other screens.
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

  /** The player returns after a number of seconds in another app. */
  comeBack(seconds: number): void {
    this.client.game.now += 1000 * seconds;
  }

  /** Loses the connection, and waits until it is restored. */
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
    // Otherwise the automatic player could continue in the next battle.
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

  /** Presses something on a panel when it is complete and still, and waits for the answers. */
  async press(panel: PanelName, path: string): Promise<void> {
    await this.client.until(() => UIMrg.isShowPanel(panel), panel);
    this.client.game.run(0.5);
    await this.hear();
    tap(UIMrg.getPanel(panel)!.getNode(path)!);
    await this.hear();
  }

  /** A text on a panel; null while it is hidden. */
  read(panel: PanelName, path: string): string | null {
    const node = UIMrg.getPanel(panel)?.getNode(path);
    return node?.live ? (node.getComponent(Label) ?? node.getComponent(RichText))!.text : null;
  }

  /** Joins the team in the latest notice, like from the chat. */
  async answerRecruit(): Promise<void> {
    const { id, sid } = TeamMrg.ins.recruits.at(-1)!;
    TeamMrg.ins.joinTeam(id, sid);
    await this.hear();
  }

  /** Sends records that no real client would send. */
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

  /** The state that both players should see. */
  look() {
    const battle = UIMrg.getPanel('BattlePanel');
    const actors = BattleScene.ins?.actors ?? [];
    const towers = actors.filter(({ type }) => type === ActorType.Card) as CardActor[];
    const result = UIMrg.isShowPanel('BattleResultPanel')
      ? UIMrg.getPanel('BattleResultPanel')!.getData()!
      : null;
    return {
      isOpen: Boolean(battle?.battle?.selfOpr),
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
