import type { Feature } from '../world/Feature';
import { bag } from './bag';
import { arena } from './battle/arena';
import { patrol } from './battle/patrol';
import { progress } from './battle/progress';
import { scene } from './battle/scene';
import { chat } from './company/chat';
import { chatter } from './company/chatter';
import { companyOrders } from './company/companyOrders';
import { friends } from './company/friends';
import { guild } from './company/guild';
import { guildBoss } from './company/guildBoss';
import { guildMembers } from './company/guildMembers';
import { guildOffices } from './company/guildOffices';
import { guildWork } from './company/guildWork';
import { mail } from './company/mail';
import { people } from './company/people';
import { team } from './company/team';
import { battlePass } from './events/battlePass';
import { carnival } from './events/carnival';
import { events } from './events/events';
import { signIn } from './events/signIn';
import { tasks } from './events/tasks';
import { weekSignIn } from './events/weekSignIn';
import { welfare } from './events/welfare';
import { cards } from './growth/cards';
import { equipment } from './growth/equipment';
import { king } from './growth/king';
import { pets } from './growth/pets';
import { power } from './power';
import { role } from './role';
import { firstRecharge } from './shops/firstRecharge';
import { funcShops } from './shops/funcShops';
import { fund } from './shops/fund';
import { packs } from './shops/packs';
import { pay } from './shops/pay';
import { payCards } from './shops/payCards';
import { recruits } from './shops/recruits';
import { store } from './shops/store';
import { test } from './test';

/** All features of the server. New roles get their parts in this order. */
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
  guildMembers,
  guildOffices,
  guildWork,
  guildBoss,
  chat,
  chatter,
  team,
  scene,
  tasks,
  companyOrders,
  test,
];
