import { ServerStatus } from '#game/Protocol/LoginCentre';

/** The game servers that players can choose. All of them run in this one process. */
export const SERVERS = [
  { id: 1, name: '黎明之城', status: ServerStatus.Smooth },
  { id: 2, name: '风暴之崖', status: ServerStatus.Smooth },
  { id: 3, name: '霜月要塞', status: ServerStatus.Maintenance },
  { id: 4, name: '金穗平原', status: ServerStatus.Full },
  { id: 5, name: '翡翠林海', status: 4 },
  { id: 6, name: '余烬荒原', status: 5 },
  { id: 7, name: '无名之地', status: ServerStatus.Hidden },
  { id: 8, name: '星落港湾', status: ServerStatus.New },
] as const;

/** Whether a server is open. */
export function isOpen(id: number): boolean {
  return SERVERS.some(server => server.id === id && server.status > ServerStatus.Full);
}
