import { Core } from '#core/Core';
import { type PanelName, UIMrg } from '#core/Manager/UIMrg';
import { AlertPanel } from '#core/Module/Alert/AlertPanel';
import { AlertType, AlertVO } from '#core/Module/Alert/AlertVO';
import { GeneralTips } from '#core/Module/Tips/GeneralTips';
import { RuleTips } from '#core/Module/Tips/RuleTips';
import { ScrollTips } from '#core/Module/Tips/ScrollTips';
import { assets } from '#engine/Assets/assets';
import { FetchSource } from '#engine/Assets/FetchSource';
import { stages } from '#engine/Base/Steps';
import '#engine/components';
import { installBrowserDevice } from '#engine/Device/Browser/installBrowserDevice';
import { engine } from '#engine/Engine';
import { BrowserView } from '#engine/Render/BrowserView';
import { Node } from '#engine/Scene/Node';
import { Alignment } from '#engine/Widgets/Alignment';

installBrowserDevice();
await BrowserView.open(document.querySelector('main')!);
await new Promise(done => assets.open(new FetchSource('/build/resources/'), done));
const root = new Node('UiRoot');
engine.stage.addChild(root);
root.addComponent(Alignment, { top: 0, bottom: 0, left: 0, right: 0 }).updateAlignment();
Core.init(false, false, false);
UIMrg.init(root);
stages.game.add({ step: dt => Core.update(dt) });

const answers: string[] = [];

function ask(content: string): void {
  const vo = new AlertVO();
  const answer = (text: string) => () => void answers.push(text);
  Object.assign(vo, {
    content,
    type: AlertType.ConfirmAndCancel,
    confirm: answer('yes'),
    cancel: answer('no'),
  });
  UIMrg.show(AlertPanel, vo);
}

/** Where a part of a shown panel lies on the page. */
function placeOf(panel: PanelName, path: string): { x: number; y: number } {
  const box = UIMrg.getPanelByName(panel)!.getNode(path)!.worldBox();
  const zoom = document.querySelector('canvas')!.clientWidth / engine.stage.width;
  const y = engine.stage.height - box.y - box.height / 2;
  return { x: (box.x + box.width / 2) * zoom, y: y * zoom };
}

const tools = {
  answers,
  ask,
  placeOf,
  layers: () => root.children.map(node => node.name),
  isShown: (panel: PanelName) => UIMrg.isShowPanel(panel),
  toast: (text: string) => GeneralTips.show(text),
  scroll: (text: string) => ScrollTips.show(text),
  rules: (text: string) => RuleTips.show(null, '', text),
};
export type TipsTools = typeof tools;
Object.assign(window, { tips: tools });
