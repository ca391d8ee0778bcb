/*
 * Fills one seat per slot of CardMrg and moves the occupied ones into a formation that depends on
 * their number. It redraws on show and on each CardStateChange.
 */
import { UIComponent } from '#core/UI/UIComponent';
import type { Vec2 } from '#engine/Math/Vec2';
import { CardMrg } from '../../../Manager/CardMrg';
import { MrgEvent } from '../../../Manager/Event/MrgEvent';
import { StageActorCom } from './StageActorCom';

const MIDDLE = { x: 0, y: 0 };
const FRONT = { x: 0, y: -30 };
const BACK = { x: 0, y: 45 };
const SIDES = [
  { x: -70, y: 0 },
  { x: 70, y: 0 },
];
const PAIR = [
  { x: -50, y: 0 },
  { x: 50, y: 0 },
];
/** Where none to four heroes stand. More of them keep the places of the view. */
const PLACES: readonly Vec2[][] = [[], [MIDDLE], PAIR, [FRONT, ...SIDES], [FRONT, ...SIDES, BACK]];

/** The line-up as a company of living figures. */
export class StageCom extends UIComponent {
  private readonly seats = CardMrg.ins.slots.map((_, index) =>
    this.addCom(StageActorCom.create(this.node(`scene/actor${index}`))),
  );

  protected override onInit(): void {
    this.follow(CardMrg.ins, MrgEvent.CardStateChange, this.refresh);
  }

  protected override onShow(): void {
    this.refresh();
  }

  private refresh(): void {
    const { slots } = CardMrg.ins;
    for (const [index, seat] of this.seats.entries()) seat.setData(slots[index].card);
    const taken = this.seats.filter((_, index) => slots[index].card);
    // Places go to the occupied seats in slot order, so gaps close up: with cards in slots 0 and 3
    // alone, seat 0 moves to x -50 and seat 3 to x 50. Empty seats are not moved.
    for (const [index, { x, y }] of (PLACES[taken.length] ?? []).entries())
      taken[index].view.setPosition(x, y);
  }
}
