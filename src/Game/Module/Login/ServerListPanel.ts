/*
 * Fills two scroll lists from the login data, one with my_server_list and one with server_list,
 * and lets a pair of toggles decide which is seen. onInit takes the model row out of the scene
 * once, and each showing with data clears the old rows and clones the model for the new ones. A
 * touch on a row hands its server to chooseServer, which also serves other places that show a
 * server.
 */
import { SoundMrg } from '#core/Manager/SoundMrg';
import { UILayer } from '#core/UI/UILayer';
import { UIPopupPanel } from '#core/UI/UIPopupPanel';
import { UIViewRes } from '#core/UI/UIViewRes';
import { ClassUtils } from '#core/Utils/ClassUtils';
import { Color } from '#engine/Math/Color';
import { cloneNode } from '#engine/Scene/Prefab';
import { TouchType } from '#engine/Touch/SceneTouch';
import { Toggle } from '#engine/Widgets/Toggle';
import { type CenterLoginData, type ServerEntry, ServerStatus } from '../../Protocol/LoginCentre';
import { ServerItemCom } from './Com/ServerItemCom';
import { chooseServer } from './serverStates';

const SELECTED = Color.fromHex('#D2D1F6');
const OTHERS = Color.fromHex('#D0D9F2');
/** Each tab shows the list named after it. */
const TABS = ['cur', 'all'] as const;

declare module '#core/Manager/UIMrg' {
  interface Panels {
    ServerListPanel: ServerListPanel;
  }
}

/** The player's own servers and all there are. */
export class ServerListPanel extends UIPopupPanel<CenterLoginData> {
  static override readonly RES = new UIViewRes('ServerListView', 'Login', UILayer.PopLayer);

  private readonly template = this.node('root/ServerItem');

  static {
    ClassUtils.register('ServerListPanel', this);
  }

  protected override onInit(): void {
    this.closeBy('root/btnClose');
    for (const tab of TABS) this.node(`root/toggles/${tab}`).on(Toggle.Changed, this.onToggleHandler, this);
    // The field keeps the node after it has left the tree, so fill can go on cloning it while it
    // is not seen as a row itself.
    this.template.removeFromParent();
    this.onToggleHandler();
  }

  protected override onShow(): void {
    const data = this.getData();
    if (!data) return;
    // Without this, showing the panel again would add the same servers below the former ones.
    this.removeComs();
    this.fill('cur', data.my_server_list);
    this.fill('all', data.server_list);
    this.part(Toggle, 'root/toggles/cur').checked = true;
    // Draws both tabs directly, so their look does not depend on the assignment above raising
    // Changed.
    this.onToggleHandler();
  }

  private fill(tab: string, servers: readonly ServerEntry[]): void {
    const content = this.node(`root/${tab}Scroll/view/content`);
    for (const server of servers) {
      // A hidden server gets no row: three entries with one hidden make two rows.
      if (server.status === ServerStatus.Hidden) continue;
      const item = ServerItemCom.create(cloneNode(this.template));
      item.data = server;
      item.on(TouchType.End, this.onTouchItemHandler, this);
      this.addCom(item, content);
    }
  }

  private onTouchItemHandler(item: ServerItemCom): void {
    SoundMrg.click();
    chooseServer(item.data);
  }

  private onToggleHandler(): void {
    // Reads both toggles instead of the one that changed, so the order of their events does not
    // matter.
    for (const tab of TABS) {
      const { checked } = this.part(Toggle, `root/toggles/${tab}`);
      this.node(`root/toggles/${tab}/txtLabel`).color = checked ? SELECTED : OTHERS;
      this.node(`root/${tab}Scroll`).active = checked;
    }
  }
}
