/*
 * Finds the row of an artifact at a given level, through rows grouped by artifact id.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { ArtifactData } from './Item/ArtifactData';

/** The levels of the divine weapons. */
export class ArtifactCfg extends AbsConfig<ArtifactData> {
  static get ins(): ArtifactCfg {
    return ArtifactCfg.only(ArtifactCfg, ArtifactData);
  }

  private readonly levels = this.groupBy(row => row.artifactId);

  /**
   * Without a level it looks for level 0; null if no row matches.
   */
  getDataByLevel(artifactId: number, level = 0): ArtifactData | null {
    return this.levels.get(artifactId)?.find(row => row.level === level) ?? null;
  }
}
