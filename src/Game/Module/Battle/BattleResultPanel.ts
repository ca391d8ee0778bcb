import { LangCfg } from '#core/Config/LangCfg';
import { HeldPictures } from '#core/Manager/HeldPictures';
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UIMrg } from '#core/Manager/UIMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPanel } from '#core/UI/UIPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ComUtils } from '#core/Utils/ComUtils';
import { say } from '#core/Utils/say';
import { stopTweens, tween } from '#engine/Motion/Tween';
import type { Node } from '#engine/Scene/Node';
import { Label } from '#engine/Widgets/Label';
import { Layout } from '#engine/Widgets/Layout';
import { leaveBattle } from '../../Manager/leaveBattle';
import { PlayerMrg } from '../../Manager/PlayerMrg';
import { PrivilegeMrg } from '../../Manager/PrivilegeMrg';
import { SceneMrg } from '../../Manager/SceneMrg';
import { ItemContainer } from '../Coms/Item/ItemContainer';
import type { BattleResultVo } from './Vo/BattleResultVo';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    BattleResultPanel: BattleResultPanel;
  }
}

enum Text {
  Claim = 201601,
  ClaimDouble = 201602,
}

const FILL_DELAY = 0.2;
const RISE_TIME = 0.2;
/** Seconds between two rewards. */
const STEP_TIME = 0.1;
/** Rewards that the screen makes room for in a row. */
const ROW = 4;
/** Where the buttons begin to rise. */
const CLAIM_START = -120;
const EXIT_START = -100;

/** How the battle has ended, and what it has brought. It leads back to where the battle was entered. */
export class BattleResultPanel extends UIPanel<BattleResultVo> {
  static override readonly RES = new UIViewRes('BattleResultView', 'Battle', UILayer.TopLayer1);

  private readonly container = this.addCom(
    ItemContainer.create(this.node('root/layout/container'), STEP_TIME),
  );
  private readonly btnVideoAd = this.node('root/bottom/btnVideoAd');
  private readonly btnReceive = this.node('root/bottom/btnReceive');
  private readonly btnExit = this.node('root/bottom/btnExit');
  /** The pictures of the home screen were not needed for a whole battle. */
  private readonly home = new HeldPictures();

  static {
    ClassUtils.register('BattleResultPanel', this);
  }

  protected override onInit(): void {
    this.part(Label, 'root/bottom/txtTiips').text = '';
    this.onClick('root/bottom/btnVideoAd', this.onDouble);
    this.onClick('root/bottom/btnReceive', this.leave);
    this.onClick('root/bottom/btnExit', this.leave);
  }

  protected override onLang(): void {
    const claim = this.part(Label, 'root/bottom/btnReceive/Background/txtLabel');
    const double = this.part(Label, 'root/bottom/btnVideoAd/Background/New Layout/txtLabel');
    claim.text = LangCfg.ins.getContent(Text.Claim);
    double.text = LangCfg.ins.getContent(Text.ClaimDouble);
  }

  protected override onShow(): void {
    const { win, awards, ap } = this.getData()!;
    ComUtils.setGray(this.node('mask'), !win);
    this.node('root/layout/New Node/imgWin').active = win;
    this.node('root/layout/New Node/imgFail').active = !win;
    this.node('root/bottom/txtTiips').active = false;
    this.showPoints('apWin', win ? say('竞技积分 +{n}', { n: ap }) : '', ap);
    this.showPoints('apLose', win ? '' : say('竞技积分 {n}', { n: ap }), ap);
    for (const button of [this.btnVideoAd, this.btnReceive]) hide(button, CLAIM_START);
    hide(this.btnExit, EXIT_START);
    const rows = Math.max(1, Math.ceil(awards.length / ROW));
    this.container.view.height = rows * this.container.ItemNode.height;
    this.updateLayouts();
    if (win) SoundMrg.battleWin();
    else SoundMrg.battleFail();
    this.delayCall(FILL_DELAY, this.fill);
    for (const panel of [UIMrg.getPanel('MainPanel'), UIMrg.getPanel('ChapterPanel')])
      if (panel) this.home.holdView(panel.view);
  }

  private showPoints(name: string, text: string, ap: number): void {
    const label = this.part(Label, `root/layout/New Node/${name}`);
    label.text = text;
    label.node.active = text !== '' && ap !== 0;
  }

  private fill(): void {
    if (!this.isShow) return;
    const { awards, data } = this.getData()!;
    this.container.setData(awards);
    if (awards.length === 0) {
      raise(this.btnExit);
    } else {
      const isDouble = PrivilegeMrg.ins.isFbDoubleReward(data);
      raise(isDouble ? this.btnVideoAd : this.btnReceive, STEP_TIME * awards.length);
    }
    this.updateLayouts();
  }

  private updateLayouts(): void {
    for (const path of ['root/layout', 'root']) this.part(Layout, path).updateLayout();
  }

  private onDouble(): void {
    const { data, win } = this.getData()!;
    SceneMrg.ins.fbAward(data.id, win);
    this.leave();
  }

  private leave(): void {
    UIMrg.close(this);
  }

  protected override onClose(): void {
    const { data, win } = this.getData()!;
    this.removeDelayCall(this.fill);
    this.container.removeComs();
    leaveBattle(data.type);
    this.home.release();
    if (!win) PlayerMrg.ins.checkShowStrongerPanel();
  }
}

function hide(button: Node, y: number): void {
  stopTweens(button);
  button.active = false;
  button.opacity = 0;
  button.y = y;
}

function raise(button: Node, delay = 0): void {
  button.active = true;
  tween(button).delay(delay).to(RISE_TIME, { opacity: 255, y: 0 }).start();
}
