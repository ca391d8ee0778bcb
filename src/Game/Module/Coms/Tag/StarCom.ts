/*
 * Shows a progress as lit stars out of a total. Setting either number lights the row anew, and the
 * total is simply how many stars stand.
 */
import { UIComponent } from '#core/UI/UIComponent';
import { MathUtils } from '#core/Utils/MathUtils';
import { StarItemCom } from './StarItemCom';

const USUAL_TOTAL = 5;

/** A level out of the highest one, in stars. */
export class StarCom extends UIComponent {
  private readonly stars = this.rows('Item', StarItemCom);
  private _progress = 0;

  protected override onInit(): void {
    this.total = USUAL_TOTAL;
  }

  get total(): number {
    return this.stars.items.length;
  }

  set total(value: number) {
    this.stars.setCount(value);
    this.light();
  }

  get progress(): number {
    return this._progress;
  }

  set progress(value: number) {
    // Bounded by the total of the moment, so a higher total has to be set first: 7 becomes 5 while
    // five stars stand.
    this._progress = MathUtils.clamp(value, 0, this.total);
    this.light();
  }

  private light(): void {
    this.stars.items.forEach((star, index) => {
      // With a progress of 3, the indexes 0 to 2 are lit.
      star.active = index < this._progress;
    });
  }
}
