import { UIComponent } from '#core/UI/UIComponent';
import { ExpoActor } from '../../../../Actor/ExpoActor';

/** A figure that lives on its view's place. */
export class ExpoCom extends UIComponent {
  private readonly actor = ExpoActor.create();

  protected override onInit(): void {
    this.actor.stand();
    this.view.addChild(this.actor.entity);
  }

  protected override onUpdate(dt: number): void {
    if (this.active) this.actor.update(dt);
  }

  protected override onDestroy(): void {
    this.actor.destroy();
    super.onDestroy();
  }

  /** Shows a model of the skins; with none the place is empty. */
  setModel(name: string | null): void {
    this.active = name !== null;
    if (name) this.actor.setModel(name);
  }
}
