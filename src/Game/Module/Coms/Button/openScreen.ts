import { type DataOf, type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { stillBuilt } from './stillBuilt';

/** Opens a feature's screen, or says by the feature's name that it is still to come; returns whether it is there. */
export function openScreen<Name extends PanelName>(
  screen: Name,
  feature: string,
  data: DataOf<Name> | null = null,
): boolean {
  const exists = ClassUtils.getClassByName(screen) !== null;
  if (exists) UIMrg.show(screen, data);
  else GeneralTips.show(stillBuilt(feature));
  return exists;
}
