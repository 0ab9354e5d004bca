import { ParseWebMsgAccount } from '#main/Net/Web/ParseWebMsgAccount';
import type { requests } from './requests/index.ts';

type Requests = typeof requests;

/**
 * Answer handlers by name. A handler also gets what its request carried, and declares the types of both.
 * Each module adds its own when it loads:
 * `export const ParseWebMsgX = { … } satisfies Answers; answers.push(ParseWebMsgX);`
 */
export type Answers = { [N in Requests[keyof Requests]['answer']]?: (answer: never, sent: never) => void };

export const answers: Answers[] = [ParseWebMsgAccount];
