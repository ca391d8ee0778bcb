import { PieceType } from '#game/Config/Ids/PieceType';
import type { SoulCardData } from '#game/Config/Item/SoulCardData';
import type { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { BattleScene } from '#game/Scene/BattleScene';
import { centreOf } from '#game/Utils/centreOf';
import { type Area, Beginner, distanceToWay, leastBy } from '#kit/battle/Beginner';
import { battleBonus } from '../../../../resources/Tables/generate/battleCurves';

/** The value of one per cent more of a hero's attribute. Attributes that are left out have none. */
const WORTH: Readonly<Record<string, number>> = { incDmg: 1, crit: 0.6, critDmg: 0.15 };
/** The share of hit points below which the king needs help before the heroes do. */
const DANGER = 0.6;

/** Builds where a hero reaches the longest part of the monsters' way, and takes the most useful soul card. */
export class Thoughtful extends Beginner {
  protected override chooseArea(areas: readonly Area[], item: CardBattleInfo): Area {
    if (item.type === PieceType.Land) return super.chooseArea(areas, item);
    const beside = areas.filter(area => !isOnWay(area));
    if (beside.length === 0) return areas[0];
    // Sunflowers need no monsters in reach.
    const valueOf =
      item.type === PieceType.Fighter ? (area: Area) => wayWithin(area, item.attackDist) : distanceToWay;
    return leastBy(beside, area => -valueOf(area));
  }

  protected override chooseCard(cards: readonly SoulCardData[]): number {
    const shares = this.shares();
    const { hp, hpMax } = this.battle.getSelfHero()!;
    const worthOf = ({ cardId, script, param: [amount] }: SoulCardData) =>
      cardId === 0
        ? worthForKing(script, amount, hp / hpMax)
        : amount * (WORTH[script] ?? 0) * (shares.get(cardId) ?? 0);
    return cards.indexOf(leastBy(cards, card => -worthOf(card)));
  }

  /** The approximate share of each hero in the strength of all towers on the board. */
  private shares(): ReadonlyMap<number, number> {
    const towers = BattleScene.ins!.getMyTowers().map(({ info }) => info as CardBattleInfo);
    const strengthOf = ({ battleLevel }: CardBattleInfo) => 100 + battleBonus(battleLevel);
    const all = towers.reduce((sum, info) => sum + strengthOf(info), 0);
    const shares = new Map<number, number>();
    for (const info of towers) {
      shares.set(info.cardId, (shares.get(info.cardId) ?? 0) + strengthOf(info) / all);
    }
    return shares;
  }
}

function worthForKing(script: string, amount: number, left: number): number {
  const isInDanger = left < DANGER;
  switch (script) {
    case 'incHpPer':
      return Math.min(amount, 100 * (1 - left)) * (isInDanger ? 1.5 : 0.5);
    case 'hpPer':
    case 'decDmg':
      return amount * (isInDanger ? 0.6 : 0.3);
    default:
      return 0;
  }
}

function isOnWay(area: Area): boolean {
  return BattleScene.ins!.paths.some(({ path }) =>
    path.some(cell => area.some(({ objId }) => objId === cell.objId)),
  );
}

/** Cells of the monsters' ways that a hero reaches from there. */
function wayWithin(area: Area, reach: number): number {
  const { x, y } = centreOf(area);
  const way = BattleScene.ins!.paths.flatMap(({ path }) => path);
  return way.filter(cell => Math.hypot(cell.x - x, cell.y - y) <= reach).length;
}
