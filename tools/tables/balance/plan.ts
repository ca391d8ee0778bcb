import { ArtifactCfg } from '#game/Config/ArtifactCfg';
import { FashionCfg } from '#game/Config/FashionCfg';
import { FormationCfg } from '#game/Config/FormationCfg';
import { equipmentAttack } from '../../../resources/Tables/generate/battleCurves';

/** What a player who neither idles nor pays has grown when entering a chapter. */
export function growthAt(chapter: number) {
  const treasure = Math.max(Math.round(3.2 * (chapter - 3)), 0);
  const skin = Math.max(Math.round(0.7 * (chapter - 2)), 0);
  const weapon =
    ArtifactCfg.ins.getDataByLevel(1, treasure)!.atk + ArtifactCfg.ins.getDataByLevel(6, treasure)!.atk;
  const chart =
    FormationCfg.ins.getDataByLevel(1, treasure)!.atk + FormationCfg.ins.getDataByLevel(2, treasure)!.atk / 2;
  // Not everybody has every skin.
  const skins = [101, 102, 103].slice(0, Math.ceil(chapter / 4));
  const worn = skins.reduce((sum, id) => sum + FashionCfg.ins.getDataByLevel(id, skin)!.atk, 0);
  return {
    card: 1 + Math.round(1.4 * (chapter - 1)),
    king: 1 + 5 * (chapter - 1),
    treasure,
    skin,
    atk: weapon + chart + worn + equipmentAttack(chapter),
    dex: equipmentAttack(chapter),
    /** Stages, talents and the bonus for heroes of one element, and soul cards on average. */
    incDmg: 15 + 4 * chapter,
  };
}

/** The line-up: the three of the tutorial first, better ones as they come. */
export function heroesAt(chapter: number): number[] {
  if (chapter <= 2) return [102, 105, 108];
  if (chapter <= 4) return [102, 105, 108, 107];
  if (chapter <= 6) return [102, 105, 108, 107, 115];
  if (chapter <= 9) return [118, 105, 108, 110, 115, 112];
  return [118, 126, 108, 110, 115, 124];
}
