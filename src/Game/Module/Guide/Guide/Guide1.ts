import { ClassUtils } from '#core/Utils/ClassUtils';
import { BattleUtils } from '../../../Utils/BattleUtils';
import { AbsBattleGuide, cellsAt, levelOf, type Place } from './AbsBattleGuide';

/** Seconds in which the player sees what his touch has done. */
const PAUSE = 0.5;

/** Two cannons that later become one. */
const FIRST_CANNON: readonly Place[] = [
  [5, 3],
  [6, 3],
];
const SECOND_CANNON: readonly Place[] = [
  [2, 1],
  [3, 1],
];

/** The battle level of what two of the dealt cannons become. */
const MERGED = 4;

/** From the home screen into the first battle and through its first waves. The hands are dealt for it. */
export class Guide1 extends AbsBattleGuide {
  protected override readonly steps = [
    this.G1,
    this.G2,
    this.G3,
    this.G4,
    this.G5,
    this.G6,
    this.G7,
    this.G8,
    this.G9,
    this.G10,
    this.G11,
    this.G12,
    this.G13,
    this.G14,
    this.G15,
    this.G4,
    this.G17,
  ];

  private delay = PAUSE;

  static {
    ClassUtils.register('Guide1', this);
  }

  private G1(): void {
    this.delay = PAUSE;
    this.staging.location = this.fromBottom(200);
    this.lead('ChapterPanel', panel => panel.getBattleButton().node, 'BattlePanel');
  }

  private G2(dt: number): void {
    this.setTarget(null);
    this.delay -= dt;
    if (this.delay <= 0) this.next();
  }

  /** The road, along which heroes are of use. */
  private G3(): void {
    const { battle } = this;
    if (!battle || !this.isWaiting) return;
    battle.canBarMerge = false;
    this.speakOfRoad(battle);
  }

  private G4(): void {
    this.place(FIRST_CANNON);
  }

  private G5(): void {
    this.place([[3, 2]]);
  }

  private G6(): void {
    this.place([[4, 0]]);
  }

  private G7(): void {
    this.pointAt('BattlePanel', battle => {
      battle.guideFrame.active = false;
      return battle.getSummonBtn();
    });
  }

  private G8(): void {
    this.place([[0, 4]]);
  }

  private G9(): void {
    this.place(SECOND_CANNON);
  }

  private G10(): void {
    this.place([[1, 6]]);
  }

  private G11(): void {
    this.delay = PAUSE;
    this.pointAt('BattlePanel', battle => {
      battle.guideFrame.active = false;
      return battle.getBattleBtn();
    });
  }

  /** The first wave is the player's to watch, with every button that there is then. */
  private G12(dt: number): void {
    const isOver = (this.battle?.round?.round ?? 1) > 1;
    this.staging.hide = !isOver;
    this.setTarget(null);
    if (isOver) this.delay -= dt;
    if (this.delay <= 0) this.next();
  }

  private G13(): void {
    const { battle } = this;
    if (battle && this.isWaiting) this.speak(battle);
  }

  private G14(): void {
    const { battle } = this;
    if (!battle) return;
    if (battle.selfItem.some(item => levelOf(item) >= MERGED)) {
      this.next();
      return;
    }
    if (!this.isWaiting) return;
    const [item, twin] = battle.selfItem.filter(place => levelOf(place) === MERGED - 1);
    if (!twin) {
      this.onLost();
      return;
    }
    battle.canBarMerge = true;
    this.allow(battle, []);
    this.staging.to = twin;
    this.staging.location = this.fromBottom(400);
    this.setTarget(item.view);
  }

  /** Towers on the board can be merged, too. */
  private G15(): void {
    const { battle } = this;
    if (!battle) return;
    if (levelOf(cellsAt(battle, SECOND_CANNON)[0]) > 1) {
      this.next();
      return;
    }
    if (!this.isWaiting || battle.isBattle) return;
    const [cannon, twin] = [FIRST_CANNON, SECOND_CANNON].map(places => cellsAt(battle, places)[0].tower);
    if (!cannon || cannon.info.id !== twin?.info.id) {
      this.onLost();
      return;
    }
    battle.canBarMerge = false;
    this.allow(battle, [...FIRST_CANNON, ...SECOND_CANNON]);
    this.leadTo(battle, SECOND_CANNON);
    // The node is as large as its model; the hole is to show the two cells.
    const { entity } = cannon;
    this.staging.augmentWidth = 2 * BattleUtils.ColSpace - entity.width;
    this.staging.augmentHeight = BattleUtils.RowSpace - entity.height;
    this.setTarget(entity);
  }

  private G17(): void {
    const { battle } = this;
    if (!battle || !this.isWaiting) return;
    this.release(battle);
    this.speak(battle);
  }
}
