import { StrUtils } from '#core/Utils/StrUtils';
import type { EditBox } from '#engine/Widgets/EditBox';
import { GUILD_NOTICE_WIDTH } from '../../Protocol/Gang';

/** Leaves of a typed notice what a guild can show. */
export function cutNotice(field: EditBox): void {
  field.text = StrUtils.cutString(field.text, GUILD_NOTICE_WIDTH, false);
}
