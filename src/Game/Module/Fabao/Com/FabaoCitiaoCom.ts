import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UIComponent } from '#core/UI/UIComponent';
import { say } from '#core/Utils/say';
import { Color } from '#engine/Math/Color';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { EntryKind, type EntryLine } from './entryLines';

const COLORS: Record<EntryKind, Color> = {
  [EntryKind.Ordinary]: Color.fromHex('#4E4E60'),
  [EntryKind.Special]: Color.fromHex('#D536AC'),
  [EntryKind.Missing]: Color.fromHex('#ff4f00'),
  [EntryKind.None]: Color.fromHex('#4E4E60'),
};

/** What stands before an entry: "flag0" or "flag1". */
const FLAGS: Record<EntryKind, string> = {
  [EntryKind.Ordinary]: 'flag0',
  [EntryKind.Special]: 'flag1',
  [EntryKind.Missing]: 'flag1',
  [EntryKind.None]: '',
};

const WORDS: Partial<Record<EntryKind, string>> = {
  [EntryKind.Missing]: '未获得',
  [EntryKind.None]: '无',
};

/** An entry of a piece of equipment. Tells by `Click` that one that can be locked, or unlocked, was tapped. */
export class FabaoCitiaoCom extends UIComponent {
  data: EntryLine | null = null;

  protected override onInit(): void {
    this.on(TouchType.End, this.onTouchHandler, this);
  }

  setData(line: EntryLine): void {
    const { kind, entry, isLocked, isBetter } = line;
    this.data = line;
    const txtName = this.part(Label, 'txtName');
    txtName.text = entry?.name ?? say(WORDS[kind] ?? '');
    txtName.node.color = COLORS[kind];
    for (const flag of this.node('flags').children) flag.active = flag.name === FLAGS[kind];
    const imgArrow = this.getNode('imgArrow');
    if (imgArrow) imgArrow.active = isBetter;
    const imgLock = this.getComponent(Sprite, 'imgLock');
    if (!imgLock) return;
    this.part(Button).interactable = isLocked !== null;
    imgLock.node.active = isLocked !== null;
    if (isLocked !== null) ResMrg.loadSprite(imgLock, `Atlas/General/${isLocked ? 'lock' : 'unlock'}`, true);
  }

  private onTouchHandler(): void {
    if (!this.getComponent(Button)?.interactable) return;
    SoundMrg.click();
    this.emit(UIEvent.Click, this);
  }
}
