import { inEachLanguage, type LangColumn } from '#core/Config/languages';
import { ItemType } from '#game/Config/Ids/ItemType';
import { readSheet } from '../../../tools/tables/readSheet';
import { fillIn, texts } from './battleTexts';
import { kinds, pieceId, qualities } from './growthEquipment';

interface Owned {
  id: number;
  model: string;
  quality: number;
}

interface Treasure {
  kind: 'weapon' | 'chart';
  id: number;
  icon: string;
}

const heroes = readSheet<Owned>('battle/source/cards');
const pets = readSheet<Owned>('battle/source/pets');
const treasures = readSheet<Treasure>('battle/source/treasures');
const skins = readSheet<Owned>('battle/source/skins');

/** The items that exist for each hero, pet, treasure, skin and piece of equipment. */
export function tables() {
  return {
    item: [
      ...heroes.map(({ id, model, quality }) => ({
        ...shard(id, model, quality, 301),
        type: ItemType.Card,
        kind: id,
      })),
      ...pets.map(({ id, model }) => shard(20000 + id, model, 4, 302)),
      ...treasures.map(({ kind, id, icon }) =>
        kind === 'weapon' ? shard(30000 + id, icon, 4, 303) : shard(40000 + id, icon, 4, 304),
      ),
      ...skins.map(({ id, model }) => shard(50000 + id, model, 5, 305)),
      ...kinds.flatMap(kind =>
        qualities.map(quality => ({
          id: pieceId(kind, quality),
          langNameId: 400000 + pieceId(kind, quality),
          type: ItemType.Fabao,
          kind: kind.id,
          quality,
          level: 1,
          icon: `${kind.icon}${quality}`,
          langDescId: 500000 + pieceId(kind, 0),
          langSourceId: 600306,
        })),
      ),
    ],
    lang: heroShardNames(),
  };
}

/** `about`: the texts that all shards of a kind share. */
function shard(id: number, icon: string, quality: number, about: number) {
  return {
    id,
    langNameId: 400000 + id,
    type: ItemType.Item,
    quality,
    icon,
    langDescId: 500000 + about,
    langSourceId: 600000 + about,
  };
}

const SHARD: Record<LangColumn, string> = { zh_cn: '{hero}碎片', zh_tw: '{hero}碎片', en: '{hero} Shard' };

function heroShardNames() {
  return heroes.map(({ id }) => {
    const hero = texts.get(310000 + id)!;
    const name = (column: LangColumn) => fillIn(SHARD[column], { hero: hero[column] });
    return { id: 400000 + id, ...inEachLanguage(name) };
  });
}
