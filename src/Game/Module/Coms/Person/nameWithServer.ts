import { say } from '#core/Utils/say';
import { LoginMrg } from '../../../Manager/LoginMrg';

/** Names are taken once on each server, so that a name needs its server where players of several meet. */
export function nameWithServer({ name, si = 0 }: { name: string; si?: number }): string {
  const server = LoginMrg.ins.getServerName(si);
  return server ? say('{name}({server})', { name, server }) : name;
}
