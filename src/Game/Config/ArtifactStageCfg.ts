/*
 * Groups the stage rows by artifact id, and gives either all stages of an artifact or a single one
 * of them.
 */
import { AbsConfig } from '#core/Config/AbsConfig';
import { ArtifactStageData } from './Item/ArtifactStageData';

/** The stages of the divine weapons. */
export class ArtifactStageCfg extends AbsConfig<ArtifactStageData> {
  static get ins(): ArtifactStageCfg {
    return ArtifactStageCfg.only(ArtifactStageCfg, ArtifactStageData);
  }

  private readonly stages = this.groupBy(row => row.artifactId);

  /**
   * An unknown artifact gives an empty list, so the search in getDataByStage then simply ends in
   * null.
   */
  getStages(artifactId: number): readonly ArtifactStageData[] {
    return this.stages.get(artifactId) ?? [];
  }

  getDataByStage(artifactId: number, stage = 0): ArtifactStageData | null {
    return this.getStages(artifactId).find(row => row.stage === stage) ?? null;
  }
}
