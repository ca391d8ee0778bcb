import { LoadResType } from '#core/Manager/LoadResType';
import type { PanelClass, PanelName } from '#core/Manager/UIMrg';
import { ClassUtils } from '#core/Utils/ClassUtils';

type Entry =
  [kind: LoadResType.UI, panel: PanelName] | [kind: Exclude<LoadResType, LoadResType.UI>, path: string];

const { ATLAS, CONFIG, DIR, MASK_WORD, PREFAB, SOUND, UI } = LoadResType;

/**
 * For the home screen, which appears as soon as the player has logged in: the king, the buttons and the other figures.
 */
const HOME: readonly Entry[] = [
  ...['Skin', 'Effect'].map(modelsOf),
  ...['Feature', 'Head', 'Main'].map(picturesOf),
  ...['Soldier', 'Pet'].map(modelsOf),
];

/** Units and shots: players would notice if the first shot had to wait for its model. */
const BATTLE_MODELS = ['Tower', 'Monster', 'Skill', 'Hit', 'Buff'];

/** What a battle shows without warning: its own pictures, and the cards after a wave. */
const BATTLE_PICTURES = ['Battle', 'SoulCard', 'Attr'];

/** Pictures that the first screens need at once: items, and the store. */
const GOODS = ['Item', 'Store'];

/** What the loading screen waits for. */
export const PRE_LOADS: readonly Entry[] = [
  [PREFAB, 'Prefab/shadow'],
  [MASK_WORD, 'Config/mask_word'],
  [CONFIG, 'Config/data'],
  [PREFAB, 'View/Chapter/ChapterView'],
  [UI, 'GeneralTips'],
  [UI, 'ScrollTips'],
  [UI, 'GuidePanel'],
  [UI, 'ChapterPanel'],
  [UI, 'BattlePanel'],
  [UI, 'MainPanel'],
  [UI, 'StorePanel'],
  [UI, 'HealthPanel'],
  [UI, 'CardPanel'],
  [UI, 'PetPanel'],
];

/** What is loaded one by one while the player logs in. */
export const BACK_LOADS: readonly Entry[] = [
  ...HOME,
  ...GOODS.map(picturesOf),
  ...BATTLE_PICTURES.map(picturesOf),
  ...BATTLE_MODELS.map(modelsOf),
  [UI, 'SoulCardPanel'],
  [UI, 'ChatPanel'],
  [SOUND, 'Sounds/战斗音乐.mp3'],
  [UI, 'WeakGuidePanel'],
  [UI, 'BattleResultPanel'],
  [UI, 'PausePanel'],
  [UI, 'GainPanel'],
  [UI, 'BuyVitPanel'],
  [UI, 'CardInfoPanel'],
  [UI, 'DiscountPanel'],
  [UI, 'FirstRechargePanel'],
  [UI, 'BuyLevelPanel'],
  [UI, 'WelfarePanel'],
  [UI, 'PatrolPanel'],
  [UI, 'OnlinePanel'],
  [UI, 'SignInPanel'],
  [UI, 'MailPanel'],
  [UI, 'TaskPanel'],
  [UI, 'ShenBingPanel'],
  [UI, 'ZhenFaPanel'],
  [UI, 'DungeonsPanel'],
  [UI, 'DungeonInfoPanel'],
  [UI, 'JointPanel'],
  [UI, 'MatchingPanel'],
  [UI, 'ArenaPanel'],
];

function modelsOf(folder: string): Entry {
  return [DIR, `Prefab/${folder}`];
}

function picturesOf(folder: string): Entry {
  return [ATLAS, `Atlas/${folder}/AutoAtlas`];
}

/** Hands a list to a queue; panels are named, and found among the registered classes. */
export function register(
  entries: readonly Entry[],
  add: (target: string | PanelClass, kind: LoadResType) => void,
): void {
  for (const [kind, target] of entries) {
    if (kind !== UI) add(target, kind);
    else {
      const panel = ClassUtils.getClassByName<PanelClass>(target);
      if (panel) add(panel, kind);
    }
  }
}
