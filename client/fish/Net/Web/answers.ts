import { ParseWebMsgAccount } from '#main/Net/Web/ParseWebMsgAccount';
import { ParseWebMsgForge } from './forge/answers.ts';
import { ParseWebMsgPrizePool } from './golden/answers.ts';
import { luckDrawAnswers } from './luckDraw/answers.ts';
import { ParseWebMsgActive } from './ParseWebMsgActive.ts';
import { ParseWebMsgExchange } from './ParseWebMsgExchange.ts';
import { ParseWebMsgGiftPack } from './ParseWebMsgGiftPack.ts';
import { ParseWebMsgMail } from './ParseWebMsgMail.ts';
import { ParseWebMsgNoble } from './ParseWebMsgNoble.ts';
import { ParseWebMsgPack } from './ParseWebMsgPack.ts';
import { ParseWebMsgPirates } from './ParseWebMsgPirates.ts';
import { ParseWebMsgProcess } from './ParseWebMsgProcess.ts';
import { ParseWebMsgRank } from './ParseWebMsgRank.ts';
import { ParseWebMsgShop } from './ParseWebMsgShop.ts';
import { ParseWebMsgSign } from './ParseWebMsgSign.ts';
import { ParseWebMsgTurret } from './ParseWebMsgTurret.ts';
import { ParseWebMsgWish } from './ParseWebMsgWish.ts';
import { recordAnswers } from './records/answers.ts';
import type { requests } from './requests/index.ts';
import { ParseWebMsgWorldBoss } from './worldBoss/answers.ts';

type Requests = typeof requests;

/** What the request rows name as their handlers. */
export type AnswerName = Requests[keyof Requests]['answer'];

/** It also gets what its request carried, and declares the types of both. */
type Handler = (answer: never, sent: never) => void;

/** The handlers of one subject. */
export type Answers = Partial<Record<AnswerName, Handler>>;

/** A request whose handler is in none of these does not compile. Put together when asked, since handlers import senders. */
export const answers = (): Record<AnswerName, Handler> => ({
  ...ParseWebMsgAccount,
  ...ParseWebMsgActive,
  ...ParseWebMsgExchange,
  ...ParseWebMsgForge,
  ...ParseWebMsgGiftPack,
  ...ParseWebMsgMail,
  ...ParseWebMsgNoble,
  ...ParseWebMsgPack,
  ...ParseWebMsgPirates,
  ...ParseWebMsgPrizePool,
  ...ParseWebMsgProcess,
  ...ParseWebMsgRank,
  ...ParseWebMsgShop,
  ...ParseWebMsgSign,
  ...ParseWebMsgTurret,
  ...ParseWebMsgWish,
  ...ParseWebMsgWorldBoss,
  ...luckDrawAnswers,
  ...recordAnswers,
});
