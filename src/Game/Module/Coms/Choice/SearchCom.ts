import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import { EditBox } from '#engine/Widgets/EditBox';

/** A field in which the player types what to look for, and the button that looks. */
export class SearchCom extends UIComponent {
  private readonly field = this.part(EditBox, 'txtEditBox');

  constructor(
    view: Node,
    private readonly search: () => void,
  ) {
    super(view);
  }

  protected override onInit(): void {
    this.onClick('btnFind', this.search);
    this.field.node.on(EditBox.Return, this.onReturn, this);
    this.empty();
  }

  get text(): string {
    return this.field.text;
  }

  empty(): void {
    this.field.text = '';
  }

  private onReturn(): void {
    SoundMrg.click();
    this.search();
  }
}
