import { UIMrg } from '#core/Manager/UIMrg';
import { Command } from '#core/Net/Command';
import { GameClient } from '#core/Net/GameClient';
import type { Replies } from '#core/Net/Protocol';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { ScrollView } from '#engine/Widgets/ScrollView';
import { ArenaCfg } from '../../Config/ArenaCfg';
import { RulesCom } from '../Coms/Button/RulesCom';
import { AbsArenaPopup } from './AbsArenaPopup';
import { ArenaStageItemCom, GradeState } from './Com/ArenaStageItemCom';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ArenaStagePanel: ArenaStagePanel;
  }
}

const RULES = ['1.首次提升到新的段位时，可以领取奖励。', '2.段位奖励不随赛季重置。'];

/** All grades from the lowest, at the foot, up, with the award that waits at each of them. */
export class ArenaStagePanel extends AbsArenaPopup {
  static override readonly RES = new UIViewRes('ArenaStageView', 'Arena', UILayer.TopLayer);

  private readonly grades = this.rows('root/scrollView/view/content/Item', ArenaStageItemCom);

  static {
    ClassUtils.register('ArenaStagePanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    this.addCom(RulesCom.create(this.node('root/title/btnRule'), '奖励说明', RULES));
    this.grades.fill([...ArenaCfg.ins.list].reverse());
    // An award can arrive after the screen was closed.
    GameClient.ins.onNetCmd(Command.ArenaGradeAwardResp, this.onGradeAward, this);
  }

  protected override refresh(): void {
    const { ap } = this.getData()!;
    for (const row of this.grades.items) row.setAp(ap);
    this.showStates();
  }

  protected override onShow(): void {
    super.onShow();
    this.part(ScrollView, 'root/scrollView').scrollToBottom();
  }

  private showStates(): void {
    const { gac, gaw } = this.getData()!;
    for (const row of this.grades.items) {
      const { grade } = row.data;
      if (gaw.includes(grade)) row.setState(GradeState.Taken);
      else row.setState(gac.includes(grade) ? GradeState.Reached : GradeState.Ahead);
    }
  }

  private onGradeAward({ gaw }: Replies[Command.ArenaGradeAwardResp]): void {
    const state = this.getData();
    if (!state) return;
    state.gaw = gaw;
    this.showStates();
    UIMrg.call('ArenaPanel', 'upAwardState');
  }
}
