import type { Vec2 } from '#engine/Math/Vec2';
import type { GangMemberItemCom } from '../Members/Com/GangMemberItemCom';

/** The member's row that was touched, and where on the screen. */
export class GangMemberMenuVo {
  constructor(
    readonly com: GangMemberItemCom,
    readonly location: Vec2,
  ) {}
}
