import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { Toggle } from '#engine/Widgets/Toggle';

const READY = new Color(0, 255, 0);
const RIVAL = new Color(255, 0, 0);
/** Who plays on the player's side. */
const FRIEND = '友方';

/** The head of a player beside the board, with a flag once the player is ready. */
export class ReadyFlagCom extends UIComponent {
  static readonly ReadyEvent = 'EVT_READY';

  private readonly state = this.part(Toggle, 'ready/state');

  protected override onInit(): void {
    // Only the side's own button makes it ready.
    this.state.interactable = false;
    this.isReady = false;
  }

  get isReady(): boolean {
    return this.state.checked;
  }

  set isReady(value: boolean) {
    const isNew = value !== this.state.checked;
    if (isNew) this.state.checked = value;
    const label = this.part(Label, 'ready/state/txtReady');
    label.text = say(value ? '准备好' : '未准备');
    label.node.color = value ? READY : Color.WHITE;
    if (isNew && value) this.emit(ReadyFlagCom.ReadyEvent);
  }

  setIcon(path: string): void {
    ResMrg.loadSprite(this.part(Sprite, 'imgicon'), path);
  }

  setName(name: string): void {
    const label = this.part(Label, 'txtName');
    label.text = name;
    label.node.color = name === FRIEND ? Color.WHITE : RIVAL;
  }

  /** Shows that the player has lost the connection. */
  leave(): void {
    this.isReady = false;
    this.part(Label, 'ready/state/txtReady').text = say('离线');
  }
}
