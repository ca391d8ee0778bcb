import { ActorType } from '#core/Actor/ActorType';
import { BattleCfg } from '#game/Config/BattleCfg';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { RoleSceneInfo } from '#game/Info/RoleSceneInfo';

const ARCHER = 102;

/** The king's level in a new battle, and the attack that the king would add to a tower. */
export function giftToArcher(): { level: number; atk: number } {
  const role = RoleSceneInfo.create();
  role.buildFromLocal();
  const info = CardBattleInfo.create(BattleCfg.ins.getDataByLevel(ARCHER)!);
  const unit = { type: ActorType.Card, rid: 0, info, attr: info.attr, buildAttr() {}, changeHp() {} };
  return { level: role.level, atk: role.getExtraAttr(unit).atk };
}
