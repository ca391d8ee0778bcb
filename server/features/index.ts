import type { Feature } from '../world/Feature';
import { arena } from './arena';
import { bag } from './bag';
import { battlePass } from './battlePass';
import { cards } from './cards';
import { carnival } from './carnival';
import { chat } from './chat';
import { equipment } from './equipment';
import { events } from './events';
import { firstRecharge } from './firstRecharge';
import { friends } from './friends';
import { funcShops } from './funcShops';
import { fund } from './fund';
import { guild } from './guild';
import { guildBoss } from './guildBoss';
import { guildWork } from './guildWork';
import { king } from './king';
import { mail } from './mail';
import { packs } from './packs';
import { patrol } from './patrol';
import { pay } from './pay';
import { payCards } from './payCards';
import { people } from './people';
import { pets } from './pets';
import { power } from './power';
import { progress } from './progress';
import { recruits } from './recruits';
import { role } from './role';
import { scene } from './scene';
import { signIn } from './signIn';
import { store } from './store';
import { tasks } from './tasks';
import { team } from './team';
import { test } from './test';
import { weekSignIn } from './weekSignIn';
import { welfare } from './welfare';

/** Everything that the server can do. New roles get their parts in this order. */
export const features: readonly Feature[] = [
  role,
  bag,
  power,
  progress,
  cards,
  king,
  equipment,
  pets,
  arena,
  events,
  store,
  funcShops,
  recruits,
  pay,
  payCards,
  firstRecharge,
  fund,
  packs,
  battlePass,
  weekSignIn,
  welfare,
  carnival,
  signIn,
  patrol,
  people,
  mail,
  friends,
  guild,
  guildWork,
  guildBoss,
  chat,
  team,
  scene,
  tasks,
  test,
];
