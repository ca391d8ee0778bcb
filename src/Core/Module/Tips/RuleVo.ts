import type { Node } from '#engine/Scene/Node';

/** The rules to show, and the control that was pressed. One record is reused for every call. */
export class RuleVo {
  private static readonly shared = new RuleVo();

  target: Node | null = null;
  title = '';
  tips = '';

  static set(target: Node | null, title: string, tips: string): RuleVo {
    return Object.assign(RuleVo.shared, { target, title, tips });
  }
}
