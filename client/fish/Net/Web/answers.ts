import { ParseWebMsgAccount } from '#main/Net/Web/ParseWebMsgAccount';
import { ParseWebMsgActive } from './activities/answers.ts';
import { ParseWebMsgExchange } from './exchange/answers.ts';
import { ParseWebMsgForge } from './forge/answers.ts';
import { ParseWebMsgWish } from './fortune/answers.ts';
import { ParseWebMsgGiftPack } from './giftPack/answers.ts';
import { ParseWebMsgPrizePool } from './golden/answers.ts';
import { luckDrawAnswers } from './luckDraw/answers.ts';
import { ParseWebMsgMail } from './mail/answers.ts';
import { ParseWebMsgNoble } from './noble/answers.ts';
import { ParseWebMsgPack } from './pack/answers.ts';
import { ParseWebMsgPirates } from './pirates/answers.ts';
import { ParseWebMsgProcess } from './process/answers.ts';
import { ParseWebMsgRank } from './rank/answers.ts';
import { recordAnswers } from './records/answers.ts';
import type { requests } from './requests/index.ts';
import { ParseWebMsgShop } from './shop/answers.ts';
import { ParseWebMsgSign } from './sign/answers.ts';
import { ParseWebMsgTurret } from './turret/answers.ts';
import { ParseWebMsgWorldBoss } from './worldBoss/answers.ts';

type Requests = typeof requests;

/** Names of the handlers in the request tables. */
export type AnswerName = Requests[keyof Requests]['answer'];

/** A handler gets the response and data of its request. It declares the types of both. */
type Handler = (answer: never, sent: never) => void;

/** The handlers of one feature. */
export type Answers = Partial<Record<AnswerName, Handler>>;

/** All handlers. If one is missing, the code doesn't compile. This is a function because handlers import the senders. */
const handlers = () => ({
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
export type Handlers = ReturnType<typeof handlers>;

let all: Handlers | undefined;
export const answers = (): Record<AnswerName, Handler> => (all ??= handlers());
