import { CardActor } from '#game/Actor/CardActor';
import { BattleCfg } from '#game/Config/BattleCfg';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import { SoulCardCfg } from '#game/Config/SoulCardCfg';
import { CardBattleInfo } from '#game/Info/CardBattleInfo';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { RoleMrg } from '#game/Manager/RoleMrg';
import { BattleResultVo } from '#game/Module/Battle/Vo/BattleResultVo';
import { BattleVoType } from '#game/Module/Battle/Vo/BattleVo';
import { BuyMoneyVo } from '#game/Module/Battle/Vo/BuyMoneyVo';
import { PauseOrExitVo } from '#game/Module/Battle/Vo/PauseOrExitVo';
import { ReviveVo } from '#game/Module/Battle/Vo/ReviveVo';
import { SoulCardVo } from '#game/Module/Battle/Vo/SoulCardVo';
import type { Samples } from '../samples';

const nobody = () => {};

function tower(cardId: number, level: number): CardActor {
  const info = CardBattleInfo.create(BattleCfg.ins.getDataByLevel(cardId, level)!);
  return CardActor.create(PlayerMrg.ins.rid, info);
}

const chapter = (id: number) => ChapterCfg.ins.getData(id)!;

const soulCards = (...ids: number[]) =>
  new SoulCardVo(
    ids.map(id => SoulCardCfg.ins.getData(id)!),
    nobody,
    null,
  );

export default {
  BattlePanel: {
    data: () => {
      RoleMrg.ins.start(chapter(1));
      return { type: BattleVoType.New, data: chapter(1) };
    },
  },
  BattleResultPanel: {
    data: () =>
      new BattleResultVo(
        true,
        chapter(1),
        [
          [1, 1200],
          [2, 20],
          [7, 3],
        ],
        0,
      ),
  },
  'BattleResultPanel:doubled': {
    orders: ['paid 2002'],
    data: () => new BattleResultVo(true, chapter(1), [[1, 1200]], 0),
  },
  'BattleResultPanel:lost': { data: () => new BattleResultVo(false, chapter(6001), [], -30) },
  BattleAttrPanel: { data: () => tower(105, 3) },
  'BattleAttrPanel:sunflower': { data: () => tower(100, 1) },
  BlockingTipsPanel: {},
  BuyMoneyPanel: { data: () => new BuyMoneyVo(ChapterType.Main, nobody) },
  StrongerPanel: {},
  'StrongerPanel:new': { role: 'new' },
  PausePanel: { data: () => new PauseOrExitVo(nobody, null) },
  RevivePanel: { data: () => new ReviveVo(nobody, null) },
  SoulCardPanel: { data: () => soulCards(2, 1043, 1066) },
} satisfies Samples;
