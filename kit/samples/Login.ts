import { type CenterLoginData, type ServerEntry, ServerStatus } from '#game/Protocol/LoginCentre';
import { NOTICE } from '../../server/http/notice';
import type { Samples } from '../samples';

const { Maintenance, Full, Smooth, New } = ServerStatus;

const servers: ServerEntry[] = [New, Smooth, Full, Maintenance, Smooth, Smooth, Full, Full, Smooth].map(
  (status, index) => ({
    id: 9 - index,
    name: ['星落港湾', '黎明之城', '金穗平原'][index % 3],
    status,
    host: '',
  }),
);

const login = (): CenterLoginData => ({
  user_id: '',
  account: '',
  token: '',
  server_name_list: [],
  server: servers[0],
  my_server_list: servers.slice(2, 5),
  server_list: servers,
});

export default {
  LoginPanel: { data: login },
  ServerListPanel: { data: login },
  'ServerListPanel:all': { data: login, taps: ['root/toggles/all'] },
  NoticePanel: { data: () => NOTICE },
} satisfies Samples;
