import { expect, test, vi } from 'vitest';
import { InfoEvent } from '#core/Info/InfoEvent';
import { Command } from '#core/Net/Command';
import { ChapterCfg } from '#game/Config/ChapterCfg';
import type { ActionOpenData } from '#game/Config/Item/ActionOpenData';
import { PayCardCfg } from '#game/Config/PayCardCfg';
import { ActionOpenMrg } from '#game/Manager/ActionOpenMrg';
import { ArenaMrg } from '#game/Manager/ArenaMrg';
import { ChapterCorrectionMrg } from '#game/Manager/ChapterCorrectionMrg';
import type { FeatureControl } from '#game/Manager/controls';
import { MrgEvent } from '#game/Manager/Event/MrgEvent';
import { PatrolMrg } from '#game/Manager/PatrolMrg';
import { PayMrg } from '#game/Manager/PayMrg';
import { PlayerMrg } from '#game/Manager/PlayerMrg';
import { PrivilegeMrg } from '#game/Manager/PrivilegeMrg';
import { TestModel } from '#kit/model';

const model = new TestModel({
  chapter: [
    ...[1, 2, 3, 4, 5, 6].map(id => ({ id, type: 1, title: `title ${id}`, tag: [id] })),
    { id: 41, type: 4 },
  ],
  chapterCorrection: [{ id: 3, title: 'rain', tag: [9] }],
  constant: [1, 2, 7, 8, 9, 18, 21, 24, 27].map(id => ({ id, values: [0, 0, 0, 0] })),
  actionOpen: [
    { id: 1, opentype: 2, openLevel: 5 },
    { id: 2, opentype: 1, openLevel: 99 },
  ],
  privilege: [
    { id: 1, script: 'adFree', param: 1 },
    { id: 2, script: 'powerMax', param: 10 },
    { id: 3, script: 'powerMax', param: 20 },
    { id: 4, script: 'fbDouble', param: 1 },
  ],
  payCard: [
    { id: 1, day: 30, privileges: [1, 2, 77] },
    { id: 2, day: 30, privileges: [3] },
  ],
  payFirst: [{ id: 1, day: 1, privileges: [4] }],
});
const chapter = (id: number) => ChapterCfg.ins.getData(id)!;

/** A button that may lead to a feature. */
class Control implements FeatureControl {
  isValid = true;
  isOpen = true;
  calls = 0;
  openData: ActionOpenData | null = null;

  setOpen(on: boolean): void {
    this.isOpen = on;
    this.calls++;
  }
}

test('features open after their chapter, and their controls with them', () => {
  const open = ActionOpenMrg.ins;
  const reach = (id: number) => {
    vi.spyOn(PlayerMrg.ins, 'chapter', 'get').mockReturnValue(chapter(id));
    PlayerMrg.ins.emit(MrgEvent.ChapterChange);
  };
  const [byChapter, always, unknown, gone] = [new Control(), new Control(), new Control(), new Control()];
  reach(1);
  open.register(1, byChapter);
  open.register(2, always);
  open.register(3, unknown);
  open.register(1, gone);
  open.init();
  gone.isValid = false;
  gone.calls = 0;
  const state = () => [
    byChapter.isOpen,
    open.isOpen(1),
    always.isOpen,
    open.isOpen(2),
    unknown.isOpen,
    open.isOpen(3),
  ];
  reach(5);
  expect(state()).toEqual([false, false, true, false, true, false]);
  reach(6);
  expect(state()).toEqual([true, true, true, false, true, false]);
  expect([byChapter.openData?.id, unknown.openData, gone.calls]).toEqual([1, null, 0]);
});

test('privileges come from running cards and the first recharge; the later one holds', () => {
  const rights = PrivilegeMrg.ins;
  const told = vi.fn();
  rights.on(InfoEvent.PowerMaxChange, told);
  vi.spyOn(PatrolMrg.ins, 'buildMaxTime').mockImplementation(() => {});
  const rebuild = (running: number[], isFirst: boolean) => {
    const cards = PayCardCfg.ins.list.map(data => ({ data, isExist: () => running.includes(data.id) }));
    vi.spyOn(PayMrg.ins, 'getCardList').mockReturnValue(cards as any);
    vi.spyOn(PayMrg.ins, 'isFirstPay').mockReturnValue(isFirst);
    rights.rebuild();
    return [
      rights.isAdFree(),
      rights.getPowerMaxAdd(),
      rights.isFbDoubleReward(chapter(1)),
      rights.isFbDoubleReward(chapter(41)),
    ];
  };
  expect(rebuild([1, 2], true)).toEqual([true, 20, true, false]);
  expect(rebuild([1], false)).toEqual([true, 10, false, false]);
  expect(rebuild([], false)).toEqual([false, 0, false, false]);
  expect(told).toHaveBeenCalledTimes(3);
});

test('a correction replaces the texts of its chapter until the next list comes', () => {
  const texts = () => [1, 2].map(id => ChapterCorrectionMrg.ins.getTitle(chapter(id)));
  ChapterCorrectionMrg.ins.init([
    { id: 3, cid: 1 },
    { id: 77, cid: 2 },
  ]);
  expect(texts()).toEqual(['rain', 'title 2']);
  expect(ChapterCorrectionMrg.ins.getTag(chapter(1))).toEqual([9]);
  model.tell(Command.FbCorrectionResp, { chapterC: [] });
  expect(texts()).toEqual(['title 1', 'title 2']);
});

test('the arena shop hears of the grade from the full state only', () => {
  ArenaMrg.ins.init();
  model.tell(Command.ArenaInfoResp, { grade: 4 });
  model.tell(Command.ArenaApChangeResp, { grade: 5 });
  expect(ArenaMrg.ins.grade).toBe(4);
});
