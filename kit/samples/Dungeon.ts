import { ChapterCfg } from '#game/Config/ChapterCfg';
import { ChapterType } from '#game/Config/Ids/ChapterType';
import type { Samples } from '../samples';

export default {
  DungeonsPanel: {},
  'DungeonsPanel:new': { role: 'new' },
  DungeonInfoPanel: { data: () => ChapterCfg.ins.getDungeon(ChapterType.Forge)! },
} satisfies Samples;
