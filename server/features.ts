import { logins } from './account/logins.ts';
import { profile } from './account/profile.ts';
import { realName } from './account/realname.ts';
import { safety } from './account/safety.ts';
import { activities } from './activities/index.ts';
import { worldBoss } from './boss/index.ts';
import { exchange } from './exchange/index.ts';
import { redPackets } from './exchange/redPackets.ts';
import type { Feature } from './feature.ts';
import { angling } from './fortune/angling.ts';
import { forge } from './fortune/forge.ts';
import { luckDraw } from './fortune/luckDraw.ts';
import { onlineMoney } from './fortune/online.ts';
import { dailyTasks } from './fortune/tasks.ts';
import { wishes } from './fortune/wish/wishes.ts';
import { hall } from './hall/hall.ts';
import { lobby } from './hall/lobby.ts';
import { news } from './hall/news.ts';
import { healthyPlay } from './health/index.ts';
import { miniGames } from './miniGames/index.ts';
import { basics, failures } from './net/commands.ts';
import { remote } from './net/remote.ts';
import { updates } from './net/updates.ts';
import { uploads } from './net/uploads.ts';
import { pirates } from './pirates/index.ts';
import { pointLottery } from './pointLottery/index.ts';
import { prizePool } from './prizePool/index.ts';
import { brought } from './room/brought.ts';
import { roomCommands } from './room/dev.ts';
import { backpack } from './services/backpack.ts';
import { mail } from './services/mail.ts';
import { nobility } from './services/nobility.ts';
import { rankings } from './services/rankings.ts';
import { signIn } from './services/signIn.ts';
import { teams } from './services/teams.ts';
import { turrets } from './services/turrets.ts';
import { warheadPool } from './services/warheadPool.ts';
import { giftPacks } from './shop/giftPacks.ts';
import { payment } from './shop/pay.ts';
import { shop } from './shop/shop.ts';
import { timedTask } from './timedTask/index.ts';
import { weapons } from './weapons/index.ts';

/** All features, in the order of the developer page. */
export const FEATURES: Feature[] = [
  basics,
  // Hall
  hall,
  lobby,
  news,
  // Rooms
  roomCommands,
  brought,
  weapons,
  pointLottery,
  prizePool,
  timedTask,
  worldBoss,
  pirates,
  miniGames,
  // Shop and prize exchange
  payment,
  shop,
  giftPacks,
  exchange,
  redPackets,
  // Dialogs of the hall
  signIn,
  mail,
  backpack,
  turrets,
  nobility,
  rankings,
  warheadPool,
  teams,
  // Fortune
  dailyTasks,
  onlineMoney,
  angling,
  wishes,
  luckDraw,
  forge,
  // Activities
  activities,
  // Accounts and limits of play time
  logins,
  realName,
  safety,
  profile,
  healthyPlay,
  // Settings, updates and simulated failures
  remote,
  updates,
  uploads,
  failures,
];
