import { answers } from './answers.ts';
import { anglingAnswers } from './fortune/angling.ts';
import { onlineAnswers } from './fortune/online.ts';
import { wishAnswers } from './fortune/wishes.ts';

answers.push(wishAnswers, anglingAnswers, onlineAnswers);
