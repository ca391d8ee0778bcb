import { ClassUtils } from '#core/Utils/ClassUtils';
import type { AbsGuideAction } from './AbsGuideAction';

/** The script of a guide, by its id in the guide table. */
export function createGuide(id: number): AbsGuideAction {
  const type = ClassUtils.getClassByName<new () => AbsGuideAction>(`Guide${id}`)!;
  return new type();
}
