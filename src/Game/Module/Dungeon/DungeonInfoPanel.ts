/*
 * Shows a dungeon to fight on in or to sweep. Opening the panel sets the floors and the strip and
 * then draws the rest; a change of the dungeon's progress draws it again from the same floors. Two
 * floors matter: the current one gives the name, the texts and the battle, the last cleared one
 * the rewards and the target of a sweep. Both are looked up at each use instead of being kept.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { ResMrg } from '#core/Manager/ResMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { RuleTips } from '#core/Module/Tips/RuleTips';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { RichText } from '#engine/Widgets/RichText';
import { Sprite } from '#engine/Widgets/Sprite';
import type { ChapterData } from '../../Config/Item/ChapterData';
import { ItemCfg } from '../../Config/ItemCfg';
import { ChapterCorrectionMrg } from '../../Manager/ChapterCorrectionMrg';
import { MrgEvent } from '../../Manager/Event/MrgEvent';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { SceneMrg } from '../../Manager/SceneMrg';
import { PropertyCom } from '../Coms/Currency/PropertyCom';
import { ItemCom } from '../Coms/Item/ItemCom';
import { TagLabelCom } from '../Coms/Tag/TagLabelCom';
import { DungeonProgressCom } from './Com/DungeonProgressCom';
import { hasBattlesLeft, sweepsLeft, ticketOf } from './Com/triesLeft';

/**
 * Ties the panel's name to its class for the type checker only; at run time the static block of
 * the class registers it.
 */
declare module '#core/Manager/UIMrg' {
  interface Panels {
    DungeonInfoPanel: DungeonInfoPanel;
  }
}

const NO_SWEEPS_LEFT = 1016;
const CONTENT = 'scrollView/view/content';

/**
 * One dungeon, by its floors: the next one to fight on, and the highest behind the player, which can be swept. Without
 * data it shows the dungeon that was seen last.
 */
export class DungeonInfoPanel extends UIPanel<readonly ChapterData[]> {
  static override readonly RES = new UIViewRes('DungeonInfoView', 'Dungeon', UILayer.PopLayer);

  private floors: readonly ChapterData[] = [];

  private readonly progress = this.addCom(DungeonProgressCom.create(this.node('dibantu/scrollView')));
  private readonly tags = this.addCom(TagLabelCom.create(this.node(`${CONTENT}/hero/tgas/view/content`)));
  private readonly awards = this.rows(`${CONTENT}/awards/ndLayout/Item`, ItemCom);
  private readonly sweepAwards = this.rows(`${CONTENT}/awards/ndLayout1/Item`, ItemCom);
  private readonly btnSweep = this.part(Button, 'layout/btnSweep');

  static {
    // Runs as soon as the class is loaded, under the same name as in Panels.
    ClassUtils.register('DungeonInfoPanel', this);
  }

  protected override onInit(): void {
    this.addCom(PropertyCom.create(this.node('property'), this));
    this.onClick(`${CONTENT}/feature/feature/btnDetails`, this.onTouchDetailsHandler);
    this.onClick('layout/btnSweep', this.onTouchSweepHandler);
    this.onClick('layout/btnBattle', this.onTouchBattleHandler);
    this.onClick('bottom/btnExit', this.onTouchExitHandler);
    this.follow(PlayerMrg.ins, MrgEvent.DungeonChange, this.onDungeonChangeHandler);
  }

  protected override onShow(): void {
    // Kept between showings, so that opening without data finds the floors of the last time.
    // Before any data has come, the list is empty.
    this.floors = this.getData() ?? this.floors;
    // Comes before the drawing, because setPart needs the markers that are built here. If the
    // floors are the same array as before, the markers stay.
    this.progress.setData(this.floors);
    this.onDungeonChangeHandler();
  }

  private onDungeonChangeHandler(): void {
    const chapter = this.getCurChapter();
    // If no floor has the player's part, as with an empty list, what was drawn before stays as it
    // is.
    if (chapter) this.refresh(chapter);
  }

  private get type(): number {
    // The first floor speaks for all of them; without floors the type is 0.
    return this.floors[0]?.type ?? 0;
  }

  /** The next floor to fight on. */
  private getCurChapter(): ChapterData | null {
    // Found by the floor's part, whereas the last cleared one is found by its id.
    const part = PlayerMrg.ins.getDungeonPart(this.type);
    return this.floors.find(floor => floor.part === part) ?? null;
  }

  /** The highest floor that was cleared. */
  private getlastChapter(): ChapterData | null {
    const pass = PlayerMrg.ins.getDungeonPass(this.type);
    // Null as long as the player's pass matches no floor of this dungeon; callers take that as
    // nothing to sweep.
    return this.floors.find(({ id }) => id === pass) ?? null;
  }

  private refresh(chapter: ChapterData): void {
    // Comes from the same array as the current floor, so the two can be compared by identity
    // below.
    const last = this.getlastChapter();
    const texts = ChapterCorrectionMrg.ins;
    SceneMrg.ins.prepare(chapter);
    this.progress.setPart(chapter.part);
    ResMrg.loadSprite(this.part(Sprite, 'dibantu/imgIcon'), `Texture/Stage/${chapter.stage}`);
    this.part(Label, 'dibantu/txtName').text = chapter.name;
    this.part(RichText, `${CONTENT}/feature/txtDesc`).text = `<b>${texts.getFeature(chapter)}</b>`;
    this.tags.setTags(texts.getTag(chapter));
    // The last floor can be won again, for what it is swept for.
    this.awards.fill(chapter === last ? chapter.reward1 : chapter.reward);
    this.node(`${CONTENT}/awards/award1`).active = last !== null;
    this.node(`${CONTENT}/awards/ndLayout1`).active = last !== null;
    // Filled with nothing if no floor is cleared, so that no rewards remain from a dungeon seen
    // earlier.
    this.sweepAwards.fill(last?.reward1 ?? []);
    this.upSweep(chapter, last);
    // Grey only if the day's battles are limited, all fought and without a price for more: 3 of 3
    // with an empty timesCost.
    ComUtils.setGray(this.node('layout/btnBattle'), !hasBattlesLeft(chapter));
  }

  // Sweeps

  private upSweep(chapter: ChapterData, last: ChapterData | null): void {
    // Free sweeps and tickets together: 2 a day, 2 used and 3 tickets leave 3.
    const left = sweepsLeft(chapter);
    // Tickets alone are not enough, as there must be a cleared floor to sweep.
    const isPossible = last !== null && left > 0;
    ResMrg.loadSprite(
      this.part(Sprite, 'layout/btnSweep/sweepItemIcon'),
      ItemCfg.ins.getIconById(ticketOf(chapter)),
    );
    this.part(RichText, 'layout/btnSweep/txtTime').text = say('<b>剩余次数:<color=#438514>{n}</c>次</b>', {
      n: left,
    });
    // The tap handler reads this flag again, so it has to be set whenever the counts are drawn.
    this.btnSweep.interactable = isPossible;
    ComUtils.setGray(this.btnSweep.node, !isPossible);
  }

  private onTouchSweepHandler(): void {
    const last = this.getlastChapter();
    // Past this line a cleared floor is certain, and its id is what the request carries.
    if (!last || !this.btnSweep.interactable) return;
    // The price in power is checked first: with 6 of the 10 needed, the panel for buying opens and
    // no request is sent. Exactly 10 is enough.
    if (PlayerMrg.ins.power < last.vit) UIMrg.show('BuyVitPanel');
    else if (sweepsLeft(last) > 0) GameClient.ins.send(Command.FbSweepReq, { sid: last.id });
    else GeneralTips.show(LangCfg.ins.getContent(NO_SWEEPS_LEFT));
  }

  // Other ways

  private onTouchBattleHandler(): void {
    const chapter = this.getCurChapter();
    // Looked up at the tap, so the battle is on the floor that is current then; without one the
    // tap does nothing.
    if (chapter) SceneMrg.ins.enterScene(chapter.id);
  }

  private onTouchDetailsHandler(): void {
    const chapter = this.getCurChapter();
    if (!chapter) return;
    const texts = ChapterCorrectionMrg.ins;
    const button = this.node(`${CONTENT}/feature/feature/btnDetails`);
    // The button is passed along with the title and the tips of the current floor.
    RuleTips.show(button, texts.getTitle(chapter), texts.getTips(chapter));
  }

  private onTouchExitHandler(): void {
    UIMrg.show('DungeonsPanel');
  }
}
