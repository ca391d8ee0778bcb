import { Core } from '#core/Core';
import { UIMrg } from '#core/Manager/UIMrg';
import { stages } from '#engine/Base/Steps';
import { engine } from '#engine/Engine';
import { Node } from '#engine/Scene/Node';
import { Alignment } from '#engine/Widgets/Alignment';
import '#engine/components';
import { type Headless, type HeadlessOptions, installHeadless } from './headless';

export { tap } from './visit/tap';

/** A headless game with the built resources, on which panels can be shown and pressed. */
export function openScreen(options?: HeadlessOptions): { game: Headless; root: Node } {
  const game = installHeadless(options);
  game.open();
  Core.init(false, false, false);
  const root = new Node('UiRoot');
  engine.stage.addChild(root);
  root.addComponent(Alignment, { top: 0, bottom: 0, left: 0, right: 0 }).updateAlignment();
  UIMrg.init(root);
  stages.game.add({ step: dt => Core.update(dt) });
  return { game, root };
}
