import { GeneralTips } from '../../../Core/Module/Tips/GeneralTips';
import { type ServerEntry, ServerStatus } from '../../Manager/LoginData';
import { LoginMrg } from '../../Manager/LoginMrg';

/** What a touch on a server does, wherever it is shown. */
export function chooseServer(server: ServerEntry): void {
  if (server.status === ServerStatus.Maintenance) GeneralTips.show('服务器维护中');
  else if (server.status === ServerStatus.Full) GeneralTips.show('服务器已爆满');
  else if (server.status === ServerStatus.Smooth) LoginMrg.ins.loginToGame(server);
}
