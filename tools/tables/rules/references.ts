/*
 * Declares, table by table, what the cells of a column name: rows of another table, assets, fixed
 * words or documents. Small builders make a Reference for each kind of target, and the wrappers
 * maybe, when and part each return a copy with one more condition. The table references is put
 * together from them once, when the module loads. Nothing is looked up here; the tests given to
 * when run only once a reader of the table calls them with a row. A column with several kinds of
 * target holds an array, in which entries can carry their own test.
 */
import { ChapterType, DUNGEON_TYPES } from '#game/Config/Ids/ChapterType';
import { ItemType } from '#game/Config/Ids/ItemType';
import { statColumns } from '#game/Config/Item/StatColumns';

/** What the cells of a column name. */
export interface Reference {
  /** The name for error messages. */
  what: string;
  /**
   * One form is a plain string and the others are objects told apart by their keys. Compare with
   * 'document' first, because the operator "in" throws on a string. A folder carries its own
   * closing slash where one is wanted: 'Atlas/Arena/stage' has none, so a reader that adds a slash
   * would change that path.
   */
  to:
    | { table: string; column: string }
    | { assets: 'frame' | 'prefab' | 'sound'; folder: string }
    | { names: readonly string[] }
    | 'document';
  /** 0 and an empty cell stand for none. */
  isOptional?: boolean;
  /** For a list of lists: the index in each inner list. */
  part?: number;
  /** The rows to which it applies; by default all. */
  when?: (row: any) => boolean;
}

/**
 * The table's name doubles as the label, so row('card') and row('card', 'cardId') read alike in
 * messages although they point to different columns. Choose the column with care: skill and buff
 * go by id, while cards are mostly named by cardId.
 */
const row = (table: string, column = 'id'): Reference => ({ what: table, to: { table, column } });
/**
 * The label for people is "picture", but the kind of asset is 'frame'.
 */
const picture = (folder: string): Reference => ({ what: 'picture', to: { assets: 'frame', folder } });
const model = (folder: string): Reference => ({ what: 'model', to: { assets: 'prefab', folder } });
/**
 * This object is shared by reference. That works because the wrappers copy: maybe(sound) leaves
 * sound itself without isOptional.
 */
const sound: Reference = { what: 'sound', to: { assets: 'sound', folder: 'Sounds/' } };
/**
 * Inside this module the name hides the browser's global document.
 */
const document: Reference = { what: 'document', to: 'document' };
/**
 * Most columns wrap this in maybe. The bare uses, langChapterId of chapter and langNameId of shop,
 * therefore demand a text in every row.
 */
const text = row('lang');

/**
 * Fields set by other wrappers survive the copy, so the order of nesting does not matter for
 * different wrappers.
 */
const maybe = (reference: Reference): Reference => ({ ...reference, isOptional: true });
/**
 * A second when around the same reference would replace the first test, not add to it. Two
 * conditions have to be joined within one function.
 */
const when = (test: (row: any) => boolean, reference: Reference): Reference => ({ ...reference, when: test });
/**
 * Indexes start at 0. For reward0, whose entries are seconds, item and count, part(1) picks item 5
 * from [60, 5, 2]. In proportion and des the quality comes first, hence part(0).
 */
const part = (index: number, reference: Reference): Reference => ({ ...reference, part: index });

/** The fields of the battle attributes, by which rows name them. */
const attribute: Reference = {
  what: 'attribute',
  to: {
    names: [
      ...Object.keys(statColumns),
      ...['hpMax', 'dexPer', 'dodgeZjPer', 'infoRate', 'dmgRate', 'recoverHpRate', 'dmgPer', 'dmgAdd'],
      // A skill's cooldown, and immediate healing.
      ...['cd', 'incHpPer'],
    ],
  },
};

/**
 * Takes the whole row, not its type, so that it can be handed to when as it is.
 */
const isDungeon = (chapter: any) => DUNGEON_TYPES.includes(chapter.type);

/** Every column whose cells name something. Costs and rewards name items and are not repeated here. */
export const references: Readonly<Record<string, Readonly<Record<string, Reference | Reference[]>>>> = {
  card: {
    langNameId: maybe(text),
    quality: row('quality'),
    job: row('tag'),
    icon: [picture('Atlas/Cards/'), when(card => card.type === 2, picture('Texture/Poss/'))],
    skill: row('skill'),
    buff: row('buff'),
    tag: row('tag'),
  },
  cardDesc: { cardId: row('card', 'cardId') },
  skill: {
    icon: maybe(picture('Atlas/Skill/')),
    nextStage: maybe(row('skill')),
    selfbuff: row('buff'),
    targetbuff: row('buff'),
    model: maybe(model('Prefab/Skill/')),
    hitEffect: maybe(model('Prefab/Hit/')),
    audio: maybe(sound),
  },
  buff: { effect: maybe(model('Prefab/Buff/')) },
  soulCard: {
    cardId: maybe(row('card', 'cardId')),
    icon: picture('Atlas/SoulCard/'),
    attrIcon: picture('Atlas/Attr/'),
    script: attribute,
  },
  tag: { icon: maybe(picture('Atlas/Tag/')), background: maybe(picture('Atlas/Tag/')) },

  chapter: {
    langChapterId: text,
    langNameId: maybe(text),
    chapterLimit: maybe(row('chapter')),
    res: picture('Texture/Battle/'),
    map: document,
    preview: row('item'),
    reward0: part(1, row('item')),
    monsters: row('monster'),
    stage: [
      when(isDungeon, picture('Atlas/Dungeon/')),
      when(isDungeon, picture('Texture/Stage/')),
      when(chapter => chapter.type === ChapterType.Coop, picture('Atlas/Joint/')),
    ],
    tag: row('tag'),
    heroBuffs: row('buff'),
    petBuffs: row('buff'),
    monsterBuffs: row('buff'),
    monsterSkills: row('skill'),
    proportion: part(0, row('quality')),
  },
  chapterRound: {
    chapterId: row('chapter'),
    monsters: row('monster'),
    sideMonsters: row('monster'),
    bossId: maybe(row('monster')),
  },
  chapterCorrection: { tag: row('tag') },
  monster: { model: model('Prefab/Monster/'), skill: row('skill'), job: row('tag'), tag: row('tag') },
  battle: {
    cardId: when(piece => piece.type === 1, row('card', 'cardId')),
    icon: maybe(picture('Atlas/Cards/')),
    model: model('Prefab/Tower/'),
    skillId: row('skill'),
  },

  attr: { attr: attribute, langNameId: maybe(text), icon: picture('Atlas/Attr/') },
  job: { jobAtkType: row('tag'), jobDefType: row('tag') },
  jobAddition: { icon: picture('Atlas/Cards/') },

  hero: { job: row('tag'), skill: row('skill') },
  artifact: { icon: picture('Atlas/City/') },
  artifactStage: { artifactId: row('artifact', 'artifactId'), entrys: row('entry') },
  formation: { icon: picture('Atlas/City/'), jobs: row('tag') },
  formationStage: { formationId: row('formation', 'formationId'), entrys: row('entry') },
  fashion: { icon: [picture('Atlas/Skin/'), model('Prefab/Skin/')], model: model('Prefab/Tower/') },
  pet: { icon: picture('Atlas/Cards/'), model: model('Prefab/Pet/'), skill: row('skill') },
  petStage: { petId: row('pet', 'petId'), entrys: row('entry') },

  item: {
    langNameId: maybe(text),
    kind: when(item => item.type === ItemType.Card, row('card', 'cardId')),
    quality: row('quality'),
    icon: picture('Atlas/Item/'),
    langDescId: maybe(text),
  },
  drop: { itemId: maybe(row('item')) },
  quality: { langEquipQualityId: maybe(text) },
  fabao: { fabaoId: row('item') },
  entry: {
    cardJobs: row('tag'),
    cardIds: row('card', 'cardId'),
    petIds: row('pet', 'petId'),
    attr: when(entry => entry.type === 1, attribute),
    param: [when(entry => entry.type === 2, row('skill')), when(entry => entry.type === 3, row('buff'))],
  },
  qianghua: { entrys: row('entry') },
  refine: { fabaoId: row('item') },

  shop: {
    langNameId: text,
    icon: maybe(picture('Atlas/Store/')),
    itemId: row('item'),
    langDescId: maybe(text),
  },
  funcShop: { currency: row('item'), itemId: row('item') },
  lottery: { des: part(0, row('quality')) },
  daySpecialOffer: { id: picture('Atlas/Welfare/'), payId: maybe(row('pay', 'payId')) },
  pay: {
    icon: [
      when(product => product.type === 1, picture('Atlas/Store/')),
      when(product => product.type === 2, picture('Atlas/Recharge/')),
    ],
    subType: when(product => product.type === 2, row('payCard')),
  },
  payCard: { payId: row('pay', 'payId'), privileges: row('privilege') },
  payFirst: { privileges: row('privilege') },
  payLimitPack: { payId: row('pay', 'payId'), quality: row('quality') },
  paySalePack: { payId: row('pay', 'payId') },

  arena: { langNameId: maybe(text), stage: picture('Atlas/Arena/stage') },
  arenaRobot: { head: row('head') },
  arenaRobotPath: { path: document },
  gangBargain: { item: row('item') },
  gangIcon: { icon: picture('Atlas/Gang/') },
  stronger: { actionId: row('actionOpen') },
  head: {
    icon: picture('Atlas/Head/'),
    card: [
      when(head => head.activeType === 1, row('card', 'cardId')),
      when(head => head.activeType === 2, row('fashion', 'fashionId')),
    ],
  },
};
