import { deployment } from '#core/deployment';
import { Companion } from '#kit/company/companion';

/**
 * Many players who only listen. They run in a process of their own, so that their work does not count for the server.
 */
const [address, count] = process.argv.slice(2);
deployment.serverHosts = [address];
for (let entered = 0; entered < Number(count); entered++) await Companion.enter(`player${entered}`);
process.send!('everybody is in');
