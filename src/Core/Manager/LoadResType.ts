/** The kinds of entries of the loading queues. */
export enum LoadResType {
  ATLAS = 1,
  SOUND = 2,
  CONFIG = 3,
  LOAD_USER_DATA = 4,
  PREFAB = 5,
  UI = 6,
  DIR = 7,
  LOAD_FINISH = 8,
  BUNDLE = 9,
  TEXTURE = 10,
  MATERIAL = 11,
  SCENE = 12,
  MASK_WORD = 13,
}
