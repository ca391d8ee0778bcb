import { type CenterLoginData, type ServerEntry, ServerStatus } from '#game/Protocol/LoginCentre';
import type { Samples } from '../kit/samples';

const NOTICE = { id: 1, content: '亲爱的国王：\n城墙已经修好，怪物却还在路上。\n祝您守城愉快！' };
const { Maintenance, Full, Smooth, New } = ServerStatus;

const servers: ServerEntry[] = [New, Smooth, Full, Maintenance, Smooth, Smooth, Full, Full, Smooth].map(
  (status, index) => ({ id: 9 - index, name: `S${9 - index} 月亮湖`, status, host: '' }),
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
