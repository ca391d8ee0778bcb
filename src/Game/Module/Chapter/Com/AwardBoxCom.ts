/*
 * Shows one wave's box as out of reach, ready or taken. Both flags are worked out anew from
 * PlayerMrg whenever awards change or the box is given another wave.
 */
import { LangCfg } from '#core/Config/LangCfg';
import { InfoEvent } from '#core/Info/InfoEvent';
import { UIComponent } from '#core/UI/UIComponent';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import type { ChapterRoundData } from '../../../Config/Item/ChapterRoundData';
import { PlayerMrg } from '../../../Manager/PlayerMrg';

const WAVE = 200503;

/** The box that a wave leaves behind, to be taken once. */
export class AwardBoxCom extends UIComponent {
  private _isGain = false;
  private _isReceive = false;

  /**
   * The parameter property is assigned only after super returns, so onInit, which reads _data,
   * must not run from the base constructor.
   */
  constructor(
    view: Node,
    private _data: ChapterRoundData,
  ) {
    super(view);
  }

  protected override onInit(): void {
    PlayerMrg.ins.on(InfoEvent.AwardChanged, this.refresh, this);
    this.refresh();
  }

  protected override onLang(): void {
    this.part(Label, 'txtName').text = LangCfg.ins.getContent(WAVE, { n: this._data.round });
  }

  protected override onDestroy(): void {
    // Ends the subscription made in onInit; otherwise PlayerMrg would go on refreshing a destroyed
    // box.
    PlayerMrg.ins.targetOff(this);
    super.onDestroy();
  }

  get data(): ChapterRoundData {
    return this._data;
  }

  set data(wave: ChapterRoundData) {
    this._data = wave;
    this.onLang();
    this.refresh();
  }

  /** The player has reached the wave. */
  get isGain(): boolean {
    return this._isGain;
  }

  get isReceive(): boolean {
    return this._isReceive;
  }

  private refresh(): void {
    const player = PlayerMrg.ins;
    const { id } = this._data;
    // Wave ids are compared as a rising order: with maxRound at id 12, wave 12 is reached and 13
    // is not. A null maxRound means that none is.
    this._isGain = player.maxRound !== null && id <= player.maxRound.id;
    this._isReceive = this._isGain && player.getChapterAwardState(id);
    this.node('Background/off').active = !this._isReceive;
    this.node('Background/on').active = this._isReceive;
    this.node('Background/imgRedDot').active = this._isGain && !this._isReceive;
  }
}
