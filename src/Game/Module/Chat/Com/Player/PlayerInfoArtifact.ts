import { ResMrg } from '#core/Manager/ResMrg';
import { tween } from '#engine/Motion/Tween';
import { Sprite } from '#engine/Widgets/Sprite';
import { ArtifactCfg } from '../../../../Config/ArtifactCfg';
import type { ArtifactData } from '../../../../Config/Item/ArtifactData';
import type { RoleProfile } from '../../../../Protocol/Role';
import { AbsPlayerTreasureCom } from './AbsPlayerTreasureCom';

/** How far the weapon floats up and down, and the seconds of one way. */
const BOB = 10;
const BOB_TIME = 1;

type Artifact = RoleProfile['artifact'][number];

/** The king's divine weapons. */
export class PlayerInfoArtifact extends AbsPlayerTreasureCom<Artifact> {
  private readonly imgIcon = this.part(Sprite, 'imgIcon');

  protected override onInit(): void {
    super.onInit();
    tween(this.imgIcon.node).to(BOB_TIME, { y: BOB }).to(BOB_TIME, { y: -BOB }).repeat().start();
  }

  protected listOf({ artifact }: RoleProfile): readonly Artifact[] {
    return artifact;
  }

  protected showPicture(entry: Artifact | undefined): ArtifactData | null {
    const row = entry ? ArtifactCfg.ins.getDataByLevel(entry.id, entry.lv) : null;
    if (row) ResMrg.loadSprite(this.imgIcon, `Atlas/City/${row.icon}`);
    else ResMrg.clearSprite(this.imgIcon);
    return row;
  }
}
