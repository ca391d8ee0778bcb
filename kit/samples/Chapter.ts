import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterRoundCfg } from '#game/Config/ChapterRoundCfg';
import { MonsterCfg } from '#game/Config/MonsterCfg';
import { PetMrg } from '#game/Manager/PetMrg';
import { ChapterDescribeVo, DescribeType } from '#game/Module/Chapter/Vo/ChapterDescribeVo';
import type { Samples } from '../samples';

export default {
  ChapterPanel: {},
  'ChapterPanel:pets': {
    orders: ['pets 1'],
    data: () => {
      PetMrg.ins.execute(PetMrg.ins.pets[0], null);
      PetMrg.ins.execute(PetMrg.ins.pets[4], null);
      return null;
    },
  },
  'ChapterPanel:new': { role: 'new' },
  'ChapterPanel:folded': { taps: ['leftIcons/btnShrink'] },
  'ChapterPanel:next': { role: 'new', taps: ['btnRight'] },
  ChapterDescribePanel: { data: () => new ChapterDescribeVo(ChapterRoundCfg.ins.getDataByChapter(3)[2]) },
  'ChapterDescribePanel:battle': {
    data: () => new ChapterDescribeVo(ChapterCfg.ins.getData(7)!, DescribeType.Chapter),
  },
  MonsterDescribePanel: { data: () => MonsterCfg.ins.list[0] },
} satisfies Samples;
