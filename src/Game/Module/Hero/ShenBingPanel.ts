import { ResMrg } from '#core/Manager/ResMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { say } from '#core/Utils/say';
import { tween } from '#engine/Motion/Tween';
import { Sprite } from '#engine/Widgets/Sprite';
import { ArtifactStageCfg } from '../../Config/ArtifactStageCfg';
import type { ArtifactInfo } from '../../Info/ArtifactInfo';
import { HeroMrg } from '../../Manager/HeroMrg';
import type { StageText } from '../Coms/Growth/StageItemCom';
import { AbsTreasurePanel } from './AbsTreasurePanel';

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ShenBingPanel: ShenBingPanel;
  }
}

/** How far the weapon floats up and down, and the seconds of one way. */
const BOB = 10;
const BOB_TIME = 1;

/** The king's divine weapons. Each strengthens heroes of some sizes. */
export class ShenBingPanel extends AbsTreasurePanel<ArtifactInfo> {
  static override readonly RES = new UIViewRes('ShenBingView', 'Hero', UILayer.PopLayer);

  static {
    ClassUtils.register('ShenBingPanel', this);
  }

  protected override onInit(): void {
    super.onInit();
    tween(this.node('dibantu/imgIcon')).to(BOB_TIME, { y: BOB }).to(BOB_TIME, { y: -BOB }).repeat().start();
  }

  protected override get list(): readonly ArtifactInfo[] {
    return HeroMrg.ins.artifact;
  }

  protected override stagesOf({ id }: ArtifactInfo): readonly StageText[] {
    return ArtifactStageCfg.ins.getStages(id);
  }

  protected override audienceOf({ level: { gridCount } }: ArtifactInfo): string {
    return gridCount.length > 1 ? say('全部') : say('{n}格', { n: gridCount[0] });
  }

  protected override showPicture({ icon }: ArtifactInfo): void {
    ResMrg.loadSprite(this.part(Sprite, 'dibantu/imgIcon'), `Atlas/City/${icon}`);
  }

  protected override upgrade(info: ArtifactInfo): void {
    HeroMrg.ins.artifactUpgrade(info);
  }
}
