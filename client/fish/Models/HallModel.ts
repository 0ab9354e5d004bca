/*
 * Merges twelve part models into one hall model. `together` binds methods to their own part,
 * forwards other members to it, and throws while loading if two parts share a public name.
 */
import { models } from '../Config/models.ts';
import { together } from './fields.ts';
import { HallActivities } from './Hall/activities.ts';
import { HallAwards } from './Hall/awards.ts';
import { HallBelongings } from './Hall/belongings.ts';
import { HallFortune } from './Hall/fortune.ts';
import { HallGoods } from './Hall/goods.ts';
import { HallHorns } from './Hall/horns.ts';
import { HallNobility } from './Hall/nobility.ts';
import { HallPacks } from './Hall/packs.ts';
import { HallPopUps } from './Hall/popUps.ts';
import { HallRankings } from './Hall/rankings.ts';
import { HallRooms } from './Hall/rooms.ts';
import { HallSwitches } from './Hall/switches.ts';

export type { HornLine } from './Hall/horns.ts';

/**
 * Created ahead of the list because other parts take these objects as constructor arguments. The
 * same instances must be passed to `together`, since a second one would keep separate state.
 */
const activities = new HallActivities();
const packs = new HallPacks(activities);

/** The data of the hall. Each subject has its own part. It is reset at every login. */
export const HallModel = together(
  new HallSwitches(),
  new HallRooms(),
  new HallAwards(),
  new HallPopUps(),
  new HallHorns(),
  activities,
  new HallGoods(),
  packs,
  new HallBelongings(),
  new HallFortune(),
  new HallNobility(packs),
  new HallRankings(),
);
models.hall = HallModel;
