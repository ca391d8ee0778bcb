import { say } from '#core/Utils/say';
import { TaskKind } from '../../../Config/Ids/TaskKind';
import { type TaskInfo, TaskState } from '../../../Info/TaskInfo';
import { TaskMrg } from '../../../Manager/TaskMrg';
import { ClaimCom, ClaimState } from '../Button/ClaimCom';
import { AbsGoalCom } from './AbsGoalCom';

/** A task with the way to where it is done, and with its reward once it is done. */
export abstract class AbsTaskCom extends AbsGoalCom<TaskInfo> {
  private readonly btnGo = this.addCom(
    ClaimCom.create(this.node('btnGo'), () => void TaskMrg.ins.goByType(this.info)),
  );
  private readonly btnReceive = this.addCom(
    ClaimCom.create(this.node('btnReceive'), () => TaskMrg.ins.giveTaskAward(this.info.id)),
  );

  protected override showState({ status, taskType }: TaskInfo): void {
    const isRunning = status === TaskState.Accept;
    this.btnGo.active = isRunning;
    this.btnReceive.active = !isRunning;
    // Logging in is all that this task needs.
    this.btnGo.setState(taskType === TaskKind.Login ? ClaimState.Locked : ClaimState.Open);
    if (status === TaskState.Finish) this.btnReceive.setState(ClaimState.Done, say('已领取'));
    else this.btnReceive.setState(ClaimState.Open, say('领取'));
  }
}
