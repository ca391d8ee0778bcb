/*
 * Adds the two answers to an applicant's row. Both go through the same GangMrg call and differ
 * only in the flag.
 */
import { GangMrg } from '../../../../Manager/GangMrg';
import type { GangApplicant } from '../../../../Protocol/Gang';
import { AbsGangPersonCom } from './AbsGangPersonCom';

/** Somebody who would like to come in, with the answers. */
export class GangApprovalItemCom extends AbsGangPersonCom<GangApplicant> {
  protected override onInit(): void {
    this.onClick('btnRefuse', this.onTouchRefuseHandler);
    this.onClick('btnAgree', this.onTouchAgreeHandler);
  }

  private onTouchRefuseHandler(): void {
    // The call takes a list of ids, so a single applicant is wrapped in one.
    GangMrg.ins.approve([this.data.rid], false);
  }

  private onTouchAgreeHandler(): void {
    GangMrg.ins.approve([this.data.rid], true);
  }
}
