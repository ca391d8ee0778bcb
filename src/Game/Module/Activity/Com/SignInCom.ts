import { ResMrg } from '#core/Manager/ResMrg';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIComponent } from '#core/UI/UIComponent';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Button } from '#engine/Widgets/Button';
import { Label } from '#engine/Widgets/Label';
import { Sprite } from '#engine/Widgets/Sprite';
import type { SignInData } from '../../../Config/Item/SignInData';
import { type SignInfo, SignInMrg } from '../../../Manager/SignInMrg';
import { SIGN_IN_DAYS } from '../../../Protocol/SignIn';
import { watchFilm } from '../../Coms/Button/watchFilm';
import { outlineTexts } from '../../Coms/Shop/StoreItemOutLineColors';
import { SignInItemCom } from './SignInItemCom';

/** The last day closes the ladder with a card as wide as three. */
const LAST_WIDTH = 602;

/** The state of a day. */
enum Stage {
  /** Still to come. */
  Later,
  /** It can be taken. */
  Open,
  /** It can be taken once more, for a video. */
  Again,
  Done,
}

/** A day of the sign-in with its rewards. A tap takes them. */
export class SignInCom extends UIComponent {
  private readonly rewards = this.rows('Background/layout/ItemView', SignInItemCom);
  data!: SignInData;
  private info: SignInfo | null = null;

  protected override onInit(): void {
    this.view.on(TouchType.End, this.onTouchHandler, this);
  }

  protected override onLang(): void {
    if (this.info) this.setState(this.info);
  }

  setData(row: SignInData): void {
    this.data = row;
    if (row.id === SIGN_IN_DAYS) this.view.width = LAST_WIDTH;
  }

  setState(info: SignInfo): void {
    this.info = info;
    const { id, reward, adReward } = this.data;
    const { stage } = this;
    const isToday = id === info.day;
    const isDone = stage === Stage.Done;
    // What was taken last is seen, too.
    this.rewards.fill(isToday && info.status > 0 ? adReward : reward);
    this.part(Label, 'Background/txtLabel').text =
      stage === Stage.Open ? say('领取') : say('第{n}天', { n: id });
    this.node('Background/txtLabel').active = stage !== Stage.Again;
    this.node('Background/take').active = stage === Stage.Open;
    this.node('Background/again').active = stage === Stage.Again;
    this.node('checked').active = isDone;
    this.part(Button).interactable = stage === Stage.Open || stage === Stage.Again;
    this.showCard(this.cardOf(stage, isToday));
    ComUtils.setGray(this.node('Background'), isDone);
  }

  private get stage(): Stage {
    const { day, status } = this.info!;
    const { id } = this.data;
    if (id !== day) return id < day ? Stage.Done : Stage.Later;
    return [Stage.Open, Stage.Again, Stage.Done][status];
  }

  private cardOf(stage: Stage, isToday: boolean): string {
    if (this.data.id === SIGN_IN_DAYS) return 'card_red';
    return isToday || stage === Stage.Done ? 'card_yellow' : 'card_blue';
  }

  private showCard(card: string): void {
    ResMrg.loadSprite(this.part(Sprite, 'Background'), `Atlas/General/${card}`);
    outlineTexts(this.node('Background'), card);
  }

  private onTouchHandler(): void {
    const { stage } = this;
    if (stage !== Stage.Open && stage !== Stage.Again) return;
    SoundMrg.click();
    if (stage === Stage.Open) SignInMrg.ins.signIn(false);
    else watchFilm(this.onVideoEnd, this);
  }

  private onVideoEnd(isWatched: boolean): void {
    if (isWatched) SignInMrg.ins.signIn(true);
  }
}
