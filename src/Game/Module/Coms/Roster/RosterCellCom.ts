import { UIComponent } from '#core/UI/UIComponent';
import { type SceneTouch, TouchType } from '#engine/Touch/SceneTouch';
import type { RosterFaceCom } from './RosterFaceCom';

/** A place in a roster for a card or pet. */
export abstract class RosterCellCom<Info> extends UIComponent {
  protected face!: RosterFaceCom<Info>;

  protected abstract createFace(): RosterFaceCom<Info>;

  protected override onInit(): void {
    this.face = this.addCom(this.createFace());
  }

  get info(): Info | null {
    return this.face.info;
  }

  /** The index is the place in its part of the roster. */
  setData(info: Info | null, _index: number): void {
    this.face.setInfo(info);
  }

  /** Whether it reacts to touches. */
  protected get isAnswering(): boolean {
    return this.info !== null;
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    if (event.type === TouchType.End && this.isAnswering) super.onTouchEvenHandler(event);
  }
}
