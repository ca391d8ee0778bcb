import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { UIEvent } from '#core/UI/Event/UIEvent';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { Label } from '#engine/Widgets/Label';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ArenaTask, TaskState } from '../../Protocol/Arena';
import { TabsCom } from '../Coms/Button/TabsCom';
import { AbsArenaPopup } from './AbsArenaPopup';
import { ArenaAwardItemCom1 } from './Com/ArenaAwardItemCom1';
import { ArenaAwardItemCom2 } from './Com/ArenaAwardItemCom2';
import { ArenaAwardItemCom3 } from './Com/ArenaAwardItemCom3';
import { tasksOf } from './Vo/ArenaTaskVo';
import { ARENA_TABS } from './Vo/arenaTabs';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaAwardPanel: ArenaAwardPanel;
  }
}

const PAGES = [
  { task: ArenaTask.Token, title: '竞技令奖励', amount: '今日消耗体力：' },
  { task: ArenaTask.Season, title: '赛季挑战奖励', amount: '当前场次：' },
];
const CONTENT = 'root/scrollView/view/content';

/** The arena's tasks: those that bring tokens, with more tokens to buy, and those of the season. */
export class ArenaAwardPanel extends AbsArenaPopup {
  static override readonly RES = new UIViewRes('ArenaAwardView', 'Arena', UILayer.TopLayer);

  private readonly tabs = this.addCom(
    TabsCom.create(this.node('root/layout'), 'ArenaAwardPanel', ARENA_TABS),
  );
  private readonly tokenTasks = this.rows(`${CONTENT}/Item1`, ArenaAwardItemCom1);
  private readonly seasonTasks = this.rows(`${CONTENT}/Item2`, ArenaAwardItemCom2);
  private readonly purchase = this.rows(`${CONTENT}/Item3`, ArenaAwardItemCom3);

  static {
    ClassUtils.register('ArenaAwardPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.addHotRect(this.tabs);
    this.tabs.on(UIEvent.Selected, this.onTabHandler, this);
    // Answers can arrive after the screen was closed.
    GameClient.ins.onNetCmd(Command.ArenaTaskAwardResp, this.onTaskAward, this);
    GameClient.ins.onNetCmd(Command.ArenaBuyTokenResp, this.onBuyToken, this);
  }

  private onTabHandler(): void {
    this.refresh();
    this.scrollToTop();
  }

  private scrollToTop(): void {
    this.part(ScrollView, 'root/scrollView').scrollToTop();
  }

  protected override refresh(): void {
    const state = this.getData();
    const page = PAGES[this.tabs.selected];
    if (!state || !page) return;
    const tasks = tasksOf(state, page.task);
    const isToken = page.task === ArenaTask.Token;
    this.part(Label, 'root/title/txtTitle').text = say(page.title);
    this.part(Label, 'root/time/txtLabel').text = say(page.amount);
    this.part(Label, 'root/time/txtTime').text = String(Math.max(0, ...tasks.map(({ entry }) => entry.c)));
    this.tokenTasks.fill(isToken ? tasks : []);
    this.purchase.fill(isToken ? [state] : []);
    this.seasonTasks.fill(isToken ? [] : tasks);
  }

  private onTaskAward({ id }: Replies[Command.ArenaTaskAwardResp]): void {
    const task = this.getData()?.tasks.find(task => task.id === id);
    if (!task) return;
    task.st = TaskState.Taken;
    this.refresh();
    UIMrg.call('ArenaPanel', 'upTask');
  }

  private onBuyToken({ btc }: Replies[Command.ArenaBuyTokenResp]): void {
    const state = this.getData();
    if (!state) return;
    state.btc = btc;
    this.refresh();
  }
}
