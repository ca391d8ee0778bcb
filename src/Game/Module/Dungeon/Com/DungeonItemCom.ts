/*
 * Draws one dungeon from the first of its floors. New data, another language and each showing lead
 * to the same refresh, which switches the parts on or off and draws only if there is a floor. The
 * last step of drawing decides whether the dungeon is open, and the button's interactable flag
 * carries that to the touch handler.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import type { SceneTouch } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import { ChapterCfg } from '../../../Config/ChapterCfg';
import type { ChapterData } from '../../../Config/Item/ChapterData';
import { PlayerMrg } from '../../../Manager/PlayerMrg';
import { ItemCom } from '../../Coms/Item/ItemCom';
import { sweepsLeft } from './triesLeft';

/** What is drawn of a dungeon that exists. */
const LOOKS = ['imgIcon', 'txtName', 'ndSweep', 'ndLayout', 'ndLock'];

/** A dungeon in the list, by its floors; without any it is still to come. */
export class DungeonItemCom extends UIComponent {
  private _data: readonly ChapterData[] | null = null;
  private readonly button = this.part(Button);
  private readonly drops = this.rows('ndLayout/Item', ItemCom);

  protected override onLang(): void {
    if (this._data) this.refresh();
  }

  /** Progress and tickets may be others than when it was last seen. */
  protected override onShow(): void {
    this.refresh();
  }

  protected override onTouchEvenHandler(event: SceneTouch): void {
    // A locked or empty entry drops the touch here, before the base class gets it.
    if (this.button.interactable) super.onTouchEvenHandler(event);
  }

  get data(): readonly ChapterData[] | null {
    return this._data;
  }

  setData(floors: readonly ChapterData[] | null): void {
    if (floors === this._data) return;
    this._data = floors;
    this.refresh();
  }

  refresh(): void {
    // Null and an empty list both end up as null, and so as the placeholder alone.
    const first = this._data?.[0] ?? null;
    // This switches on the lock as well; upState hides it again for an open dungeon, so drawing
    // has to come after this loop.
    for (const path of LOOKS) this.node(path).active = first !== null;
    this.node('txtQidai').active = first === null;
    this.button.interactable = first !== null;
    if (first) this.draw(first);
  }

  private draw(first: ChapterData): void {
    const { stage, preview, chapterLimit, langChapterId } = first;
    const limit = ChapterCfg.ins.getData(chapterLimit);
    ResMrg.loadSprite(this.part(Sprite, 'imgIcon'), `Atlas/Dungeon/${stage}`);
    this.part(Label, 'txtName').text = LangCfg.ins.getContent(langChapterId);
    this.part(Label, 'ndLock/txtLock').text = say('通过{chapter}开启', {
      chapter: LangCfg.ins.getContent(limit?.langChapterId ?? 0),
    });
    this.part(Label, 'ndSweep/txtSweepTime').text = say('剩余次数:{n}', { n: sweepsLeft(first) });
    // The preview holds bare item ids while the cells take pairs, so each id gets a count of 0: 5
    // becomes [5, 0].
    this.drops.fill(preview.map(id => [id, 0]));
    // Done after the fill, so that cells it has just added are reached too.
    for (const cell of this.drops.items) cell.enabled = false;
    this.upState();
  }

  /** The chapter that opens it must lie behind the player. */
  private upState(): void {
    // Strictly above: with a limit of 10, chapter 10 still leaves it locked and 11 opens it.
    const isOpen = PlayerMrg.ins.chapter.id > (this._data?.[0].chapterLimit ?? 0);
    this.node('ndLock').active = !isOpen;
    this.button.interactable = isOpen;
    ComUtils.setGray(this.node('imgIcon'), !isOpen);
  }
}
